import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CloseIcon } from '#/components/elements/buttons/CloseIcon';
import { HeaderBackIcon } from '#/components/elements/buttons/HeaderBackIcon';
import { Row } from '#/components/elements/layout/Row';
import { color } from '#/constants/theme';
import { useOpenDoctorChat } from '#/hooks/useOpenDoctorChat';
import { headerHeight } from '#/platform/device';

/** A close button that leads to the Dr Chat tab and, unless `isClose`, a back button. */
export function BackAndCloseHeader({ isClose = false }: { isClose?: boolean }) {
  const { top } = useSafeAreaInsets();
  const openDoctorChat = useOpenDoctorChat();
  return (
    <Row.LR pr={5} style={[styles.header, { paddingTop: top, height: top + headerHeight }]}>
      {isClose ? <View /> : <HeaderBackIcon />}
      <CloseIcon onPress={openDoctorChat} />
    </Row.LR>
  );
}

const styles = StyleSheet.create({ header: { backgroundColor: color.secondaryBackground } });
