import type { ComplainableProductRecord } from '@/api/records/afterSales'
import { createComplaintForm } from './createComplaintForm'

const purchase = {
  product: { id: 'SI.1' },
  serialNumbers: [351234567890121],
  deliveryRowId: 'DELR.1',
} as unknown as ComplainableProductRecord

const createForm = (types: string[], addressId?: string) =>
  createComplaintForm({
    purchase,
    addressId,
    description: 'Nejde zapnout.',
    resolution: '2',
    attachments: types.map((type, index) => ({ uri: `file:///${index}`, fileName: `${index}`, type, id: `${index}` })),
  }).map(({ name, value }) => `${name}=${typeof value === 'string' ? value : value.name}`)

it('asks for the chosen resolution of the claimed piece', () => {
  expect(createForm([], 'ADR.1')).toEqual([
    'addressId=ADR.1',
    'stockItemId=SI.1',
    'serialNumber=351234567890121',
    'description=Nejde zapnout.',
    'deliveryRowId=DELR.1',
    'liquidationTypeId=3',
  ])
  expect(createForm([])[0]).toBe('stockItemId=SI.1')
})

it.each([
  { chosen: ['image/png', 'video/mp4', 'video/mp4'], sent: ['image1=0', 'file=1'] },
  { chosen: ['image/png', 'image/jpeg', 'image/png'], sent: ['image1=0', 'image2=1', 'file=2'] },
  { chosen: ['video/mp4', 'image/png', 'image/png'], sent: ['image1=1', 'image2=2', 'file=0'] },
  { chosen: ['application/pdf'], sent: [] },
])('of $chosen it sends $sent', ({ chosen, sent }) => {
  expect(createForm(chosen).slice(4, -1)).toEqual(sent)
})
