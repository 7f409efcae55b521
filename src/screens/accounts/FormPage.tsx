import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSafeAreaView } from '#/components/elements/BottomSafeAreaView';
import { Col } from '#/components/elements/Col';
import { Screen } from '#/components/elements/Screen';
import { Text } from '#/components/elements/Text';
import { Wallpaper } from '#/components/elements/Wallpaper';
import { color, palette } from '#/constants/theme';

type FormPageProps = PropsWithChildren<{
  title: string;
  subtitle?: string;
  /** Stands at the bottom of the page. */
  footer?: ReactNode;
}>;

/** It begins as white as the header above it. */
const SKY = [
  palette.white,
  color.secondaryBackground,
  `${color.secondaryBackground}80`,
  `${color.secondaryBackground}00`,
] as const;

/** A page with a form on it, under the header with the logo. */
export const FormPage = ({ title, subtitle, footer, children }: FormPageProps) => (
  <Col.X>
    <Wallpaper gradientColors={SKY} />
    <Screen preset="scroll" unsafe hasFooter px="screen" pt={7} pb={7}>
      <Text variant="title" text={title} />
      {subtitle && <Text mt={2} color={color.textSecondary} text={subtitle} />}
      {/* Password managers look for a form. */}
      <View role="form" style={styles.form}>
        <View style={styles.fields}>{children}</View>
        {footer}
      </View>
      <BottomSafeAreaView />
    </Screen>
  </Col.X>
);

const styles = StyleSheet.create({
  form: { flexGrow: 1, marginTop: 28 },
  fields: { flexGrow: 1 },
});
