import { useState } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { HeaderBackIcon } from '#/components/elements/buttons/HeaderBackIcon';
import { CheckRow } from '#/components/elements/fields/CheckRow';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { TextLink } from '#/components/elements/text/TextLink';
import { TermsModal } from '#/components/shared/legal/TermsModal';
import { color } from '#/constants/theme';
import { DOCTOR_CHATS_TUTORIAL } from '#/constants/tutorials';
import { useBusy } from '#/hooks/useBusy';
import { trackEvent } from '#/platform/analytics';
import { trackCustomAttributesDateTimeMoE, trackSimpleEvent } from '#/platform/marketing';
import { useAppDispatch } from '#/store';
import { updateTutorialMisc } from '#/store/entities/app/tutorials';
import { fetchMessageBalance } from '#/store/entities/doctorChats/messageBalance';
import { requestOK } from '#/store/results';
import type { AppThunk } from '#/store/ThunkApi';
import { DISCLAIMER_TITLE, TermsOfUseModal } from './TermsOfUseModal';

const AGREEMENT = 'I confirm that I have read and agree with the Nolu';
const DISCLAIMER_LINK = 'Doctor Chats Disclaimer & Terms of Use';

/** Runs in the store: the refreshed user record unmounts the tutorial halfway through. */
const completeTutorial: AppThunk<Promise<boolean>> = async (dispatch) => {
  const result = await dispatch(updateTutorialMisc({ data: { type: DOCTOR_CHATS_TUTORIAL } }));
  if (!requestOK(result, updateTutorialMisc)) return false;
  await dispatch(fetchMessageBalance());
  trackEvent('complete_dc_tutorials');
  trackSimpleEvent('User_DC Tutorials_Completed');
  trackCustomAttributesDateTimeMoE('COMPLETE_DC_TUTORIALS');
  return true;
};

type Props = { onBack: () => void; onCloseModal: () => void };

/** The tutorial's last page, on which she accepts the terms. */
export function DoctorChatTermsOfUse({ onBack, onCloseModal }: Props) {
  const dispatch = useAppDispatch();
  const { isBusy, run } = useBusy();
  const [isChecked, setIsChecked] = useState(false);
  const [openText, setOpenText] = useState<'terms' | 'disclaimer'>();
  const closeText = () => setOpenText(undefined);

  const complete = () =>
    run(async () => {
      if (await dispatch(completeTutorial)) onCloseModal();
    });

  return (
    <Col.X>
      <Col.X>
        <Row.L mb={7}>
          <HeaderBackIcon size={30} onPress={onBack} />
          <Col.X mr={8}>
            <Text role="heading" variant="subheading" textAlign="center" text={DISCLAIMER_TITLE} />
          </Col.X>
        </Row.L>
        <CheckRow
          label={`${AGREEMENT} Terms of Use and ${DISCLAIMER_LINK}`}
          isChecked={isChecked}
          onToggle={() => setIsChecked(!isChecked)}
        >
          <Text color={color.textSecondary}>
            {`${AGREEMENT} `}
            <TextLink
              text="Terms of Use"
              color={color.textLighter}
              onPress={() => setOpenText('terms')}
            />
            {' and '}
            <TextLink
              text={DISCLAIMER_LINK}
              color={color.textLighter}
              onPress={() => setOpenText('disclaimer')}
            />
          </Text>
        </CheckRow>
      </Col.X>
      <Button
        title="Get Started"
        mt={4}
        disabled={!isChecked}
        loading={isBusy}
        onPress={complete}
      />
      <TermsModal isOpen={openText === 'terms'} onClose={closeText} />
      <TermsOfUseModal isOpen={openText === 'disclaimer'} onClose={closeText} />
    </Col.X>
  );
}
