import { fireEvent, screen, userEvent } from '@testing-library/react-native'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { colors } from '@/theme/tokens'
import { renderApp } from '../../../tests/render'
import { Button, type ButtonProps } from './Button'

const getGround = () => StyleSheet.flatten(screen.getByRole('button').props.style).backgroundColor

it.each<[ButtonProps, number]>([
  [{ variant: 'NORMAL' }, 1],
  [{ variant: 'SUCCESS' }, 1],
  [{ variant: 'SUCCESS', enabledSuccessPressed: false }, 0],
  [{ variant: 'LOADING' }, 0],
  [{ variant: 'DISABLED' }, 0],
  [{ variant: 'PRESSED' }, 0],
])('a press on %j counts %i times', async (props, count) => {
  const onPress = jest.fn()
  await renderApp(
    <Button {...props} onPress={onPress}>
      Koupit
    </Button>,
  )
  await userEvent.press(screen.getByText('Koupit'))
  expect(onPress).toHaveBeenCalledTimes(count)
})

it('shows the touch, then its normal look, until the owner gives it another state', async () => {
  const { rerender } = await renderApp(<Button variant="SUCCESS">Koupit</Button>)
  const grounds = [getGround()]
  await fireEvent(screen.getByText('Koupit'), 'pressIn')
  grounds.push(getGround())
  await fireEvent(screen.getByText('Koupit'), 'pressOut')
  grounds.push(getGround())
  await rerender(<Button variant="LOADING">Koupit</Button>)
  await rerender(<Button variant="SUCCESS">Koupit</Button>)
  grounds.push(getGround())

  expect(grounds).toEqual([colors.greenDarken1, colors.pressedRed, colors.red, colors.greenDarken1])
})

const ButtonWithSuccess = () => {
  const [variant, setVariant] = useState<ButtonProps['variant']>('NORMAL')
  return (
    <Button variant={variant} onPress={() => setVariant('SUCCESS')}>
      Koupit
    </Button>
  )
}

it('keeps the state that a short tap led to, although the phone reports the end of the touch later', async () => {
  await renderApp(<ButtonWithSuccess />)
  await userEvent.longPress(screen.getByText('Koupit'), { duration: 20 })
  expect(getGround()).toBe(colors.greenDarken1)
})

it('draws a text made of pieces as one label', async () => {
  await renderApp(<Button>Zobrazit dalších {30}</Button>)
  expect(screen.getByText('Zobrazit dalších 30')).toBeOnTheScreen()
})
