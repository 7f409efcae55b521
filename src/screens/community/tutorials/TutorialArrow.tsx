import { StyleSheet } from 'react-native';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';

type TutorialArrowProps = { direction: 'back' | 'forward'; onPress?: () => void };

/** Without `onPress` it only keeps its place, so that the page stays centred. */
export const TutorialArrow = ({ direction, onPress }: TutorialArrowProps) => (
  <Col.C style={styles.place}>
    {onPress && (
      <Icon
        name={`chevron-${direction}-outline` as const}
        aria-label={direction === 'back' ? 'Previous' : 'Next'}
        onPress={onPress}
      />
    )}
  </Col.C>
);

const styles = StyleSheet.create({ place: { width: 30 } });
