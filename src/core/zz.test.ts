import { createServer } from 'node:http'
import { http } from '@/platform/http'
it('m', async () => { 
  const s = createServer((q, r) => { r.setHeader('Set-Cookie', ['a=1; Path=/', 'JSESSIONID=2']); r.end(JSON.stringify(q.headers)) }).listen(0)
  const port = (s.address() as any).port
  console.log(await http.send({ url: `http://localhost:${port}/`, method: 'GET', headers: { Cookie: 'x=1' } }))
  const r = await Promise.race([http.clearCookieJar().then(() => 'cleared'), new Promise(r => setTimeout(r, 1000, 'HANGS'))])
  console.log(r)
  s.closeAllConnections(); s.close()
})
