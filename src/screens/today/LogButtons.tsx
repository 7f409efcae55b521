import { StyleSheet, View } from 'react-native';
import { CustomTourGuideZone } from '#/components/shared/tour/CustomTourGuideZone';
import type { IconName } from '#/constants/IconName';
import { color, palette, spacing } from '#/constants/theme';
import { navigate } from '#/routing/navigate';
import { useAppDispatch } from '#/store';
import { type LogTab, showLogModal } from '#/store/ui';
import { RoundButton } from './RoundButton';

/** "Benefits", "Symptoms" and "Tips", in an arc under the "Log" button. */
export function LogButtons() {
  const dispatch = useAppDispatch();
  const openTab = (activeTabKey: LogTab) => dispatch(showLogModal({ activeTabKey }));

  return (
    <View style={styles.arc}>
      <ArcButton title="Benefits" icon="benefit" onPress={() => openTab('benefits')} />
      <View style={styles.lowered}>
        <ArcButton title="Symptoms" icon="calendar-symptom" onPress={() => openTab('symptoms')} />
      </View>
      <ArcButton title="Tips" icon="tips" onPress={() => navigate('STACK_INSIGHTS')} />
    </View>
  );
}

type ArcButtonProps = { title: string; icon: IconName; onPress: () => void };

const ArcButton = ({ icon, ...button }: ArcButtonProps) => (
  <CustomTourGuideZone name={button.title}>
    <RoundButton
      {...button}
      size="small"
      iconProps={{ type: 'image', name: icon }}
      titleProps={{ variant: 'small', weight: 'semiBold', color: color.text }}
      containerStyle={{ backgroundColor: palette.white, width: 84, borderSize: 0 }}
    />
  </CustomTourGuideZone>
);

const styles = StyleSheet.create({
  /** The outer buttons rise beside "Log", which must stay pressable between them. */
  arc: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: spacing[6],
    marginTop: -24,
    pointerEvents: 'box-none',
  },
  lowered: { marginTop: 36, pointerEvents: 'box-none' },
});
