import { Paragraphs, Subheading } from '../controls/texts';
import { display } from './notes';

const LINES = [
  'Emergency contraception may affect blood pressure. Please note that without a blood pressure reading, it may be more difficult for us to advise you about your risk levels with respect to emergency contraception.',
  'You can have your blood pressure checked for free at most local pharmacies.',
  'If you choose to proceed, you agree that we shall not be responsible for any issues associated with blood pressure due to the lack of a blood pressure reading.',
];

export const noReadingNotice = display(() => (
  <>
    <Subheading text="Notice regarding blood pressure" />
    <Paragraphs lines={LINES} />
  </>
));
