import { gatewayRequest } from '@saas/frame/request/gatewayRequest'

interface Field {
  key: string
  value: string
}

/** What is to be stored. */
export interface Announcement {
  /** A directory on the storage. */
  dirPath: string | null
  duration: null
  /** The file's extension, with its dot. */
  extensions: string
  width: number
  height: number
  md5: string
  /** See `fileKind`. */
  type?: number
  supportHeaders: true
}

/** What the storage has answered. */
export interface UploadReport {
  body: string
  headers: Field[]
  statusCode: number
  type?: number
}

/** Where the file goes, and the fields that go before it. */
export interface UploadAuthorization {
  uri: string
  form?: (Field | null)[] | null
}

const ask = <Answer>(path: string, postData: Announcement | UploadReport) =>
  gatewayRequest<Answer>(`/shop-common/upload/${path}`, {
    method: 'post',
    data: { channel: 'SaaS', postData },
  })

export const getUploadAuthorization = (file: Announcement) =>
  ask<UploadAuthorization>('getUploadAuthorization', file)

/** Gives the stored file's path. */
export const getReportUploadResult = (report: UploadReport) =>
  ask<{ path?: string | null }>('getReportUploadResult', report)
