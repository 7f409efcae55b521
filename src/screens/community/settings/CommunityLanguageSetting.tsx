import { useState } from 'react';
import { SearchBar } from '#/components/elements/fields/SearchBar';
import { Col } from '#/components/elements/layout/Col';
import { Page } from '#/components/elements/layout/Page';
import { Text } from '#/components/elements/text/Text';
import { FetchStatus } from '#/components/shared/FetchStatus';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { useBusy } from '#/hooks/useBusy';
import { useDebounce } from '#/hooks/useDebounce';
import { useFetch } from '#/hooks/useFetch';
import { trackEvent } from '#/platform/analytics';
import { announce } from '#/platform/announce';
import type { Language } from '#/records/community';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  fetchCommunityLanguage,
  getLanguages,
  updateCommunityLangMisc,
} from '#/store/entities/community/languages';
import { requestOK } from '#/store/results';
import { isInString } from '#/utils/text';
import { AddRemoveMark, CardRow } from '../components/CardRow';

const SEARCH_DELAY_MS = 200;

function LanguageCard({ code, name, isAdded = false }: Language & { isAdded?: boolean }) {
  const dispatch = useAppDispatch();
  const { isBusy, run } = useBusy();

  async function update() {
    const updated = await dispatch(updateCommunityLangMisc({ code, isShown: !isAdded }));
    if (requestOK(updated, updateCommunityLangMisc)) {
      announce(`${name} ${isAdded ? 'removed' : 'added'}`);
    }
    trackEvent('language_adjustments');
  }

  return (
    <CardRow
      title={name}
      aria-label={`${isAdded ? 'Remove' : 'Add'} ${name}`}
      right={<AddRemoveMark isAdded={isAdded} isBusy={isBusy} />}
      onPress={() => run(update)}
    />
  );
}

const Label = ({ text }: { text: string }) => (
  <Text variant="small" weight="semiBold" my={2} text={text} />
);

export function CommunityLanguageSetting() {
  const { all, current, popular } = useAppSelector(getLanguages);
  const [text, setText] = useState('');
  const search = useDebounce(text, SEARCH_DELAY_MS);
  const found = search ? all.filter(({ name }) => isInString(name, search)) : [];
  const isMissing = all.length === 0;

  // Home fetches them, but this page can be opened without it.
  const languages = useFetch(fetchCommunityLanguage, isMissing && {});

  if (isMissing) {
    return (
      <Page>
        <FetchStatus fetch={languages} failedText="We couldn't load your languages." />
      </Page>
    );
  }

  return (
    <Page preset="scroll" py={3}>
      <SectionTitle text="Currently displaying topics in:" />
      {current.length === 0 && <CardRow title="All Languages" />}
      {current.map((language) => (
        <LanguageCard key={language.code} {...language} isAdded />
      ))}
      <SectionTitle mt={6} mb={0} text="Show me topics in:" />
      {popular.length > 0 && <Label text="Popular" />}
      {popular.map((language) => (
        <LanguageCard key={language.code} {...language} />
      ))}
      <Label text="All" />
      <SearchBar placeholder="Search languages" value={text} onChangeText={setText} />
      <Col mt={2}>
        {found.map((language) => (
          <LanguageCard key={language.code} {...language} />
        ))}
      </Col>
    </Page>
  );
}
