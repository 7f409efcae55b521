import { useState } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { Field } from '#/components/elements/fields/Field';
import { FieldInput } from '#/components/elements/fields/FieldInput';
import { PickerSelect } from '#/components/elements/pickers/PickerSelect';
import { StatusNote } from '#/components/elements/status/StatusNote';
import { BirthDateField } from '#/components/shared/BirthDateField';
import { LegalCheckRow } from '#/components/shared/legal/LegalCheckRow';
import { PHILIPPINES_COUNTRY_CODE, SINGAPORE_COUNTRY_CODE } from '#/constants/countries';
import { COUNTRY_OPTIONS } from '#/constants/countryOptions';
import { useBusy } from '#/hooks/useBusy';
import type { User } from '#/records/users';
import { navigate } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import { isDemoUser } from '#/store/config';
import { getHasJoinedTelehealth } from '#/store/entities/telehealth/userTelehealths';
import { getCurrentUser } from '#/store/entities/users/auth';
import { getCountry } from '../selectors';
import { checkAvailability, OPEN_SELECTION } from './checkAvailability';
import { IntroPage } from './IntroPage';
import { initialBirthDate } from './initialBirthDate';
import { NO_PROVINCE, useProvinces } from './useProvinces';

const COUNTRIES = [{ label: OPEN_SELECTION, value: OPEN_SELECTION }, ...COUNTRY_OPTIONS];

/** The tab of a member in the Philippines opens on this form, so the form leads on to her catalogue. */
function CatalogueButton() {
  const isMember = useAppSelector(getHasJoinedTelehealth);
  const country = useAppSelector(getCountry);
  if (!isMember || country !== PHILIPPINES_COUNTRY_CODE) return null;
  return (
    <Button
      title="Browse all products & services"
      type="outline"
      mb={6}
      onPress={() => navigate('SCREEN_TELEHEALTH_PRODUCTS')}
    />
  );
}

/** The form starts again when the profile's country or birth date changes. */
export function TelehealthIntroStart() {
  const user = useAppSelector(getCurrentUser);
  return <AvailabilityForm key={`${user.country} ${user.birthDate}`} user={user} />;
}

function AvailabilityForm({ user }: { user: User }) {
  const dispatch = useAppDispatch();
  const { isBusy, run } = useBusy();
  const [countryCode, setCountryCode] = useState(user.country || SINGAPORE_COUNTRY_CODE);
  const [province, setProvince] = useState(OPEN_SELECTION);
  const [fullName, setFullName] = useState(user.fullName ?? '');
  const [dayOfBirth, setDayOfBirth] = useState(initialBirthDate(user));
  const [hasConsented, setHasConsented] = useState(false);

  const isSingapore = countryCode === SINGAPORE_COUNTRY_CODE;
  const { provinces, hasFailed, retry } = useProvinces(isSingapore ? undefined : countryCode);
  const hasProvinces = provinces?.length !== 0;
  const provinceCode = hasProvinces ? province : NO_PROVINCE;

  return (
    <IntroPage
      picture="nolu-street"
      title="Let's get started"
      paragraphs={[
        'To access our telehealth services we need to see if we’re available in your region',
      ]}
      footer={
        <Button
          title={isDemoUser(user) ? 'Next' : 'Check Availability'}
          disabled={!hasConsented}
          loading={isBusy}
          onPress={() =>
            run(() =>
              dispatch(checkAvailability({ countryCode, provinceCode, fullName, dayOfBirth })),
            )
          }
        />
      }
    >
      <CatalogueButton />
      <Field label="Select your country">
        <PickerSelect
          label="Select your country"
          items={COUNTRIES}
          value={countryCode}
          onValueChange={(value) => {
            setCountryCode(value);
            setProvince(OPEN_SELECTION);
          }}
        />
      </Field>
      {!isSingapore && hasProvinces && (
        <Field label="Select your province/state">
          {hasFailed ? (
            <StatusNote text="We couldn't load the list." onRetry={retry} />
          ) : (
            <PickerSelect
              label="Select your province/state"
              placeholder={OPEN_SELECTION}
              items={provinces ?? []}
              disabled={!provinces}
              value={province}
              onValueChange={setProvince}
            />
          )}
        </Field>
      )}
      <FieldInput
        label="Full Name"
        placeholder="Insert full name as in your photo ID"
        autoCapitalize="none"
        value={fullName}
        onChangeText={setFullName}
      />
      <BirthDateField value={dayOfBirth} onChange={setDayOfBirth} />
      <LegalCheckRow
        beginning="I agree to the"
        end=" of Nolu Healthcare."
        isChecked={hasConsented}
        onToggle={() => setHasConsented(!hasConsented)}
      />
    </IntroPage>
  );
}
