import type { IncomingMessage, ServerResponse } from 'node:http'
import { readFile } from 'node:fs/promises'
import type { RequestHandler, ServerConfig } from '@rsbuild/core'
import sirv from 'sirv'
import { packageTree } from '../build/products'
import { backends } from './backend'
import { Envelope } from './backend/http'
import { drawPicture } from './pictures'
import { startPage } from './startPage'

/** Serves what surrounds the packages: the start page, the hosts' scripts, the backends. */
export const sandbox: ServerConfig['setup'] = ({ server }) => {
  server.middlewares.use(failing(answerBackendCall))
  server.middlewares.use(failing(servePage))
  // The whole package tree, as it lies on a phone.
  server.middlewares.use(sirv(packageTree, { dev: true }))
}

/** A handler's failure is that request's, not the server's. */
const failing =
  (handler: RequestHandler): RequestHandler =>
  async (request, response, next) => {
    try {
      await handler(request, response, next)
    } catch (failure) {
      next(failure)
    }
  }

const servePage: RequestHandler = async (request, response, next) => {
  const url = new URL(request.url!, 'http://sandbox')
  if (url.pathname === '/') {
    send(response, 'text/html', startPage())
  } else if (url.pathname === '/open') {
    response.writeHead(302, { Location: `/public/index.html${url.search}` }).end()
  } else if (url.pathname === '/public/index.html' && url.searchParams.has('host')) {
    const page = await readFile(`${packageTree}/public/index.html`, 'utf8')
    // The host is there before the page's first script, as on a phone.
    send(
      response,
      'text/html',
      page.replace('<head>', '<head><script src="/sandbox/host.js"></script>'),
    )
  } else if (url.pathname.startsWith('/sandbox/pictures/')) {
    send(response, 'image/svg+xml', await drawPicture(url.pathname))
  } else {
    next()
  }
}

const answerBackendCall: RequestHandler = async (request, response, next) => {
  const url = new URL(request.url!, 'http://sandbox')
  const server = Object.keys(backends).find((path) => url.pathname.startsWith(`${path}/`))
  if (!server) return next()
  const path = url.pathname.slice(server.length)
  const handler = backends[server]![`${request.method as 'GET' | 'POST'} ${path as `/${string}`}`]
  if (!handler) {
    console.warn(`sandbox: no handler for ${request.method} ${path} (${server})`)
    response.writeHead(404).end()
    return
  }
  const answer = await handler({
    query: Object.fromEntries(url.searchParams),
    body: await readBody(request),
    headers: request.headers as Record<string, string | undefined>,
  })
  const envelope =
    answer instanceof Envelope
      ? answer.answer
      : { code: 10000, success: true, message: '成功', data: answer ?? null }
  send(response, 'application/json', JSON.stringify(envelope))
}

async function readBody(request: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = []
  for await (const chunk of request) chunks.push(chunk as Buffer)
  const text = Buffer.concat(chunks).toString()
  const isJson = request.headers['content-type']?.includes('json')
  return isJson && text ? JSON.parse(text) : text
}

function send(response: ServerResponse, type: string, text: string) {
  response.writeHead(200, { 'Content-Type': `${type}; charset=utf-8` }).end(text)
}
