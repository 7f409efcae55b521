import { type PropsWithChildren, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { color, fieldBox, spacing } from '#/constants/theme';
import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';
import { COMMUNITY_DESCRIPTION_MAX_CHARS, DEFAULT_COMMUNITY_DISPLAY_NAME } from '../constants';
import { ChangeDisplayNameModal } from '../settings/ChangeDisplayName';
import { MentionField } from './MentionField';
import { mentionStyles } from './mentionStyles';

type TopicTextFieldProps = PropsWithChildren<{ value: string; onChange: (value: string) => void }>;

/** The text of a topic, above the name that it is posted under and its length. */
export function TopicTextField({ value, onChange, children }: TopicTextFieldProps) {
  const { communityUserName } = useAppSelector(getCurrentUser);
  const [isRenaming, setIsRenaming] = useState(false);
  const [isFocused, setIsFocused] = useState(false);

  return (
    <Col mt={4} px="component" style={[styles.box, isFocused && mentionStyles.focusedFrame]}>
      <MentionField
        placeholder="Write your post here..."
        maxLength={COMMUNITY_DESCRIPTION_MAX_CHARS}
        minHeight={160}
        value={value}
        onChange={onChange}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
      />
      {children}
      <Row.LR style={styles.footer}>
        <Touchable onPress={() => setIsRenaming(true)} style={styles.name}>
          <Text variant="small" weight="semiBold" color={color.textLighter} numberOfLines={1}>
            {`Posting as: ${communityUserName || DEFAULT_COMMUNITY_DISPLAY_NAME}`}
          </Text>
        </Touchable>
        <Text variant="small" my={2} color={color.textSecondary}>
          {`${value.length} / ${COMMUNITY_DESCRIPTION_MAX_CHARS} chars`}
        </Text>
      </Row.LR>
      <ChangeDisplayNameModal isVisible={isRenaming} onClose={() => setIsRenaming(false)} />
    </Col>
  );
}

const styles = StyleSheet.create({
  box: fieldBox,
  name: { flexShrink: 1, justifyContent: 'center', minHeight: 44 },
  footer: { flexWrap: 'wrap', columnGap: spacing[3] },
});
