import { Component, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Icon } from '#/components/elements/icons/Icon';
import { Landscape } from '#/components/elements/pictures/Landscape';
import { Text } from '#/components/elements/text/Text';
import { palette, spacing } from '#/constants/theme';
import { reloadIfOutdated } from '#/platform/loadChunk';
import { tabMemory } from '#/platform/tabMemory';
import { attempt } from '#/store/attempt';
import { report } from '#/store/report';

type Props = PropsWithChildren<{ onReset: () => void }>;
type State = { crash?: { error: unknown } };

/** Replaces the app with a crash page, from which it can be restarted. */
export class ErrorBoundary extends Component<Props, State> {
  state: State = {};

  static getDerivedStateFromError = (error: unknown): State => ({ crash: { error } });

  componentDidCatch(error: unknown) {
    report(error, 'In Error Boundary');
    // A new try must not begin with the page that has crashed.
    tabMemory.forget();
    attempt('checking for a new version', reloadIfOutdated);
  }

  resetError = () => {
    this.props.onReset();
    this.setState({ crash: undefined });
  };

  render() {
    const { crash } = this.state;
    if (!crash) return this.props.children;
    return <FallbackComponent error={crash.error} resetError={this.resetError} />;
  }
}

const FallbackComponent = ({ error, resetError }: { error: unknown; resetError: () => void }) => (
  <View style={styles.page}>
    <Landscape />
    <Icon type="image" name="nolu-logo-v2" width={120} height={48} containerStyle={styles.logo} />
    <Text variant="subheading" role="heading" textAlign="center" my={2}>
      Oops, Something Went Wrong
    </Text>
    <Text textAlign="center" my={2}>
      {/* The app's own sentences are plain errors; for all others, support needs the kind. */}
      {String(error).replace(/^Error: /, '')}
    </Text>
    <Button title="Try Again" variant="primary" mt={5} onPress={resetError} />
  </View>
);

const styles = StyleSheet.create({
  logo: { alignSelf: 'center', marginBottom: spacing[5] },
  page: { flex: 1, justifyContent: 'center', padding: 16, backgroundColor: palette.white },
});
