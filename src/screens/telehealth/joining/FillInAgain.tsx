import { Button } from '#/components/elements/buttons/Button';
import { SINGAPORE_COUNTRY_CODE } from '#/constants/countries';
import { navigate } from '#/routing/navigate';
import { useAppSelector } from '#/store';
import { getCountry } from '../selectors';

/** The way back from a page that turned her away, if her own country has telehealth. */
export function FillInAgain() {
  const country = useAppSelector(getCountry);
  if (country !== SINGAPORE_COUNTRY_CODE) return null;
  return (
    <Button
      title="Fill in the form again"
      type="outline"
      onPress={() => navigate('SCREEN_TELEHEALTH_INTRODUCTION_START')}
    />
  );
}
