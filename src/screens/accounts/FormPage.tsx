import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Form } from '#/components/elements/fields/Form';
import { BottomSafeAreaView } from '#/components/elements/layout/BottomSafeAreaView';
import { Page } from '#/components/elements/layout/Page';
import { Text } from '#/components/elements/text/Text';
import { color, palette } from '#/constants/theme';

type FormPageProps = PropsWithChildren<{
  title: string;
  subtitle?: string;
  onSubmit: () => void;
  /** Shown at the bottom of the page. */
  footer?: ReactNode;
}>;

/** Starts white, to match the header. */
const GRADIENT = [
  palette.white,
  color.secondaryBackground,
  `${color.secondaryBackground}80`,
  `${color.secondaryBackground}00`,
] as const;

/** A form page under the logo header. */
export const FormPage = ({ title, subtitle, onSubmit, footer, children }: FormPageProps) => (
  <Page preset="scroll" gradientColors={GRADIENT} hasFooter pt={7} pb={7}>
    <Text variant="title" text={title} />
    {subtitle && <Text mt={2} color={color.textSecondary} text={subtitle} />}
    <Form onSubmit={onSubmit} style={styles.form}>
      <View style={styles.fields}>{children}</View>
      {footer}
    </Form>
    <BottomSafeAreaView />
  </Page>
);

const styles = StyleSheet.create({
  form: { flexGrow: 1, marginTop: 28 },
  fields: { flexGrow: 1 },
});
