import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { useOpenDoctorChat } from '#/hooks/useOpenDoctorChat';

export function ChatWithDoctorButton() {
  const openDoctorChat = useOpenDoctorChat();
  return (
    <Button
      type="outline"
      title="Chat with a doctor"
      fontSize={12}
      hitSlop={4}
      buttonStyle={styles.button}
      onPress={openDoctorChat}
    />
  );
}

const styles = StyleSheet.create({ button: { minHeight: 36, paddingHorizontal: 12 } });
