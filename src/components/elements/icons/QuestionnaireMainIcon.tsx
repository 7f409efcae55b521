import { Icon } from './Icon';
import type { IconName } from './IconName';

type QuestionnaireMainIconProps = { name: IconName; height: number };

/** The picture at the top of a question. */
export const QuestionnaireMainIcon = (props: QuestionnaireMainIconProps) => (
  <Icon type="image" {...props} width={100} />
);
