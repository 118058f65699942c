import { StyleSheet, View } from 'react-native'
import Svg, { Path, Rect } from 'react-native-svg'
import { Button } from '@/components/buttons/Button'
import { GradientBackground } from '@/components/page/GradientBackground'
import { Typography } from '@/components/texts/Typography'
import { colors, gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

const IconOpenGift = () => (
  <Svg width={200} height={180} viewBox="0 0 200 180" aria-hidden>
    <Path d="M100 44C84 6 44 10 50 32s34 16 50 12c16 4 44 10 50-12s-34-26-50 12z" fill={colors.red} />
    <Path d="M18 62l158-26 4 22L22 84z" fill={colors.orange} />
    <Rect x={34} y={86} width={132} height={62} rx={6} fill={colors.orange} />
    <Rect x={88} y={86} width={24} height={62} fill={colors.red} />
  </Svg>
)

/** Lets the header end in an arc. */
const IconMask = ({ color }: { color: string }) => (
  <Svg width="100%" height={32} viewBox="0 0 100 32" preserveAspectRatio="none" style={styles.mask} aria-hidden>
    <Path d="M0 0q50 44 100 0v32H0z" fill={color} />
  </Svg>
)

type HeaderRyxClubProps = { numberOfPoints: number; isLoggedIn: boolean; onRegistrationPress: () => void }

/** The club's welcome: the points of a member, or what joining brings. */
export const HeaderRyxClub = ({ numberOfPoints, isLoggedIn, onRegistrationPress }: HeaderRyxClubProps) => (
  <GradientBackground
    startingColor={colors.bfGradiant1}
    endingColor={colors.ryxClubGradient}
    line={LINE}
    style={styles.header}
  >
    <Typography title bold white role="heading">
      RYX.Klub
    </Typography>
    <View>
      <IconOpenGift />
      <Typography title bold center color={colors.orange} style={styles.points}>
        {isLoggedIn ? `Máš ${numberOfPoints} bodů` : 'Získej 100 bodů'}
      </Typography>
    </View>
    <Typography semibold center white>
      {isLoggedIn
        ? 'Teď si můžeš pořídit například dopravu ZDARMA, slevy na produkty nebo vsadit body ve Kvelárně.'
        : 'Přidej se k nám ještě dnes a připíšeme ti na účet body do začátku.'}
    </Typography>
    {!isLoggedIn && (
      <Button onPress={onRegistrationPress} style={styles.button}>
        Registrovat se do RYX.Klubu
      </Button>
    )}
    <IconMask color={useColors()['background-primary']} />
  </GradientBackground>
)

const LINE = { x1: 0.3, y1: 1, x2: 1, y2: 0.3 }

const styles = StyleSheet.create({
  header: {
    height: 520,
    alignItems: 'center',
    justifyContent: 'center',
    gap: gap.gap24,
    paddingHorizontal: sizes.screenHorizontalPadding,
  },
  points: { position: 'absolute', top: 153, left: -60, right: -60 },
  button: { alignSelf: 'stretch' },
  mask: { position: 'absolute', bottom: 0, left: 0, right: 0 },
})
