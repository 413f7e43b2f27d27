/*
 * Runs `h5Upload` and `fileKind` against a fake server that keeps a log of what was sent to it.
 * Before each test the log is emptied and the standard answers are put back; a test then uploads a
 * file and looks at the outcome and at the requests in the log. A full upload asks for
 * authorization, sends the form to the storage and reports the storage's answer, and each of these
 * steps has its own entry in `answers`.
 */
import { createHash } from 'node:crypto'
import { beforeEach, expect, test } from '@rstest/core'
import { server } from '@shared/testServer'
import { fileKind } from './fileKinds'
import { h5Upload } from './h5Upload'

const token = { accessToken: 'abc', expiresIn: 3600 }
const answers: Record<string, object> = {}

beforeEach(() => {
  server.sent = []
  // Written over the same object, so an answer that a test has replaced, such as `files`, is back
  // for the next one.
  Object.assign(answers, {
    getDravikToken: { body: { code: 10000, data: token } },
    getUploadAuthorization: {
      body: {
        code: 10000,
        data: {
          uri: 'https://files.test/shop?sign=a/',
          form: [{ key: 'policy', value: 'p' }, null, { key: 'key', value: 'k' }],
        },
      },
    },
    files: { body: { etag: 1 }, headers: 'etag: "1"\r\ndate: Fri, 10:00\r\n' },
    getReportUploadResult: { body: { code: 10000, data: { path: 'HTTPS://files.test/1.pdf' } } },
  })
  // The last word of the address picks the answer. The storage's address ends in a slash, so no
  // word is found there and `files` answers.
  server.answer = (url) => answers[/\w+$/.exec(url)?.[0] ?? 'files']!
})

const sentTo = (path: string) => server.sent.find(({ url }) => url.includes(path))

test.each([
  ['a.PDF', 0],
  ['photo.front.JPG', 1],
  ['film.mp4', 2],
  ['a.exe', undefined],
  ['png', undefined],
])('%s is of kind %s', (name, kind) => {
  expect(fileKind(name)).toBe(kind)
})

const fileOf = (size: number, type: string) => new File([new Uint8Array(size)], 'f', { type })

// 5242881 is one byte more than 5 × 1024 × 1024. The size and type are part of the refusal, while
// a file without a type is refused with no reason given.
test.each([
  [fileOf(1, ''), { isRegular: false }],
  [fileOf(1, 'image/webp'), { isRegular: false, type: 'fileType', fileType: 'image/webp' }],
  [fileOf(5242881, 'image/png'), { isRegular: false, type: 'fileSize', fileSize: 5242881 }],
])('of a refused file nothing is sent (%#)', async (file, refusal) => {
  await expect(h5Upload(file)).rejects.toEqual(refusal)
  expect(server.sent).toEqual([])
})

test('a file goes to the storage as the platform says, and its answer is reported', async () => {
  const content = new Uint8Array(2 * 1024 * 1024 + 1).fill(7)
  const file = new File([content], 'report.v2.PDF', { type: 'application/pdf' })
  const path = 'HTTPS://files.test/1.pdf'
  await expect(h5Upload(file, {})).resolves.toMatchObject({ width: 0, path, fullPath: path })

  // The md5 is worked out here by Node from the same bytes, independently of the upload's own
  // code. The extension is what follows the last dot, with its case kept.
  expect(JSON.parse(sentTo('Authorization')!.data)).toEqual({
    channel: 'SaaS',
    postData: {
      dirPath: null,
      duration: null,
      extensions: '.PDF',
      width: 0,
      height: 0,
      type: 0,
      md5: createHash('md5').update(content).digest('hex'),
      supportHeaders: true,
    },
  })
  const { server: address, url, headers, data } = sentTo('sign')!
  expect([address, url, headers]).toEqual(['https://files.test', '/shop?sign=a/', {}])
  // The `null` entry of the authorization's form is skipped, and the file comes after all fields.
  expect([...(data as unknown as FormData).keys()]).toEqual(['policy', 'key', 'file'])
  // The storage's header text is split into lines, and each line at its first colon only, so
  // `10:00` stays whole.
  expect(JSON.parse(sentTo('Report')!.data).postData).toEqual({
    body: '{"etag":1}',
    headers: [
      { key: 'etag', value: '"1"' },
      { key: 'date', value: 'Fri, 10:00' },
    ],
    statusCode: 200,
    type: 0,
  })
})

test('what the storage refuses is a failed upload, and not reported', async () => {
  answers['files'] = { status: 403 }
  await expect(h5Upload(fileOf(1, 'text/plain'), {})).rejects.toMatchObject({ status: 403 })
  expect(sentTo('Report')).toBeUndefined()
})
