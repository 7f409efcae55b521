import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '#/components/elements/Image';
import { Loading } from '#/components/elements/Loading';

export function PaymentLogo({ uri }: { uri: string | undefined }) {
  const [isLoading, setIsLoading] = useState(true);
  if (!uri) return null;
  return (
    <View>
      <Image
        source={{ uri }}
        alt="Payment provider"
        resizeMode="contain"
        onLoadEnd={() => setIsLoading(false)}
        style={styles.logo}
      />
      {isLoading && <Loading style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({ logo: { width: 56, height: 28 } });
