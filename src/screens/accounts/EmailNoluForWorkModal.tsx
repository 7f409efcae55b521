import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Icon } from '#/components/elements/icons/Icon';
import { Text } from '#/components/elements/text/Text';
import { TitledDialog } from '#/components/shared/TitledDialog';
import { palette } from '#/constants/theme';

const MESSAGE = 'This email address is currently associated with a Nolu for Work account.';

/** Explains that an email belongs to the employer edition, and links to its sign-in. */
export const EmailNoluForWorkModal = ({
  isVisible,
  onPress,
}: {
  isVisible: boolean;
  onPress: () => void;
}) => (
  <TitledDialog title={MESSAGE} titleVariant="subheading" isVisible={isVisible}>
    <Text textAlign="center" text="Please press the button below to login" />
    <Button
      aria-label="Nolu for Work"
      title="for Work"
      icon={<Icon type="image" name="logo-white" width={56} height={22} />}
      buttonStyle={styles.button}
      onPress={onPress}
    />
  </TitledDialog>
);

const styles = StyleSheet.create({ button: { backgroundColor: palette.fadedJade } });
