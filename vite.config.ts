import { relative } from 'node:path'
import { fileURLToPath } from 'node:url'
import { VantResolver } from '@vant/auto-import-resolver'
import vue from '@vitejs/plugin-vue'
import Components from 'unplugin-vue-components/vite'
import { runnerImport, type Plugin, type ViteDevServer } from 'vite'
import { defineConfig } from 'vitest/config'
import { compileAhead, fetchFirstPage, iconsApart, openWith } from './scripts/chunks.ts'
import { contentPolicy } from './scripts/contentPolicy.ts'

const source = fileURLToPath(new URL('./src', import.meta.url))
const sandboxFolder = fileURLToPath(new URL('./sandbox', import.meta.url))
/** The sandbox reads its addresses there. */
const callsFolder = `${source}/api`
const port = Number(process.env.PORT) || 8080

/** `npm run tour:webkit` runs a file that nothing else runs. */
const inWebkit = process.env.TOUR === 'webkit'

/**
 * Whoever has set the addresses of a real back end still tries and tests the app with the sandbox. What is exported goes
 * before what a file says, also when it is empty.
 */
const stayHere: Plugin = {
  name: 'stay-here',
  apply: (_, { mode }) => mode === 'sandbox' || mode === 'test',
  config() {
    for (const name of ['BASE_URL', 'IMG_URL', 'MESSAGE_SERVER_URL', 'SHARE_URL'])
      process.env[`VITE_${name}`] = ''
  },
}

/** 750rpx are the width of the phone, and 100 of them the root's font size. */
const rpxUnit = {
  postcssPlugin: 'rpx-unit',
  Declaration(declaration: { value: string }) {
    if (declaration.value.includes('rpx')) {
      declaration.value = declaration.value.replace(
        /(\d*\.?\d+)rpx\b/g,
        (_, length) => `${Number(length) / 100}rem`,
      )
    }
  },
}

/** Components whose tag begins with "df-" are found by their tag alone. */
const frameworkComponents = {
  type: 'component' as const,
  resolve: (name: string) => {
    const tag = name.replace(/\B([A-Z])/g, '-$1').toLowerCase()
    return tag.startsWith('df-') ? `${source}/components/${tag}/${tag}.vue` : undefined
  },
}

/** The stand-in back end answers on the app's own origin. */
async function backEnd(): Promise<Plugin[]> {
  const { module } = await runnerImport<typeof import('./sandbox/vitePlugin')>('./sandbox/vitePlugin.ts')
  return [module.sandbox(), { name: 'sandbox-reload', configureServer: restartWithSandbox }]
}

/** A change of the back end starts the server anew, and the back end with it. */
function restartWithSandbox({ watcher, restart }: ViteDevServer) {
  for (const change of ['add', 'change', 'unlink'])
    watcher.on(change, (file: string) => {
      const isOfSandbox = [sandboxFolder, callsFolder].some(
        folder => !relative(folder, file).startsWith('..'),
      )
      if (isOfSandbox && !file.endsWith('.test.ts')) void restart()
    })
}

export default defineConfig(({ mode }) => ({
  plugins: [
    stayHere,
    vue(),
    Components({
      dirs: [],
      dts: false,
      resolvers: [VantResolver({ importStyle: mode !== 'test' }), frameworkComponents],
    }),
    openWith(
      `${source}/pages/module/index/index.vue`,
      [`${source}/components/frame/MessagesButton.vue`, `${source}/api/records/coupon.ts`],
      `${source}/pages/module/auth/mobile.vue`,
      `${source}/pages/module/purchase/purchase_tabbar.vue`,
      [
        `${source}/pages/module/recommend/search-input.vue`,
        `${source}/pages/module/recommend/search-result.vue`,
        `${source}/pages/module/commodity/goods-detail.vue`,
        `${source}/pages/module/order/confirm.vue`,
        `${source}/pages/module/order/order.vue`,
      ],
    ),
    fetchFirstPage(`${source}/pages/module/index/index.vue`, `${source}/pages/module/auth/mobile.vue`),
    iconsApart,
    compileAhead,
    contentPolicy,
    mode === 'sandbox' && backEnd(),
  ],
  // No component is written in Vue's older way, which has options in place of `setup`.
  define: { __VUE_OPTIONS_API__: false },
  // Nor do they read what he has written into `.env.local`, which lies beside this file.
  envDir: mode === 'sandbox' || mode === 'test' ? sandboxFolder : undefined,
  resolve: { alias: { '@': source } },
  css: { postcss: { plugins: [rpxUnit] } },
  // As on every server of the app, `index.html` takes the place of no missing file.
  appType: 'mpa',
  server: { port, host: true },
  preview: { port, host: true },
  build: {
    // What has been built for a real back end stays in dist.
    outDir: mode === 'sandbox' ? 'node_modules/.cache/sandbox' : 'dist',
    // The browsers of phones from 2021 on.
    target: ['chrome88', 'safari15'],
    // On iPhones before iOS 17 it would load each file twice.
    modulePreload: { polyfill: false },
    chunkSizeWarningLimit: 700,
    // Else a busy machine tells at length which part of the build took how long.
    rolldownOptions: { checks: { pluginTimings: false } },
  },
  test: {
    silent: 'passed-only',
    // Whoever runs one stop of the tour skips hundreds.
    hideSkippedTests: true,
    // Waits end as soon as they can; these are for a machine that has much else to do.
    testTimeout: 120_000,
    hookTimeout: 60_000,
    expect: { poll: { timeout: 30_000 } },
    // Whoever reads of a failure wants to know where the test was.
    onStackTrace: (_error, { file }) => !file.includes('/src/testing/'),
    // As in the app, a refused call has been told to the user and may go uncaught.
    onUnhandledError: ({ name, message }) =>
      name !== 'RefusedCall' && name !== 'LoginNeeded' && message !== '请求出错，返回值:',
    // The name of a file tells where it runs.
    projects: [
      {
        extends: true,
        test: {
          name: 'rules',
          include: ['{src,sandbox}/**/*.test.ts'],
          exclude: ['**/*.{page,alone}.test.ts'],
          isolate: false,
          setupFiles: 'src/testing/shared.ts',
        },
      },
      {
        extends: true,
        test: {
          name: 'pages',
          include: ['{src,sandbox}/**/*.page.test.ts'],
          environment: 'jsdom',
          isolate: false,
          setupFiles: 'src/testing/shared.ts',
        },
      },
      {
        extends: true,
        test: {
          name: 'alone',
          include: ['{src,sandbox}/**/*.alone.test.ts'],
          environment: 'jsdom',
          pool: 'threads',
          setupFiles: 'src/testing/setup.ts',
        },
      },
      {
        extends: true,
        test: {
          name: 'journeys',
          include: [inWebkit ? 'tests/tour/webkit/tour.ts' : 'tests/**/*.test.ts'],
          isolate: false,
          globalSetup: ['tests/setup.ts', ...(inWebkit ? ['tests/tour/webkit/install.ts'] : [])],
          // As many phones are on tour at once.
          maxConcurrency: inWebkit ? 4 : 8,
        },
      },
    ],
  },
}))
