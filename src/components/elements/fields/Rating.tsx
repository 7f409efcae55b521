import { palette } from '#/constants/theme';
import { range } from '#/utils/lists';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../icons/Icon';
import { Row } from '../layout/Row';
import type { SpacingProps } from '../layout/useSpacingStyle';

type RatingProps = SpacingProps & {
  /** Accessibility label. */
  label: string;
  /** The number of stars; 0 if not rated. */
  value: number;
  onChange: (value: number) => void;
};

const STARS = range(1, 6);

/** One to five stars. */
export const Rating = ({ label, value, onChange, ...spacing }: RatingProps) => (
  <Row role="radiogroup" aria-label={label} {...spacing}>
    {STARS.map((star) => (
      <Touchable
        key={star}
        role="radio"
        aria-label={`${star} of ${STARS.length}`}
        aria-checked={star === value}
        onPress={() => onChange(star)}
      >
        <Icon name={star <= value ? 'star' : 'star-outline'} color={palette.orangeDarker} pa={2} />
      </Touchable>
    ))}
  </Row>
);
