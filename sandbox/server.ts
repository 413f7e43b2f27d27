import { readFile } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import type { RequestHandler, ServerConfig } from '@rsbuild/core'
import sirv from 'sirv'
import { packageTree } from '../build/products'
import { drawPicture } from './drawPicture'
import { photoStorage } from './photoStorage'
import { openShops } from './shops'
import { startPage } from './startPage'

/** Serves what surrounds the packages: the start page, the hosts' scripts, the backends. */
export const sandbox: ServerConfig['setup'] = async ({ server }) => {
  const shops = await openShops()
  server.httpServer?.on('close', shops.close)
  server.middlewares.use(failing(servePage))
  // The whole package tree, as it lies on a phone.
  server.middlewares.use(sirv(packageTree, { dev: true }))
  server.middlewares.use('/sandbox/photos', failing(photoStorage))
  server.middlewares.use('/sandbox', failing(answerBackendCalls(shops)))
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
  } else if (url.pathname.startsWith('/sandbox/pages/')) {
    // Pages that the operators of the hosts supply.
    const name = url.pathname.split('/').pop()
    send(response, 'text/html', `<!doctype html><title>${name}</title><h1>${name}</h1>`)
  } else if (url.pathname.startsWith('/sandbox/pictures/')) {
    send(response, 'image/svg+xml', await drawPicture(url.pathname))
  } else {
    next()
  }
}

const answerBackendCalls =
  (shops: Awaited<ReturnType<typeof openShops>>): RequestHandler =>
  async (request, response) => {
    const { pathname: path, searchParams } = new URL(request.originalUrl!, 'http://sandbox')
    // Each test names a shop of its own; whoever opens the sandbox by hand works in the first.
    const shop = /\bshop=([\w-]+)/.exec(request.headers.cookie ?? '')?.[1] ?? 'first'
    const answer = await shops.answer(shop, {
      method: request.method!,
      path,
      query: Object.fromEntries(searchParams),
      body: await readBody(request),
      headers: request.headers as Record<string, string | undefined>,
    })
    if (answer) return send(response, 'application/json', JSON.stringify(answer))
    console.warn(`sandbox: no handler for ${request.method} ${path}`)
    response.writeHead(404).end()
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
