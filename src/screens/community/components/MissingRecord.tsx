import { Col } from '#/components/elements/layout/Col';
import { Page } from '#/components/elements/layout/Page';
import { Text } from '#/components/elements/text/Text';
import { FetchStatus } from '#/components/shared/FetchStatus';
import { color } from '#/constants/theme';
import type { Fetch } from '#/hooks/useFetch';

type MissingRecordProps = { noun: string; fetch: Fetch };

/** The page of a topic or group that is not in the store: loading, gone, or failed. */
export const MissingRecord = ({ noun, fetch }: MissingRecordProps) => (
  <Page>
    {fetch.isGone ? (
      <Col.C.X>
        <Text color={color.textSecondary} text={`This ${noun} is no longer available.`} />
      </Col.C.X>
    ) : (
      <FetchStatus fetch={fetch} failedText={`We couldn't load this ${noun}.`} />
    )}
  </Page>
);
