import type { RequestHandler } from '@rsbuild/core'

const stored = new Map<string, Buffer>()

/** The platform's storage: what a form puts there under its `key` is shown from then on. */
export const photoStorage: RequestHandler = async (request, response) => {
  // A page that was opened from the device's files has no origin.
  response.setHeader('Access-Control-Allow-Origin', '*')
  if (request.method === 'GET') {
    const photo = stored.get(request.url!)
    response.writeHead(photo ? 200 : 404, { 'Content-Type': 'image/jpeg' }).end(photo)
    return
  }
  const chunks: Buffer[] = []
  for await (const chunk of request) chunks.push(chunk as Buffer)
  const headers = { 'Content-Type': request.headers['content-type']! }
  const form = await new Response(Buffer.concat(chunks), { headers }).formData()
  const [key, file] = [String(form.get('key')), form.get('file') as File]
  stored.set(`/${key}`, Buffer.from(await file.arrayBuffer()))
  response.writeHead(200, { 'Content-Type': 'application/json' }).end(JSON.stringify({ key }))
}
