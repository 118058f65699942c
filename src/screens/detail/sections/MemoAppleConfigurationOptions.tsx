import { StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { ConfigurationGroup, ConfigurationOption } from '@/api/records/productDetail'
import { ImageWithLoader } from '@/components/pictures/ImageWithLoader'
import { Typography } from '@/components/texts/Typography'
import { getAvailabilityStyle } from '@/shop/product/availability'
import { getPriceAdvanced } from '@/shop/product/price'
import { border, gap } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { useRequestConfiguration } from '../page/configuration'
import type { SectionProps } from '../page/section'
import { Choice, ChoiceField } from './parts/choices'

const AppleConfiguratorAvailability = ({ option }: { option: ConfigurationOption }) => {
  const table = useColors()
  return option.availabilityText ? (
    <Typography caption style={getAvailabilityStyle(table, option.availabilityStyle)}>
      {option.availabilityText}
    </Typography>
  ) : null
}

const AppleConfiguratorPrice = ({ option }: { option: ConfigurationOption }) => {
  const colors = useColors()
  return option.disabled || option.displayStyle === 'ON_REQUEST' ? null : (
    <Typography
      color={colors[option.priceDiff < 0 ? 'text-septimary' : 'text-primary']}
      testID="testIDAppleConfiguratorPrice"
    >
      {getPriceAdvanced({ price: option.priceDiff, zeroResult: 'NUMBER' })}
    </Typography>
  )
}

/** Two configurations may share a name. */
const getKey = ({ entityAttributeId, stockItemId, name }: ConfigurationOption) =>
  `${entityAttributeId} ${stockItemId} ${name}`

type OptionRowProps = { option: ConfigurationOption; icon: string; isLast: boolean; onPress: () => void }

const OptionRow = ({ option, icon, isLast, onPress }: OptionRowProps) => {
  const colors = useColors()
  const disabledColor = option.disabled && colors['text-appleConfigurator-disabled']

  return (
    <Choice
      isChosen={option.selected}
      // An option that is drawn grey may still be built on request.
      disabled={!['PRODUCT', 'ON_REQUEST'].includes(option.displayStyle)}
      onPress={onPress}
      testID="testIDProductDetailAppleConfiguratorOption"
      style={[
        { borderColor: colors['border-primary'], borderBottomWidth: isLast ? 0 : 1 },
        option.selected && { backgroundColor: colors['background-modal-active-row'] },
      ]}
    >
      <ImageWithLoader
        source={{ uri: icon }}
        width={20}
        height={20}
        svgFillColor={disabledColor || colors['icon-primary']}
      />
      <View style={styles.texts}>
        <Typography color={disabledColor || colors['text-primary']}>{option.name}</Typography>
        <AppleConfiguratorAvailability option={option} />
      </View>
      <AppleConfiguratorPrice option={option} />
    </Choice>
  )
}

/** All groups, with the option marked in its own. */
const markOption = (groups: ConfigurationGroup[], groupName: string, optionName: string) =>
  groups.map((group) =>
    group.name === groupName
      ? {
          ...group,
          groupProducts: getRecords(group.groupProducts).map((option) => ({
            ...option,
            selected: option.name === optionName,
          })),
        }
      : group,
  )

type GroupFieldProps = { group: ConfigurationGroup; onChoose: (option: ConfigurationOption) => void }

const GroupField = ({ group: { name, icon, groupProducts }, onChoose }: GroupFieldProps) => {
  const colors = useColors()
  const options = getRecords(groupProducts)

  const renderOptions = (close: () => void) =>
    options.map((option, index) => (
      <OptionRow
        key={getKey(option)}
        option={option}
        icon={icon}
        isLast={index === options.length - 1}
        onPress={() => {
          close()
          onChoose(option)
        }}
      />
    ))

  return (
    <ChoiceField
      dialogTitle={name}
      renderChoices={renderOptions}
      testID="testIDProductDetailAppleConfiguratorSelectbox"
      style={[styles.field, { borderColor: colors['border-quaternary'] }]}
    >
      <ImageWithLoader source={{ uri: icon }} width={16} height={16} svgFillColor={colors['icon-primary']} />
      <View style={styles.texts}>
        <Typography caption color={colors['text-quinary']}>
          {name}
        </Typography>
        {options
          .filter(({ selected }) => selected)
          .map((option) => (
            <Typography key={getKey(option)} testID="testIDProductDetailAppleConfiguratorSelectboxName">
              {option.name}
            </Typography>
          ))}
      </View>
    </ChoiceField>
  )
}

/** The configurations in which a product is sold: an option opens another product, or asks for one built to order. */
export const MemoAppleConfigurationOptions = ({ detail }: SectionProps) => {
  const { configurationList, onChangeConfiguration } = useRequestConfiguration()
  const groups = getRecords(configurationList ?? detail.product.configurationGroup)

  return (
    groups.length > 0 && (
      <View style={styles.groups} testID="testIDProductDetailAppleConfigurator">
        {groups.map((group) => (
          <GroupField
            key={group.name}
            group={group}
            onChoose={(option) => onChangeConfiguration(option, markOption(groups, group.name, option.name))}
          />
        ))}
      </View>
    )
  )
}

const styles = StyleSheet.create({
  groups: { marginBottom: gap.gap16 },
  field: {
    minHeight: 50,
    marginTop: gap.gap12,
    paddingVertical: gap.gap8,
    paddingHorizontal: gap.gap12,
    borderWidth: 1,
    borderRadius: border.radiusMedium,
  },
  texts: { flex: 1, marginHorizontal: gap.gap12 },
})
