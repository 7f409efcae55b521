import { createSlice, isAnyOf } from '@reduxjs/toolkit';
import { ENDPOINTS } from '#/store/endpoints';
import { registerSlice } from '#/store/registerSlice';
import { createSchema } from '#/store/schema';
import { toList } from '#/store/sources';
import type { RootState } from '#/store/state';
import { ThunkApi } from '#/store/ThunkApi';
import type { InsightType, InterestTopicGroup, NfwInsight, NfwInsightSection } from './types';

const schema = createSchema<NfwInsightSection>('nfwInsights', {
  getAccessors: ({ id, items = [] }) => ({
    items: items.map((item) => ({ ...item, categoryId: Number(id) })),
  }),
});
const api = new ThunkApi('nfwInsight', schema);
const raw = { withoutNormalize: true } as const;

export type InsightSource = 'HOME' | 'INSIGHT_HOME' | 'ALL_INSIGHTS';

type ListArgs = {
  source: InsightSource;
  page: number;
  isLoadMore: boolean;
  type?: InsightType;
  search?: string;
};
/** The body names the insight's section. */
type ToggleArgs = { id: number; data: { id: number | null } };

export const fetchNfwInsights = api.fetch<ListArgs>(ENDPOINTS.NFW_INSIGHTS, 'nfwInsights');
export const fetchNfwInsightsById = api.fetchOne<{ id: number }, NfwInsight>(
  `${ENDPOINTS.NFW_INSIGHTS}/:id`,
  'nfwInsightById',
  { ...raw, field: ({ id }) => `detail/${id}` },
);
export const likeInsight = api.post<ToggleArgs, NfwInsight>(
  `${ENDPOINTS.NFW_INSIGHTS}/:id/like`,
  'likeInsight',
  raw,
);
export const saveInsight = api.post<ToggleArgs, NfwInsight>(
  `${ENDPOINTS.NFW_INSIGHTS}/:id/save`,
  'saveInsight',
  raw,
);
export const fetchNfwOnboardingQuestions = api.fetch<object, InterestTopicGroup[]>(
  ENDPOINTS.NFW_ONBOARDING_OPTIONS,
  'nfwOnboardingQuestions',
  raw,
);

export const toToggleArgs = (id: number, categoryId: number | undefined): ToggleArgs => ({
  id: Number(id),
  data: { id: categoryId ?? null },
});

/** Each list keeps its own sections, because a section's items depend on the filter. */
type InsightList = { sections: NfwInsightSection[]; nextPage: number; type?: InsightType };

type State = {
  lists: Partial<Record<InsightSource, InsightList>>;
  details: Partial<Record<number, NfwInsight>>;
  topicGroups: InterestTopicGroup[];
};

const initialState: State = { lists: {}, details: {}, topicGroups: [] };

export const itemsOf = (sections: NfwInsightSection[]) =>
  sections.flatMap(({ items = [] }) => items);

const slice = createSlice({
  name: 'nfwInsights',
  initialState,
  reducers: {
    cleanNfwAllInsights({ lists }) {
      lists.ALL_INSIGHTS = undefined;
    },
  },
  extraReducers(builder) {
    builder
      .addCase(fetchNfwInsights.fulfilled, ({ lists }, { payload, meta }) => {
        // A superseded request names no list.
        if (!payload.source) return;
        const { source, type, isLoadMore } = meta.arg;
        const { result, entities } = payload.normalized;
        const received = toList(result).flatMap((id) => entities.nfwInsights?.[id] ?? []);
        const listed = isLoadMore ? (lists[source]?.sections ?? []) : [];
        const byId = new Map([...listed, ...received].map((section) => [section.id, section]));
        const nextPage = payload.paginator?.nextPage ?? 0;
        lists[source] = { sections: [...byId.values()], nextPage, type };
      })
      .addCase(fetchNfwOnboardingQuestions.fulfilled, (state, { payload }) => {
        state.topicGroups = Array.isArray(payload) ? payload : [];
      })
      .addMatcher(
        isAnyOf(fetchNfwInsightsById.fulfilled, likeInsight.fulfilled, saveInsight.fulfilled),
        ({ lists, details }, { payload, meta }) => {
          const { isLiked, isSaved } = payload;
          details[meta.arg.id] = payload;
          for (const item of Object.values(lists).flatMap((list) =>
            itemsOf(list?.sections ?? []),
          )) {
            if (Number(item.id) === meta.arg.id) Object.assign(item, { isLiked, isSaved });
          }
        },
      );
  },
});

export const { cleanNfwAllInsights } = slice.actions;
export const selectNfwInsights = registerSlice(slice);

const NO_INSIGHTS: InsightList = { sections: [], nextPage: 0 };

/** Empty while the list holds another type's insights. */
export function getInsightList(state: RootState, source: InsightSource, type?: InsightType) {
  const list = selectNfwInsights(state).lists[source];
  return list && list.type === type ? list : NO_INSIGHTS;
}
