import { Divider } from '#/components/elements/layout/Divider';
import { FadeIn } from '#/components/elements/layout/FadeIn';
import { StatusNote } from '#/components/elements/status/StatusNote';
import { PagedFlatList } from '#/components/shared/PagedFlatList';
import { usePagedList } from '#/hooks/usePagedList';
import { navigate } from '#/routing/navigate';
import { useAppSelector } from '#/store';
import {
  fetchGetCareServices,
  getAllGetCareServices,
  getCareServiceScreenData,
} from '#/store/entities/employer/getCare';
import { ConciergeButton } from '../chat/ConciergeButton';
import { CareRow } from '../components/CareRow';
import { SearchPage } from '../components/SearchPage';
import { useSearch } from '../useSearch';

/** The first screenful enters row by row; later rows must not keep her waiting. */
const delayOf = (index: number) => (index <= 15 ? index * 75 : 50);

/** Searches the services and lists the health needs that they belong to. */
export function GetCareServicesScreen() {
  const needs = useAppSelector(getCareServiceScreenData);
  const services = useAppSelector(getAllGetCareServices);
  const { search, field } = useSearch('Search for a service...');
  const list = usePagedList(fetchGetCareServices, { q: search }, services);

  return (
    <SearchPage title="Services" search={search} field={field}>
      <PagedFlatList
        list={list}
        data={needs}
        renderItem={({ item: { id, title, subTitle }, index }) => (
          <FadeIn delay={delayOf(index)}>
            {index > 0 && <Divider />}
            <CareRow
              title={title}
              subTitle={subTitle}
              onPress={() => navigate('SCREEN_NFW_GET_CARE_CATEGORY_DETAIL', { healthNeedId: id })}
            />
          </FadeIn>
        )}
        empty={
          search ? (
            <StatusNote picture="plant" text="No services found">
              <ConciergeButton />
            </StatusNote>
          ) : undefined
        }
        failedText="We couldn't load the services."
      />
    </SearchPage>
  );
}
