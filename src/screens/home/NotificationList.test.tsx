import '../../../tests/fakeShop'
import { screen } from '@testing-library/react-native'
import type { NotificationItem } from '@/api/records/notification'
import { renderApp } from '../../../tests/render'
import { NotificationList } from './NotificationList'

it('decodes the entities that the server writes, takes none of them for a tag, and leaves out what has no text', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  const content = 'Objednávka <b>Lampa &amp; stojan</b> čeká &lt;do pátku&gt;'
  const notification = { id: '1', group: 'ORDER', documentId: '7', content, sent: 0, read: true } as const
  const withoutText = { ...notification, id: '2', content: undefined } as unknown as NotificationItem
  await renderApp(<NotificationList items={[withoutText, notification]} onNotificationPress={() => {}} />)
  expect(screen.getByRole('button')).toHaveTextContent(/^Objednávka Lampa & stojan čeká <do pátku>/)
})
