import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Icon } from '#/components/elements/icons/Icon';
import { ScrollArea } from '#/components/elements/layout/ScrollArea';
import { Overlay } from '#/components/elements/overlays/Overlay';
import { Text } from '#/components/elements/text/Text';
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
  <Overlay label={MESSAGE} isVisible={isVisible} overlayStyle={styles.box}>
    <ScrollArea>
      <Text variant="subheading" textAlign="center" text={MESSAGE} />
      <Text
        variant="subheading"
        textAlign="center"
        my={5}
        text="Please press the button below to login"
      />
    </ScrollArea>
    <Button
      aria-label="Nolu for Work"
      title="for Work"
      icon={<Icon type="image" name="logo-white" width={56} height={22} />}
      buttonStyle={styles.button}
      onPress={onPress}
    />
  </Overlay>
);

const styles = StyleSheet.create({
  box: { width: '90%' },
  button: { backgroundColor: palette.fadedJade },
});
