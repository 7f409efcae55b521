import { createSlice, isAnyOf } from '@reduxjs/toolkit';
import type {
  InsightType,
  InterestTopicGroup,
  NfwInsight,
  NfwInsightSection,
} from '#/records/employer';
import { ENDPOINTS } from '#/store/endpoints';
import { registerSlice } from '#/store/registerSlice';
import { createSchema } from '#/store/schema';
import { type FulfilledPayload, type Source, toList } from '#/store/sources';
import type { RootState } from '#/store/state';
import { type PageArgs, ThunkApi } from '#/store/ThunkApi';

/** An insight of a list, with the id of its section. */
export type ListedInsight = NfwInsight & { categoryId: number };
type Section = Omit<NfwInsightSection, 'items'> & { items?: ListedInsight[] };

const schema = createSchema<Section>('nfwInsights', {
  getAccessors: ({ id, items = [] }) => ({
    items: items.map((item) => ({ ...item, categoryId: Number(id) })),
  }),
});
const api = new ThunkApi('nfwInsight', schema);
const raw = { withoutNormalize: true } as const;

const SOURCES = ['HOME', 'INSIGHT_HOME', 'ALL_INSIGHTS'] as const;
export type InsightSource = (typeof SOURCES)[number];

type ListArgs = PageArgs & { type?: InsightType; search?: string };
/** The body names the insight's section. */
type ToggleArgs = { id: number; data: { id: number | null } };

const fetchInto = (source: InsightSource) =>
  api.fetch<ListArgs>(ENDPOINTS.NFW_INSIGHTS, source, { fixedParams: { source } });

/** One request for each list, so that none shows another's spinner or failure. */
export const fetchNfwInsights = {
  HOME: fetchInto('HOME'),
  INSIGHT_HOME: fetchInto('INSIGHT_HOME'),
  ALL_INSIGHTS: fetchInto('ALL_INSIGHTS'),
};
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

// No screen sends these yet.
export const addNfwInsight = api.post<{ data: Partial<NfwInsightSection> }>(ENDPOINTS.NFW_INSIGHTS);
export const updateNfwInsight = api.put<{ id: number; data: Partial<NfwInsightSection> }>(
  `${ENDPOINTS.NFW_INSIGHTS}/:id`,
);
export const deleteNfwInsight = api.delete<{ id: number }>(`${ENDPOINTS.NFW_INSIGHTS}/:id`);

export const toToggleArgs = (id: number, categoryId: number | undefined): ToggleArgs => ({
  id: Number(id),
  data: { id: categoryId ?? null },
});

/** Each list keeps its own sections, because a section's items depend on the filter. */
type InsightList = { sections: Section[]; type?: InsightType } & Omit<Source, 'allIds'>;

type State = {
  lists: Partial<Record<InsightSource, InsightList>>;
  details: Partial<Record<number, NfwInsight>>;
  topicGroups: InterestTopicGroup[];
};

const initialState: State = { lists: {}, details: {}, topicGroups: [] };

export const itemsOf = (sections: Section[]) => sections.flatMap(({ items = [] }) => items);

const sectionsOf = ({ normalized: { result, entities } }: FulfilledPayload<Section>) =>
  toList(result).flatMap((id) => entities.nfwInsights?.[id] ?? []);

/** A repeated section keeps its first place and gets its last content. */
const eachOnce = (sections: Section[]) => [
  ...new Map(sections.map((section) => [section.id, section])).values(),
];

const listsOf = ({ lists }: State) => SOURCES.flatMap((source) => lists[source] ?? []);

const slice = createSlice({
  name: 'nfwInsights',
  initialState,
  reducers: {
    cleanNfwAllInsights({ lists }) {
      lists.ALL_INSIGHTS = undefined;
    },
  },
  extraReducers(builder) {
    for (const source of SOURCES) {
      builder.addCase(fetchNfwInsights[source].fulfilled, ({ lists }, { payload, meta }) => {
        // A superseded request names no list.
        if (!payload.source) return;
        const listed = payload.isLoadMore ? (lists[source]?.sections ?? []) : [];
        lists[source] = {
          sections: eachOnce([...listed, ...sectionsOf(payload)]),
          type: meta.arg?.type,
          paginator: payload.paginator,
          lastRequestAt: Date.now() / 1000,
        };
      });
    }
    builder
      .addCase(addNfwInsight.fulfilled, ({ lists: { HOME } }, { payload }) => {
        if (!HOME) return;
        const added = sectionsOf(payload);
        HOME.sections = eachOnce([...added, ...HOME.sections, ...added]);
      })
      .addCase(updateNfwInsight.fulfilled, (state, { payload }) => {
        const [changed] = sectionsOf(payload);
        for (const section of listsOf(state).flatMap(({ sections }) => sections)) {
          if (section.id === changed?.id) Object.assign(section, changed);
        }
      })
      .addCase(deleteNfwInsight.fulfilled, (state, { meta }) => {
        for (const list of listsOf(state)) {
          list.sections = list.sections.filter(({ id }) => id !== meta.arg.id);
        }
      })
      .addCase(fetchNfwOnboardingQuestions.fulfilled, (state, { payload }) => {
        state.topicGroups = Array.isArray(payload) ? payload : [];
      })
      .addMatcher(
        isAnyOf(fetchNfwInsightsById.fulfilled, likeInsight.fulfilled, saveInsight.fulfilled),
        (state, { payload, meta }) => {
          const { isLiked, isSaved } = payload;
          state.details[meta.arg.id] = payload;
          for (const item of listsOf(state).flatMap(({ sections }) => itemsOf(sections))) {
            if (Number(item.id) === meta.arg.id) Object.assign(item, { isLiked, isSaved });
          }
        },
      );
  },
});

export const { cleanNfwAllInsights } = slice.actions;
export const selectNfwInsights = registerSlice(slice);

const NO_INSIGHTS: InsightList = { sections: [] };

/** Empty while the list holds another type's insights. */
export function getInsightList(state: RootState, source: InsightSource, type?: InsightType) {
  const list = selectNfwInsights(state).lists[source];
  return list && list.type === type ? list : NO_INSIGHTS;
}
