import { Col } from '#/components/elements/layout/Col';
import { Page } from '#/components/elements/layout/Page';
import { Loading } from '#/components/elements/status/Loading';
import { TryAgain } from '#/components/elements/status/TryAgain';
import { Text } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';
import { useRequestState } from '#/hooks/useRequestState';

type MissingRecordProps = { noun: string; request: { typePrefix: string }; onRetry: () => void };

/** The page of a topic or group that is not in the store: loading, gone, or failed. */
export function MissingRecord({ noun, request, onRetry }: MissingRecordProps) {
  const { error, errStatusCode } = useRequestState(request);
  const failure =
    errStatusCode === 404 ? (
      <Text color={color.textSecondary} text={`This ${noun} is no longer available.`} />
    ) : (
      <TryAgain text={`We can't load this ${noun} at the moment.`} onPress={onRetry} />
    );

  return (
    <Page>
      <Col.C.X>{error ? failure : <Loading />}</Col.C.X>
    </Page>
  );
}
