import { FlatList } from 'react-native';
import { Divider } from '#/components/elements/Divider';
import { navigate } from '#/navigation/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  fetchGetCareServices,
  getAllGetCareServices,
  getCareServiceScreenData,
} from '#/store/entities/employer/getCare';
import { CareRow } from '../components/CareRow';
import { FadeIn } from '../components/FadeIn';
import { LoadStatus } from '../components/LoadStatus';
import { SearchPage } from '../components/SearchPage';
import { useLoader } from '../useLoader';
import { useSearch } from '../useSearch';

/** The first screenful enters row by row; later rows must not keep her waiting. */
const delayOf = (index: number) => (index <= 15 ? index * 75 : 50);

/** Searches the services and lists the health needs that they belong to. */
export function GetCareServicesScreen() {
  const dispatch = useAppDispatch();
  const needs = useAppSelector(getCareServiceScreenData);
  const nextPage = useAppSelector(getAllGetCareServices).paginator?.nextPage;
  const { search, field } = useSearch('Search for a service...');
  const loader = useLoader((paging) => dispatch(fetchGetCareServices({ ...paging, q: search })), {
    query: search,
    nextPage,
  });

  return (
    <SearchPage title="Services" search={search} field={field}>
      <FlatList
        {...loader.listProps}
        data={needs}
        keyboardShouldPersistTaps="handled"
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
        ListFooterComponent={
          <LoadStatus
            loader={loader}
            subject="The services"
            isEmpty={needs.length === 0}
            empty={search ? 'No services found' : undefined}
          />
        }
      />
    </SearchPage>
  );
}
