import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SearchBar } from '#/components/elements/fields/SearchBar';
import { Divider } from '#/components/elements/layout/Divider';
import { FadeIn } from '#/components/elements/layout/FadeIn';
import { Page } from '#/components/elements/layout/Page';
import { Text } from '#/components/elements/text/Text';
import { FetchStatus } from '#/components/shared/FetchStatus';
import { color } from '#/constants/theme';
import { useFetch } from '#/hooks/useFetch';
import { useParams } from '#/hooks/useParams';
import type { GetCareCategory } from '#/records/employer';
import { navigate } from '#/routing/navigate';
import { useAppSelector } from '#/store';
import { fetchGetCareCategoryById, getCategoryDetail } from '#/store/entities/employer/getCare';
import { findByWords } from '#/utils/findByWords';
import { ConciergeButton } from '../chat/ConciergeButton';
import { openConciergeChat } from '../chat/openChat';
import { CareRow } from '../components/CareRow';
import { useSearch } from '../useSearch';

/** A category or a health need, by its id. Until it is there, `status` stands in its place. */
function useCategory(categoryId: number | string | undefined) {
  const category = useAppSelector((state) => getCategoryDetail(state, categoryId));
  const fetch = useFetch(fetchGetCareCategoryById, categoryId && { categoryId });

  if (category || !categoryId) return { category };
  return { status: <FetchStatus fetch={fetch} failedText="We couldn't load the services." /> };
}

type CategoryPageProps<Item> = {
  category: GetCareCategory | undefined;
  status: ReactNode;
  items: Item[];
  onOpen: (item: Item) => void;
  searchBar?: ReactNode;
  emptyText?: string;
};

function CategoryPage<Item extends { id: number; title: string; subTitle?: string }>({
  category,
  status,
  items,
  onOpen,
  searchBar,
  emptyText,
}: CategoryPageProps<Item>) {
  return (
    <Page>
      {searchBar}
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {category && (
          <FadeIn>
            <Text role="heading" variant="title" my={4} text={category.title} />
            {category.description ? (
              <Text mb={5} color={color.textSecondary} text={category.description} />
            ) : null}
          </FadeIn>
        )}
        {items.map((item, index) => (
          <FadeIn key={item.id} delay={index * 100}>
            {index === 0 && <Divider />}
            <CareRow title={item.title} subTitle={item.subTitle} onPress={() => onOpen(item)} />
            <Divider />
          </FadeIn>
        ))}
        {status}
        {category && items.length === 0 && emptyText ? (
          <Text my={7} textAlign="center" color={color.textSecondary} text={emptyText} />
        ) : null}
      </ScrollView>
      <Text
        variant="small"
        textAlign="center"
        color={color.textSecondary}
        my={2}
        text="Not sure?"
      />
      <ConciergeButton
        mb={3}
        title="Speak with concierge team"
        onPress={() => openConciergeChat(category)}
      />
    </Page>
  );
}

/** The health needs of a category, searched on the device. */
export function GetCareCategoryScreen() {
  const { category, status } = useCategory(useParams<'SCREEN_NFW_GET_CARE_CATEGORY'>()?.categoryId);
  const { search, field } = useSearch('Search for a condition, speciality...');
  const needs = findByWords(
    search,
    category?.categories ?? [],
    ({ title, subTitle, description, keywords }) => [title, subTitle, description, keywords],
  );

  return (
    <CategoryPage
      category={category}
      status={status}
      items={needs}
      onOpen={(healthNeedPassData) =>
        navigate('SCREEN_NFW_GET_CARE_CATEGORY_DETAIL', { healthNeedPassData })
      }
      searchBar={<SearchBar {...field} />}
      emptyText={search ? 'No services found' : undefined}
    />
  );
}

/** The services of a health need. */
export function GetCareCategoryDetailScreen() {
  const params = useParams<'SCREEN_NFW_GET_CARE_CATEGORY_DETAIL'>();
  const { category, status } = useCategory(params?.healthNeedId);
  const categoryData = params?.healthNeedPassData ?? category;

  return (
    <CategoryPage
      category={categoryData}
      status={status}
      items={categoryData?.services ?? []}
      onOpen={(serviceData) =>
        categoryData &&
        navigate('SCREEN_NFW_GET_CARE_SERVICE_DETAILS', { serviceData, categoryData })
      }
    />
  );
}

/** The status is centred in the free space. */
const styles = StyleSheet.create({ content: { flexGrow: 1 } });
