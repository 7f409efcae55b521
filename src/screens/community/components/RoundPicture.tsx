import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/elements/pictures/Avatar';

type RoundPictureProps = { uri: string | null | undefined; size: number; title?: string };

/** The picture of a member or group. Screen readers skip it, as the name is beside it. */
export const RoundPicture = (props: RoundPictureProps) => (
  <View aria-hidden>
    <Avatar {...props} containerStyle={styles.avatar} />
  </View>
);

const styles = StyleSheet.create({ avatar: { marginVertical: 0, borderWidth: 0 } });
