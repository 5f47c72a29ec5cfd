// Runs a TypeScript file of this folder: node tests/run.mjs bench.ts
import { runnerImport } from 'vite'

await runnerImport(new URL(process.argv[2], import.meta.url).pathname)
