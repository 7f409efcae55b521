import { useState } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { Icon } from '#/components/elements/icons/Icon';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { TitledDialog } from '#/components/shared/TitledDialog';
import { color } from '#/constants/theme';
import { COMMUNITY_LANGUAGE_TUTORIAL_TYPE } from '#/constants/tutorials';
import { useBusy } from '#/hooks/useBusy';
import { navigate } from '#/routing/navigate';
import { useAppDispatch } from '#/store';
import { updateTutorialMisc } from '#/store/entities/app/tutorials';
import { requestOK } from '#/store/results';

/** The one-time announcement of the language filters. */
export function LanguageFilterModal({ onBack }: { onBack: () => void }) {
  const dispatch = useAppDispatch();
  const [isVisible, setIsVisible] = useState(true);
  const { isBusy, run } = useBusy();

  async function submit() {
    const data = { type: COMMUNITY_LANGUAGE_TUTORIAL_TYPE } as const;
    if (!requestOK(await dispatch(updateTutorialMisc({ data })), updateTutorialMisc)) return;
    setIsVisible(false);
    navigate('SCREEN_COMMUNITY_LANGUAGE_SETTING');
  }

  const kicker = (
    <Text variant="subheading" color={color.textLighter} textAlign="center" mt={2}>
      New Feature Announcement
    </Text>
  );

  return (
    <TitledDialog
      title="Language Filters"
      titleVariant="subtitle"
      isVisible={isVisible}
      onBack={onBack}
      corner={kicker}
    >
      <Text textAlign="center">
        You can now choose to only show community topics in certain languages. Simply tap the icon
        to open language settings.
      </Text>
      <Row.C my={2}>
        <Icon type="image" name="community-language-setting" size={60} />
      </Row.C>
      <Button title="Manage language settings" loading={isBusy} onPress={() => run(submit)} />
    </TitledDialog>
  );
}
