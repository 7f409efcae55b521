import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/elements/Icon';
import type { IconName } from '#/components/elements/icon/IconName';
import { Text } from '#/components/elements/Text';
import { Bullets } from './Bullets';

type ContentPanelProps = { title: string; paragraph: string };

/** A heading and its paragraph. */
export const ContentPanel = ({ title, paragraph }: ContentPanelProps) => (
  <View>
    <Text role="heading" variant="subheading" weight="semiBold" mt={6} mb={2}>
      {title}
    </Text>
    <Text mb={2} style={styles.text}>
      {paragraph}
    </Text>
  </View>
);

type ContentPanelWithListProps = {
  image: IconName;
  title: string;
  paragraph1: string;
  list: readonly string[];
  paragraph2: string;
};

/** A panel with a picture, and a list between its paragraphs. */
export const ContentPanelWithList = ({
  image,
  title,
  paragraph1,
  list,
  paragraph2,
}: ContentPanelWithListProps) => (
  <View>
    <Icon type="image" name={image} size={200} containerStyle={styles.image} />
    <Text role="heading" variant="subheading" weight="semiBold" my={3}>
      {title}
    </Text>
    <Text mb={3} style={styles.text}>
      {paragraph1}
    </Text>
    <Bullets items={list} />
    <Text my={3} style={styles.text}>
      {paragraph2}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  image: { alignSelf: 'center' },
  text: { textAlign: 'justify' },
});
