import type { IconName } from '#/constants/IconName';
import { Icon } from './Icon';

type QuestionnaireMainIconProps = { name: IconName; height: number };

/** The picture at the top of a question. */
export const QuestionnaireMainIcon = (props: QuestionnaireMainIconProps) => (
  <Icon type="image" {...props} width={100} />
);
