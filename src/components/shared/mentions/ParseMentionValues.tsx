import { StackActions, useNavigation } from '@react-navigation/native';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '#/components/elements/text/Text';
import { TextLink } from '#/components/elements/text/TextLink';
import { palette } from '#/constants/theme';
import { trackEvent } from '#/platform/analytics';
import { rememberPage } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import { fetchGroup, selectCommunityGroupById } from '#/store/entities/community/groups';
import { selectCommunityTagById } from '#/store/entities/community/tags';
import { fetchTopicById } from '#/store/entities/community/topics';
import { isLoading } from '#/store/isLoading';
import { requestOK } from '#/store/results';
import {
  ALL_TRIGGERS,
  type MentionData,
  type MentionPart,
  type MentionTrigger,
  parseValue,
  TRIGGER_MENTION_DOCTOR,
  TRIGGER_MENTION_GROUP,
  TRIGGER_MENTION_GROUP_TAG,
  TRIGGER_MENTION_PRODUCT,
  TRIGGER_MENTION_TOPIC,
} from '#/utils/mentions';
import { MentionChip } from './MentionChip';
import { ProductCard } from './ProductCard';

type MentionProps = { mention: MentionData; disabled?: boolean };

/** Fetches a group or topic and then opens it, so that a dead link leads nowhere. */
function useOpenMention({ mention, disabled }: MentionProps) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const id = Number(mention.id);

  return async (name: string) => {
    const isOpening = dispatch((_, getState) => isLoading(getState(), fetchGroup, fetchTopicById));
    if (disabled || isOpening) return;
    const isPageOpen = rememberPage();
    if (mention.trigger === TRIGGER_MENTION_TOPIC) {
      const topic = await dispatch(fetchTopicById({ id }));
      if (!requestOK(topic, fetchTopicById) || !isPageOpen()) return;
      navigation.dispatch(StackActions.push('SCREEN_TOPIC_DETAIL', { topicId: id }));
      trackEvent('view_topic_detail', { topicId: mention.id, topicName: name });
    } else {
      const group = await dispatch(fetchGroup({ id }));
      if (!requestOK(group, fetchGroup) || !isPageOpen()) return;
      navigation.dispatch(StackActions.push('SCREEN_GROUP_DETAIL', { groupId: id }));
      trackEvent('view_group_detail', { groupId: mention.id, groupName: name });
    }
  };
}

function MentionLink(props: MentionProps) {
  const { name } = props.mention;
  const open = useOpenMention(props);
  return (
    <TextLink
      text={name}
      color={palette.fadedMention}
      onPress={() => open(name)}
      style={styles.line}
    />
  );
}

// Chips show the stored record, not the name in the text, which anyone can type.
function GroupChip(props: MentionProps) {
  const group = useAppSelector((state) => selectCommunityGroupById(state, +props.mention.id));
  const open = useOpenMention(props);
  return (
    <MentionChip
      name={group?.name}
      picture={group?.icon}
      onPress={group && (() => open(group.name))}
    />
  );
}

function UserChip({ mention }: MentionProps) {
  const user = useAppSelector((state) => selectCommunityTagById(state, +mention.id));
  const name = mention.trigger === TRIGGER_MENTION_DOCTOR ? user?.name : user?.communityUserName;
  return <MentionChip name={name} picture={user?.profilePictureUrl} />;
}

const INLINE_MENTIONS: Partial<Record<string, typeof MentionLink>> = {
  [TRIGGER_MENTION_GROUP]: MentionLink,
  [TRIGGER_MENTION_TOPIC]: MentionLink,
  [TRIGGER_MENTION_GROUP_TAG]: GroupChip,
};

/** Runs of inline parts, each followed by the product card that ends it. */
function splitAtProducts(parts: MentionPart[]) {
  let block: { key: number; inline: MentionPart[]; product?: MentionData } = { key: 0, inline: [] };
  const blocks = [block];
  for (const part of parts) {
    if (part.data?.trigger === TRIGGER_MENTION_PRODUCT) {
      block.product = part.data;
      block = { key: blocks.length, inline: [] };
      blocks.push(block);
    } else if (part.data || part.text.trim() || block.inline.length > 0) {
      block.inline.push(part);
    }
  }
  return blocks;
}

/** Dozens of blank lines would push what follows off the screen. */
const BLANK_LINES = /\n\s*\n\s*\n/g;

type ParseMentionValuesProps = {
  /** The text as it is stored. */
  value: string | null | undefined;
  /** The kinds that become mentions; others show as written. */
  triggers?: readonly MentionTrigger[];
  disabled?: boolean;
  /** Product cards take the chat layout. */
  isDoctorChat?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** Renders a stored text with its links, chips and product cards. */
export function ParseMentionValues({
  value,
  triggers = ALL_TRIGGERS,
  disabled,
  isDoctorChat,
  containerStyle,
  textStyle,
}: ParseMentionValuesProps) {
  const blocks = splitAtProducts(parseValue(value?.replace(BLANK_LINES, '\n\n'), triggers).parts);

  const renderInline = ({ text, data }: MentionPart, index: number) => {
    if (!data) return text;
    const Mention = INLINE_MENTIONS[data.trigger] ?? UserChip;
    return <Mention key={index} mention={data} disabled={disabled} />;
  };

  return (
    <View style={containerStyle}>
      {blocks.map(({ key, inline, product }) => (
        <View key={key}>
          {inline.length > 0 && (
            <Text style={[styles.line, textStyle]}>{inline.map(renderInline)}</Text>
          )}
          {product && (
            <ProductCard productKey={product.id} isDoctorChat={isDoctorChat} disabled={disabled} />
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ line: { lineHeight: 24 } });
