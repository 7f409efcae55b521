import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import type { IconName } from '#/constants/IconName';
import { color, palette, spacing } from '#/constants/theme';
import { Button } from '../buttons/Button';
import { Icon } from '../icons/Icon';
import { Text } from '../text/Text';

type StatusNoteProps = PropsWithChildren<{
  text: string;
  /** Leave it out within a section of a page. */
  picture?: IconName;
  onRetry?: () => void;
}>;

const DISC = 112;

/** What an empty or failed page or list shows in place of its content. */
export const StatusNote = ({ text, picture, onRetry, children }: StatusNoteProps) => (
  <View style={[styles.note, picture && styles.page]}>
    {picture && (
      <View style={styles.disc}>
        <Icon type="image" name={picture} size={DISC / 2} />
      </View>
    )}
    <Text textAlign="center" color={color.textSecondary} text={text} />
    {onRetry && <Button type="outline" title="Try again" onPress={onRetry} />}
    {children}
  </View>
);

const styles = StyleSheet.create({
  note: { alignItems: 'center', gap: spacing[4], padding: spacing[5] },
  /** Centred in the free space, if its parents grow too. */
  page: { flexGrow: 1, justifyContent: 'center' },
  disc: {
    width: DISC,
    height: DISC,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: DISC / 2,
    backgroundColor: palette.cream,
  },
});
