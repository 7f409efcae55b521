import { Col } from '#/components/elements/Col';
import { Loading } from '#/components/elements/Loading';
import { Page } from '#/components/elements/Page';
import { Text } from '#/components/elements/Text';
import { TryAgain } from '#/components/elements/TryAgain';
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
