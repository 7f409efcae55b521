import { StyleSheet, useWindowDimensions } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Icon } from '#/components/elements/icons/Icon';
import { BottomSafeAreaView } from '#/components/elements/layout/BottomSafeAreaView';
import { Page } from '#/components/elements/layout/Page';
import { Text, type TextProps } from '#/components/elements/text/Text';
import { WHEN_TO_TEST } from '#/constants/pregnancyTest';
import { useBookConsultation } from '#/hooks/useBookConsultation';
import { Bullets } from './Bullets';
import { Paragraph } from './Paragraph';

const CAUSES = [
  'Stress, poor sleep or travel across time zones',
  'Losing or gaining a lot of weight, or very hard training',
  'Starting, changing or stopping hormonal contraception',
  'Pregnancy and breastfeeding',
  'Conditions such as polycystic ovary syndrome (PCOS), fibroids or a thyroid problem',
  'The first years of your periods, and the years before menopause',
];
const WARNING_SIGNS = [
  'you have had no period for 3 months and are not pregnant',
  'your periods were regular and no longer are',
  'your cycles are often shorter than 21 or longer than 35 days',
  'you bleed for more than 7 days',
  'you soak through a pad or tampon every hour or two',
  'you bleed between your periods or after sex',
  'you have severe pain during your period',
  'you get a fever and feel sick after using a tampon: take it out and get help at once',
];

const Heading = (props: TextProps) => (
  <Text role="heading" variant="subheading" weight="bold" mt={5} {...props} />
);

/** Explains the status ring in the period view. */
export function MedicalResourceGuidelinesExplainationScreen() {
  const bookConsultation = useBookConsultation();
  const { width } = useWindowDimensions();

  return (
    <Page preset="scroll">
      <Icon
        type="image"
        name="medical-resource-guidelines-explaination"
        size={width * 0.55}
        containerStyle={styles.image}
      />

      <Heading text="What does my period status mean?" />
      <Paragraph mt={5}>
        It tells you where you are in your cycle today, when to expect your next period, and whether
        your last cycle and period were as long as is usual. Its fertile days are estimates: you can
        become pregnant on other days too, so never use them in place of contraception. While your
        cycles vary a lot, or are not known yet, it shows none.
      </Paragraph>
      <Paragraph mt={5}>
        Your <Text weight="bold">cycle length</Text> is the number of days from the first day of one
        period to the day before the next. Your <Text weight="bold">period length</Text> is the
        number of days on which you bleed.
      </Paragraph>
      <Paragraph mt={5}>
        Both say something about your health. A change is often harmless, but it can also be the
        first sign of something that is worth a check-up.
      </Paragraph>
      <Paragraph mt={5}>
        Your status is only as accurate as the periods that you log. Is a day wrong or missing? You
        can correct it from the calendar in your Journey tab.
      </Paragraph>

      <Heading text="What’s considered normal?" />
      <Paragraph mt={5}>
        According to the American College of Obstetricians and Gynecologists, it is normal for
        adults to have a cycle of <Text weight="bold">21 to 35 days</Text> and a period of{' '}
        <Text weight="bold">up to 7 days</Text>.
      </Paragraph>

      <Heading text="What can affect my period?" />
      <Paragraph mt={5} mb={2}>
        Many things can make it come early, late or not at all:
      </Paragraph>
      <Bullets items={CAUSES} />

      <Heading text="When shoud I see a doctor?" />
      <Paragraph mt={5}>
        One unusual cycle is common and seldom a reason to worry. If it goes on for three cycles in
        a row, ask a doctor.
      </Paragraph>
      <Paragraph mt={5}>
        Is your period late, and did you have sex since the last one? {WHEN_TO_TEST}
      </Paragraph>
      <Paragraph mt={5}>
        Your history in Nolu helps you to tell a doctor when your periods came and how long they
        lasted.
      </Paragraph>
      <Paragraph mt={5} mb={2}>
        See a doctor soon if:
      </Paragraph>
      <Bullets items={WARNING_SIGNS} />

      <Button title="Speak with a healthcare professional" onPress={bookConsultation} my={9} />

      <Heading text="IMPORTANT:" mt={0} />
      <Paragraph mt={5} style={styles.italic}>
        Nolu is not a diagnostic tool, neither in the app nor in the browser, and it does not
        replace the advice of your doctor or another health care provider. What it tells you is
        general and may not fit your situation. If you are worried about your health, please ask a
        professional.
      </Paragraph>
      <BottomSafeAreaView />
    </Page>
  );
}

const styles = StyleSheet.create({
  image: { alignSelf: 'center' },
  italic: { fontStyle: 'italic' },
});
