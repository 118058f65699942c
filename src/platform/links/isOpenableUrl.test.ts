import { isOpenableUrl } from './isOpenableUrl'

it.each([
  ['https://shop.example/a?b=c', true],
  ['HTTP://shop.example', true],
  ['tel:+420123456789', true],
  ['mailto:info@shop.example', true],
  ['maps:0,0?q=Mapa@50.1,14.4', true],
  ['geo:0,0?q=50.1,14.4(Mapa)', true],
  ['javascript:alert(1)', false],
  [' javascript:alert(1)', false],
  ['data:text/html,<script>', false],
  ['intent://scan/#Intent;scheme=zxing;end', false],
  ['file:///etc/hosts', false],
  ['/relative', false],
  ['', false],
])('%s may be opened: %s', (url, isOpenable) => {
  expect(isOpenableUrl(url)).toBe(isOpenable)
})
