import { md5 } from 'js-md5'
import { addressOf, type HttpReply, transport } from '@shared/transport'
import { timeLimits } from '@saas/frame/request/requestFactory'
import { appConfig } from '@saas/frame/settings'
import { decodePicture } from '../decodePicture'
import { readBytes } from '../readBytes'
import { getReportUploadResult, getUploadAuthorization, type UploadAuthorization } from './api'
import { extensionOf, fileKind } from './fileKinds'

interface UploadOptions {
  /** A directory on the storage. */
  dirPath?: string | null
  /** In KB. */
  maxSize?: number
  /** Parts of MIME types. */
  accept?: string[]
}

const usual = { maxSize: 5120, accept: ['gif', 'jpg', 'jpeg', 'png'] }

/** The largest picture that may be uploaded, in bytes. */
export const maxBytes = usual.maxSize * 1024

/** Why a file isn't uploaded. */
function refusalOf(file: File | undefined, { maxSize, accept }: UploadOptions) {
  if (!file?.type) return { isRegular: false }
  const { type, size } = file
  if (accept && !accept.some((part) => type.includes(part))) {
    return { isRegular: false, type: 'fileType', fileType: type }
  }
  if (maxSize !== undefined && size > maxSize * 1024) {
    return { isRegular: false, type: 'fileSize', fileSize: size }
  }
  return undefined
}

const slice = 2 * 1024 * 1024

/** Reads the file piece by piece: a phone needn't hold all of a large one. */
async function fileMd5(file: Blob) {
  const digest = md5.create()
  for (let start = 0; start < file.size; start += slice) {
    digest.update(await readBytes(file.slice(start, start + slice)))
  }
  return digest.hex()
}

async function sizeOf(file: File) {
  if (!file.type.startsWith('image')) return { width: 0, height: 0 }
  const { naturalWidth: width, naturalHeight: height } = await decodePicture(file)
  return { width, height }
}

/** To the platform's storage, which knows nothing of users and shops. */
async function store(file: File, { uri, form }: UploadAuthorization) {
  const data = new FormData()
  for (const field of form ?? []) if (field) data.append(field.key, field.value)
  data.append('file', file, file.name)
  const { origin, href } = new URL(uri)
  const reply = await transport.send({
    method: 'post',
    server: origin,
    url: href.slice(origin.length),
    headers: {},
    data,
    timeLimit: timeLimits.upload,
  })
  if (reply.status >= 300) throw reply
  return reply
}

const headersOf = ({ headers }: HttpReply) =>
  Array.from(headers.matchAll(/^(.+?): *(.*?)\r?$/gm), ([, key = '', value = '']) => ({
    key,
    value,
  }))

function fullAddress(path: string) {
  if (!path || /http/i.test(path)) return path
  const servers = appConfig.pictureServers.split(' ')
  const server = servers[Math.floor(Math.random() * servers.length)]!
  return addressOf({ server, url: path })
}

/**
 * Puts a file on the platform's storage. Nothing is read or sent of one that is refused; by default
 * only pictures up to 5 MB are taken.
 */
export async function h5Upload(file: File, options: UploadOptions = usual) {
  const refusal = refusalOf(file, options)
  if (refusal) throw refusal
  const size = await sizeOf(file)
  const type = fileKind(file.name)
  const authorization = await getUploadAuthorization({
    dirPath: options.dirPath ?? null,
    duration: null,
    extensions: extensionOf(file.name) ?? '.jpeg',
    ...size,
    md5: await fileMd5(file),
    type,
    supportHeaders: true,
  })
  if (!authorization) throw new Error('the platform authorizes no upload')
  const reply = await store(file, authorization)
  const report = await getReportUploadResult({
    body: reply.text && JSON.stringify(reply.body ?? reply.text),
    headers: headersOf(reply),
    statusCode: reply.status,
    type,
  })
  if (!report) throw new Error('the platform knows nothing of the upload')
  const path = report.path ?? ''
  const fullPath = fullAddress(path)
  return {
    ...size,
    size: file.size,
    type: file.type,
    name: file.name,
    path,
    fullPath,
    url: fullPath,
  }
}
