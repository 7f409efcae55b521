import { StyleSheet } from 'react-native';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { RoundPicture } from './RoundPicture';

/** It stays above the scrolling content, so it must leave room for it. */
const MAX_TITLE_SCALE = 1.4;

type GroupNameHeaderProps = { imageUri: string | undefined; headerText: string | undefined };

export const GroupNameHeader = ({ imageUri, headerText }: GroupNameHeaderProps) => (
  <Row.C mb={3} style={styles.row}>
    {imageUri ? <RoundPicture uri={imageUri} size={35} /> : null}
    {headerText ? (
      <Text
        variant="title"
        maxFontSizeMultiplier={MAX_TITLE_SCALE}
        ml={3}
        isAutoWrap
        text={headerText}
      />
    ) : null}
  </Row.C>
);

const styles = StyleSheet.create({ row: { minHeight: 35 } });
