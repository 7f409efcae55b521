import { Button } from '#/components/elements/buttons/Button';
import { Divider } from '#/components/elements/layout/Divider';
import { CheckedLines } from '#/components/elements/lists/CheckedLines';
import { TELEHEALTH_TUTORIAL_TYPE } from '#/constants/tutorials';
import { useRequestState } from '#/hooks/useRequestState';
import { showChatDialog } from '#/platform/liveChat';
import { navigate, rememberPage } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import { updateTutorialMisc } from '#/store/entities/app/tutorials';
import { getSelectedProduct } from '#/store/entities/telehealth/userTelehealths';
import { getCurrentUser } from '#/store/entities/users/auth';
import { requestOK } from '#/store/results';
import { DemoPage, Person } from './DemoPage';
import { CARE_ASSOCIATE, HOW_CAN_SUPPORT_LIST } from './demoTexts';

export function TelehealthDemoIntroTwo() {
  const dispatch = useAppDispatch();
  const selectedProduct = useAppSelector(getSelectedProduct);
  const { turtorials } = useAppSelector(getCurrentUser);
  const { loading } = useRequestState(updateTutorialMisc);

  async function finish() {
    if (!turtorials[TELEHEALTH_TUTORIAL_TYPE]) return;
    const isPageOpen = rememberPage();
    const result = await dispatch(updateTutorialMisc({ data: { type: TELEHEALTH_TUTORIAL_TYPE } }));
    if (!requestOK(result, updateTutorialMisc) || !isPageOpen()) return;
    if (selectedProduct) navigate('SCREEN_TELEHEALTH_PRODUCT', { selectedProduct });
    else navigate('STACK_TELEHEALTH');
  }

  return (
    <DemoPage
      title="Learn how we can support you"
      footer={
        <>
          <Button title="Chat now" onPress={showChatDialog} />
          <Button title="Maybe later" type="outline" loading={loading} onPress={finish} />
        </>
      }
    >
      <Person {...CARE_ASSOCIATE} size={100} lines={['Nolu Care Associate']} />
      <Divider />
      <CheckedLines lines={HOW_CAN_SUPPORT_LIST} />
    </DemoPage>
  );
}
