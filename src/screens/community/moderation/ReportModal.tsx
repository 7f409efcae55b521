import { useState } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { HeaderBackIcon } from '#/components/elements/buttons/HeaderBackIcon';
import { ToggleButton } from '#/components/elements/buttons/ToggleButton';
import { Textarea } from '#/components/elements/fields/Textarea';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { TitledDialog } from '#/components/shared/TitledDialog';
import { useBusy } from '#/hooks/useBusy';
import { trackEvent } from '#/platform/analytics';
import { useAppDispatch } from '#/store';
import { reportPost, reportTopic, reportUser } from '#/store/entities/community/reports';
import { hideReportModal, type ReportTarget } from '#/store/ui';
import { findErrors } from '#/utils/validation';
import { COMMUNITY_REPORT_MIN_CHARS } from '../constants';
import { LengthWarning } from '../editor/LengthWarning';
import { useDisableFlashMsg } from '../useDisableFlashMsg';

const SOMETHING_ELSE = { key: 6, content: 'Something else' };
const REPORT_CONTENTS = [
  { key: 1, content: 'Racism or hate speech' },
  { key: 2, content: 'False/misleading information' },
  { key: 3, content: 'Encouraging suicide or self-injury' },
  { key: 4, content: 'Harrassment or bullying' },
  { key: 5, content: 'Spam or unauthorised sales' },
  SOMETHING_ELSE,
];
type ReportReason = typeof SOMETHING_ELSE;

type ReportOptionsProps = { isUser: boolean; onSubmit: (reason: ReportReason) => Promise<unknown> };

function ReportOptions({ isUser, onSubmit }: ReportOptionsProps) {
  const [chosen, setChosen] = useState<ReportReason>();
  const { isBusy, run } = useBusy();
  const subject = isUser ? 'this user' : 'a topic, or comment';

  return (
    <>
      <Text textAlign="center">
        {`To report ${subject}, select the issue below. All reports are anonymous.`}
      </Text>
      <Col>
        {REPORT_CONTENTS.map((reason) => (
          <ToggleButton
            key={reason.key}
            size="normal"
            titleVariant="default"
            my={1}
            title={reason.content}
            selected={reason === chosen}
            onPress={() => setChosen(reason)}
          />
        ))}
      </Col>
      <Button
        title="Submit"
        disabled={!chosen}
        loading={isBusy}
        onPress={() => chosen && run(() => onSubmit(chosen))}
      />
    </>
  );
}

/** `onSubmit` resolves with the error message if the report failed. */
function ReportForm({ onSubmit }: { onSubmit: (text: string) => Promise<string | undefined> }) {
  const [content, setContent] = useState('');
  const [error, setError] = useState<string>();
  const { isBusy, run } = useBusy();
  useDisableFlashMsg();

  async function submit() {
    const errors = findErrors({ content }, { content: { presence: true } });
    setError(errors ? errors.content?.[0] : await onSubmit(content));
  }

  return (
    <>
      <Text textAlign="center" text="Please provide more details" />
      <Textarea
        placeholder="Type your report here..."
        height={160}
        value={content}
        errorMessage={content ? error : undefined}
        onChangeText={setContent}
      />
      <LengthWarning
        name="Report"
        text={content}
        minimum={COMMUNITY_REPORT_MIN_CHARS}
        delay={200}
      />
      <Button
        title="Submit"
        disabled={content.length < COMMUNITY_REPORT_MIN_CHARS}
        loading={isBusy}
        onPress={() => run(submit)}
      />
    </>
  );
}

/** Reports a topic, a comment or a member. After a failure it stays on its step. */
export function ReportModal({ type, id, userId }: ReportTarget) {
  const dispatch = useAppDispatch();
  const [step, setStep] = useState<'REASONS' | 'FORM' | 'SUCCESS'>('REASONS');
  const close = () => dispatch(hideReportModal());

  function request({ key, content }: ReportReason, text?: string) {
    if (type === 'user') {
      return dispatch(reportUser({ userId, data: { reason: text ?? content, key } }));
    }
    const args = { id, data: { content: text ?? null, key } };
    return type === 'topic' ? dispatch(reportTopic(args)) : dispatch(reportPost(args));
  }

  async function send(reason: ReportReason, text?: string) {
    const result = await request(reason, text);
    if ('error' in result) return result.payload?.errMsg;
    setStep('SUCCESS');
    trackEvent('click_community_report');
  }

  const back = (
    <Row.L>
      <HeaderBackIcon size={30} onPress={() => setStep('REASONS')} />
    </Row.L>
  );

  return (
    <TitledDialog
      isVisible
      title={step === 'SUCCESS' ? 'Report Received' : 'Report'}
      corner={step === 'FORM' ? back : undefined}
      onClose={close}
    >
      {step === 'REASONS' && (
        <ReportOptions
          isUser={type === 'user'}
          onSubmit={async (reason) => (reason === SOMETHING_ELSE ? setStep('FORM') : send(reason))}
        />
      )}
      {step === 'FORM' && <ReportForm onSubmit={(text) => send(SOMETHING_ELSE, text)} />}
      {step === 'SUCCESS' && (
        <>
          <Text textAlign="center">
            We have received your report. Our community team will review the reported content and
            take appropriate action if it is found to be in breach of our community guidelines.
          </Text>
          <Text textAlign="center">
            Thank you for helping us make the Nolu community a safe and positive space for everyone!
          </Text>
          <Button title="Return to Community" onPress={close} />
        </>
      )}
    </TitledDialog>
  );
}
