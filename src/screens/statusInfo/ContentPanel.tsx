import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/elements/icons/Icon';
import { Text } from '#/components/elements/text/Text';
import type { IconName } from '#/constants/IconName';
import { Bullets } from './Bullets';
import { Paragraph } from './Paragraph';

const Picture = ({ name }: { name: IconName }) => (
  <Icon type="image" name={name} size={200} containerStyle={styles.image} />
);

type ContentPanelProps = { image?: IconName; title: string; paragraph: string };

/** A heading and its paragraph. */
export const ContentPanel = ({ image, title, paragraph }: ContentPanelProps) => (
  <View>
    {image && <Picture name={image} />}
    <Text role="heading" variant="subheading" weight="semiBold" mt={6} mb={2}>
      {title}
    </Text>
    <Paragraph mb={2} text={paragraph} />
  </View>
);

type ContentPanelWithListProps = {
  image: IconName;
  title: string;
  paragraph1: string;
  list: readonly string[];
  paragraph2: string;
  paragraph3?: string;
};

/** A panel with a picture, and a list between its paragraphs. */
export const ContentPanelWithList = ({
  image,
  title,
  paragraph1,
  list,
  paragraph2,
  paragraph3,
}: ContentPanelWithListProps) => (
  <View>
    <Picture name={image} />
    <Text role="heading" variant="subheading" weight="semiBold" my={3}>
      {title}
    </Text>
    <Paragraph mb={3} text={paragraph1} />
    <Bullets items={list} />
    <Paragraph my={3} text={paragraph2} />
    {paragraph3 ? <Paragraph mb={3} text={paragraph3} /> : null}
  </View>
);

const styles = StyleSheet.create({
  image: { alignSelf: 'center' },
});
