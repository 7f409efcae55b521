import { StyleSheet, View } from 'react-native';
import { BottomSafeAreaView } from '#/components/elements/BottomSafeAreaView';
import { Screen } from '#/components/elements/Screen';
import { Wallpaper } from '#/components/elements/Wallpaper';
import { ContentPanel, ContentPanelWithList } from './ContentPanel';
import { CALCULATION, CAUSES, MEANING, QUESTIONS } from './protectionStatusTexts';

/** What stands behind the status ring on Today. */
export const ProtectionStatusInfoScreen = () => (
  <View style={styles.page}>
    <Wallpaper />
    <Screen preset="scroll" unsafe px="screen">
      <ContentPanelWithList image="protect-status-header" {...MEANING} />
      <ContentPanel {...CALCULATION} />
      <ContentPanel {...CAUSES} />
      <ContentPanel {...QUESTIONS} />
      <BottomSafeAreaView />
    </Screen>
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
