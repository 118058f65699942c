import { makeSettings } from './makeSettings'

it.each([
  {
    when: 'nothing is set, all lies at the own origin',
    values: {},
    hosts: {
      PRODUCTION: 'http://localhost:4000',
      TEST1: 'http://localhost:4000/test1',
      TEST3: 'http://localhost:4000/test3',
    },
    imageHost: 'http://localhost:4000',
  },
  {
    when: 'hosts are set, a slash at their end is dropped',
    values: { RYX_SHOP_HOST: 'https://shop.example/', RYX_TEST1_HOST: 'https://test.example/web/' },
    hosts: {
      PRODUCTION: 'https://shop.example',
      TEST1: 'https://test.example/web',
      TEST3: 'https://shop.example/test3',
    },
    imageHost: 'https://shop.example',
  },
])('when $when', ({ values, hosts, imageHost }) => {
  expect(makeSettings(values, 'http://localhost:4000')).toMatchObject({ hosts, imageHost })
})
