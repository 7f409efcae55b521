import { StyleSheet } from 'react-native';
import type { IconName } from '#/constants/IconName';
import { palette } from '#/constants/theme';
import { Icon } from '../icons/Icon';

/** A picture on a disc, between two pale rings. */
export const Halo = ({ name, size }: { name: IconName; size: number }) => (
  <Icon
    type="image"
    name={name}
    size={size}
    containerStyle={[styles.halo, { padding: size * 0.4 }]}
  />
);

const styles = StyleSheet.create({
  halo: {
    margin: 28,
    borderRadius: 1000,
    backgroundColor: palette.cream,
    boxShadow: '0 0 0 20px #FFFFFF99, 0 0 0 40px #FFFFFF59',
  },
});
