import { randomUUID } from 'node:crypto'
import type { Id } from '../../src/api'
import type { UploadedAnnex } from '../../src/api/records/annex'
import { refuse, type SentFile } from '../answer'
import type { Buyer } from '../buyer'
import { worldState, type World } from '../world'

/** Types that a browser only ever shows, with the extension that a file of this type is kept under. */
const extensions: Record<string, string> = {
  'image/jpeg': 'jpg',
  'image/png': 'png',
  'image/gif': 'gif',
  'image/webp': 'webp',
  'image/bmp': 'bmp',
  'video/mp4': 'mp4',
  'video/webm': 'webm',
  'video/quicktime': 'mov',
}

interface Upload {
  annex: UploadedAnnex
  owner: Buyer
  content: Buffer
}

/** Uploaded files by the path that they are fetched at. */
export const uploadedFiles = worldState('uploads', () => new Map<string, Upload>())

/** The record of a file that the buyer has uploaded: forms send the ids of their files. */
export const findAnnex = (world: World, buyer: Buyer, id: Id) =>
  [...uploadedFiles(world).values()].find(({ annex, owner }) => annex.id === Number(id) && owner === buyer)
    ?.annex

/** Keeps a file that a buyer sends. */
export function keepUpload(
  world: World,
  owner: Buyer,
  { name, type, content }: SentFile,
  businessType: string,
): UploadedAnnex {
  const extension = extensions[type] ?? refuse('只能上传图片或视频')
  const id = world.nextId()
  // Whoever knows its address can fetch a file, even an identity card: nobody finds one by counting.
  const annexName = `${randomUUID()}.${extension}`
  const url = `/uploads/${annexName}`
  const annex: UploadedAnnex = {
    id,
    businessType,
    objectType: null,
    objectId: null,
    imageType: null,
    annexSize: content.length,
    annexType: type,
    annexUrl: businessType,
    annexName,
    originalName: name,
    storageType: null,
    sortNo: null,
    accessUrl: url,
    url,
    domain: '',
  }
  uploadedFiles(world).set(url, { annex, owner, content })
  return annex
}
