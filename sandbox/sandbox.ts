/*
 * Serves one self-contained back end: handle() sorts requests by the first part of their path, and
 * accept() passes connections for /mqtt to a message broker. Both work on a world and a broker
 * that start() builds as a pair, each calling into the other: the broker asks the world for topics
 * and shows, the world publishes through the broker. reset() puts a new pair in place of the old
 * one, so code here reads this.world afresh for each request. Errors thrown on the way to an
 * answer are turned into JSON in handle().
 */
import type { IncomingMessage, ServerResponse } from 'node:http'
import { join } from 'node:path'
import type { Duplex } from 'node:stream'
import { begin } from './account/accounts'
import { uploadedFiles } from './account/uploads'
import { createBroker, type Broker } from './broker'
import { answerCall } from './calls'
import { now, stopClock } from './clock'
import { habitsOf, tellWith, topicWith, withOwnIds } from './habits'
import { HttpError, megabyte, readSent, send, sendFile, sendJson } from './http'
import { announcement } from './live/announcement'
import { findShow, isRunning } from './live/shows'
import { joinShow, leaveShow } from './live/watchers'
import { livePlaylist } from './livePlaylist'
import { pictureAt } from './pictures'
import { sharedPage } from './sharedPages'
import { sendStatic } from './staticFiles'
import type { Machine } from './switch'
import { findSwitch } from './switches'
import { switchPage } from './switchPage'
import { topicsOf } from './topics'
import { World } from './world'

/** Videos of goods. */
const media = join(import.meta.dirname, 'media')

/** A back end in itself, for whichever HTTP server hands it requests. */
export class Sandbox implements Machine {
  /**
   * Definitely assigned, because start() sets both fields through Object.assign, which the type
   * checker doesn't follow.
   */
  world!: World
  private broker!: Broker

  private constructor(private readonly log: (line: string) => void) {}

  /**
   * The way to get an instance, since a constructor can't wait for start(), and before that there
   * is neither world nor broker.
   */
  static async create(log: (line: string) => void = () => {}) {
    const sandbox = new Sandbox(log)
    await sandbox.start()
    return sandbox
  }

  private async start() {
    // These callbacks name a world that is declared further down. That works as long as none of
    // them runs before that line, otherwise it would be a ReferenceError.
    const broker = await createBroker({
      topicsOf: credentials => topicsOf(world, credentials),
      joined: ({ password = '' }) => tellWith(habitsOf(world), joinShow(world, password)),
      left: ({ password = '' }) => leaveShow(world, password),
    })
    const publish = (topic: string, message: unknown) =>
      broker.publish(topicWith(habitsOf(world), topic), tellWith(habitsOf(world), message))
    const world: World = new World(this.log, publish, broker.dropStrangers)
    begin(world)
    // Nothing is awaited between making the world and this line, and both fields change together,
    // so no request meets a new world with an old broker.
    Object.assign(this, { broker, world })
  }

  async reset() {
    // Keeps hold of the old pair, which start() is about to replace. It is shut down last: if
    // start() fails, the old one is still in place and running.
    const { world, broker } = this
    await this.start()
    stopClock(world)
    await broker.close()
  }

  /**
   * Looks the broker up at each call, so a reference to this function still works after a reset.
   */
  dropConnections = () => this.broker.dropConnections()

  close() {
    stopClock(this.world)
    return this.broker.close()
  }

  /** Answers the requests that are the back end's; tells whether this one was. */
  async handle(request: IncomingMessage, response: ServerResponse): Promise<boolean> {
    try {
      const url = new URL(`http://sandbox${withOwnIds(request.url ?? '')}`)
      // "/api/goods/list" gives the area "api" and the rest "/goods/list"; "/media" alone gives
      // the rest "/". "/apis" doesn't match, which leaves the area undefined.
      const [, area, rest = '/'] =
        /^\/(api|app_images\/rida|media|op|uploads|sandbox)(\/.*)?$/.exec(url.pathname) ?? []
      // For app_images this goes along to the picture. On uploads and media, a value beginning
      // with "video/snapshot" gets a still instead of the file, because that branch is tested
      // before theirs.
      const style = url.searchParams.get('x-oss-process') ?? ''
      if (area === 'api') {
        url.pathname = rest
        await answerCall(this.world, url, request, response)
      } else if (area === 'app_images/rida') {
        await sendPicture(decodeURIComponent(rest), style, response)
      } else if (style.startsWith('video/snapshot')) {
        // Nobody looks into the videos here: all of them begin alike.
        await sendPicture('/snapshot/drill/5', '', response)
      } else if (area === 'uploads') this.sendUpload(url.pathname, response)
      else if (area === 'op') {
        const location = announcement(this.world, url) ?? sharedPage(rest, url.search)
        response.writeHead(302, { location }).end()
      } else if (area === 'media' && rest.endsWith('.m3u8')) this.sendStream(rest, response)
      else if (area === 'media') await sendStatic(media, rest, response)
      else if (area === 'sandbox') await this.turnSwitch(rest.slice(1), request, response)
      return area !== undefined
    } catch (error) {
      // Whatever isn't an HttpError counts as a bad request, be it a broken percent sign in a
      // picture's path or an error from deeper down.
      const status = error instanceof HttpError ? error.status : 400
      sendJson(response, status, { code: -1, msg: (error as Error).message })
      return true
    }
  }

  /** Takes the connections to the message broker; tells whether this was one. */
  accept(request: IncomingMessage, socket: Duplex, head: Buffer): boolean {
    // Matches "/mqtt" and "/mqtt?a=1", but not "/mqtt/a". When it doesn't match, the socket is
    // left untouched for the caller.
    const isBroker = /^\/mqtt(\?|$)/.test(request.url ?? '')
    if (isBroker) this.broker.accept(request, socket, head)
    return isBroker
  }

  /** There is a picture only while the show runs. */
  private sendStream(path: string, response: ServerResponse) {
    const show = findShow(this.world, /^\/live\/(\d+)\.m3u8$/.exec(path)?.[1])
    if (!isRunning(show)) throw new HttpError(404, 'No picture')
    send(response, 200, 'application/vnd.apple.mpegurl', livePlaylist(now(this.world)))
  }

  private sendUpload(path: string, response: ServerResponse) {
    // Looked up by the whole path, "/uploads" included, unlike the other areas, which go by the
    // rest.
    const upload = uploadedFiles(this.world).get(path)
    if (!upload) throw new HttpError(404, 'No such upload')
    sendFile(response, upload.annex.annexType, upload.content)
  }

  private async turnSwitch(name: string, request: IncomingMessage, response: ServerResponse) {
    // An empty name gets the page of switches. A GET for any other name but an update falls
    // through to the 404 below.
    if (request.method === 'GET') {
      if (!name) return send(response, 200, 'text/html; charset=utf-8', switchPage)
      if (/^(pre\/)?update\./.test(name))
        return send(response, 200, 'application/octet-stream', Buffer.alloc(megabyte))
    }
    const run = findSwitch(name)
    if (!run || request.method !== 'POST') throw new HttpError(404, `There is no switch ${name}`)
    // Other sites' pages can send plain forms here, but not this type.
    if (!request.headers['content-type']?.startsWith('application/json'))
      throw new HttpError(415, 'JSON only')
    const { body = {} } = await readSent(request)
    // Object() turns a body of null into an empty object, so a switch can read fields from it. A
    // switch that returns nothing is answered with null, as undefined has no form in JSON.
    sendJson(response, 200, (await run(this, Object(body))) ?? null)
  }
}

async function sendPicture(path: string, style: string, response: ServerResponse) {
  // Awaited before anything is sent, so that a failure here can still be answered by handle() with
  // an error status.
  const { type, body } = await pictureAt(path, style)
  send(response, 200, type, body, 'max-age=600')
}
