import '../../../tests/fakeShop'
import { screen } from '@testing-library/react-native'
import { renderApp } from '../../../tests/render'
import { NotificationList } from './NotificationList'

it('decodes the entities that the server writes, and takes none of them for a tag', async () => {
  const content = 'Objednávka <b>Lampa &amp; stojan</b> čeká &lt;do pátku&gt;'
  const notification = { id: '1', group: 'ORDER', documentId: '7', content, sent: 0, read: true } as const
  await renderApp(<NotificationList items={[notification]} onNotificationPress={() => {}} />)
  expect(screen.getByRole('button')).toHaveTextContent(/^Objednávka Lampa & stojan čeká <do pátku>/)
})
