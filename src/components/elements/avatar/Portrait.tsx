import { StyleSheet, View } from 'react-native';
import { Path, Svg } from '#/platform/svg';
import { PEOPLE, portraitPaths } from './people';

/** Users without a photo get the same portrait until the app restarts. */
const defaultPerson = Math.floor(Math.random() * PEOPLE.length);

type PortraitProps = { size: number; person?: number; ground?: string };

/** A placeholder portrait for someone without a photo. */
export function Portrait({ size, person = defaultPerson, ground }: PortraitProps) {
  const shown = PEOPLE[person] ?? PEOPLE[0];
  return (
    <View
      style={[styles.round, { width: size, height: size, backgroundColor: ground ?? shown.ground }]}
    >
      <Svg width={size} height={size} viewBox="0 0 48 48">
        {portraitPaths(shown).map((path) => (
          <Path key={path.d} strokeLinecap="round" {...path} />
        ))}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  round: { borderRadius: 1000, overflow: 'hidden' },
});
