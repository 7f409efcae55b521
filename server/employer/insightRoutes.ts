import { eq } from 'drizzle-orm';
import { z } from 'zod';
import { INSIGHT_TYPES } from '#/constants/employer';
import type { InterestTopicGroup, NfwInsight, NfwInsightSection } from '#/records/employer';
import { matches } from '#/utils/text';
import type { Api, Call, WriteCall } from '../http/api';
import { notFound } from '../http/errors';
import { html } from '../http/html';
import { pageOf } from '../http/paging';
import { idParams, optional, pageQuery, searchText } from '../http/schemas';
import { picturePath } from '../media/picturePath';
import { employeesOnly } from './access';
import { type Article, SECTIONS, type Section } from './articles';
import { articleMarks } from './tables';

const RECENT_PER_SECTION = 2;
const WORDS_PER_MINUTE = 150;

const listQuery = pageQuery.extend({
  type: optional(z.enum(INSIGHT_TYPES)),
  search: searchText,
});

type Marks = { isLiked: boolean; isSaved: boolean };

/** Returns a lookup of her marks on an article. */
async function loadMarks({ db, account }: Call) {
  const rows = await db.select().from(articleMarks).where(eq(articleMarks.accountId, account.id));
  return ({ id }: Article): Marks => {
    const { isLiked = false, isSaved = false } =
      rows.find(({ articleId }) => articleId === id) ?? {};
    return { isLiked, isSaved };
  };
}

const textsOf = ({ name, intro, parts }: Article) => [name, intro, ...Object.entries(parts).flat()];

function readingTimeOf(article: Article) {
  const minutes = Math.ceil(textsOf(article).join(' ').split(' ').length / WORDS_PER_MINUTE);
  return `00:${String(minutes).padStart(2, '0')}:00`;
}

const toSummary = (article: Article, marks: Marks, origin: string): NfwInsight => ({
  id: article.id,
  name: article.name,
  image: origin + picturePath('card', article.picture),
  readingTime: readingTimeOf(article),
  ...marks,
});

async function findInsight(call: Call, id: number) {
  const { origin } = call;
  for (const { articles, reviewer } of SECTIONS) {
    const article = articles.find((candidate) => candidate.id === id);
    if (!article) continue;
    const parts = Object.entries(article.parts).map(
      ([heading, text]) => html`<h4>${heading}</h4><p>${text}</p>`,
    );
    return {
      ...toSummary(article, (await loadMarks(call))(article), origin),
      image: origin + picturePath('header', article.picture),
      content: html`<p>${article.intro}</p>${parts}`.markup,
      reviewer: {
        image: origin + reviewer.picture,
        description: `${reviewer.title} (sample profile)`,
        user: { name: reviewer.name },
      },
    } satisfies NfwInsight;
  }
  throw notFound('This insight');
}

/** The sections that serve her onboarding topics come first. */
function sectionsFor({ account }: Call) {
  const chosen = account.answers?.topicsInterested ?? [];
  const interestIn = ({ topics }: Section) =>
    chosen.filter((key) => Object.hasOwn(topics, key)).length;
  return [...SECTIONS].sort((a, b) => interestIn(b) - interestIn(a));
}

const toggle = (mark: keyof Marks) => async (call: WriteCall & { params: { id: number } }) => {
  const insight = await findInsight(call, call.params.id);
  const change = { [mark]: !insight[mark] };
  await call.db
    .insert(articleMarks)
    .values({ accountId: call.account.id, articleId: insight.id, ...change })
    .onConflictDoUpdate({ target: [articleMarks.accountId, articleMarks.articleId], set: change });
  return { ...insight, ...change };
};

export function insightRoutes(api: Api) {
  const byId = { ...employeesOnly, params: idParams };

  api.get('/insights/onboarding-options', employeesOnly, (): InterestTopicGroup[] =>
    SECTIONS.map(({ name, topics }) => ({
      name,
      items: Object.entries(topics).map(([key, name]) => ({ key, name })),
    })),
  );

  api.get('/insights/items', { ...employeesOnly, query: listQuery }, async (call) => {
    const { query, origin } = call;
    const marksOf = await loadMarks(call);
    const isOfType = (article: Article, index: number) =>
      ({
        discover: true,
        recent: index < RECENT_PER_SECTION,
        saved: marksOf(article).isSaved,
        liked: marksOf(article).isLiked,
      })[query.type ?? 'discover'];

    const sections = sectionsFor(call).flatMap(
      ({ id, name, description, articles }): NfwInsightSection[] => {
        const items = articles
          .filter(isOfType)
          .filter((article) => matches(query.search, [name, ...textsOf(article)]))
          .map((article) => toSummary(article, marksOf(article), origin));
        const image = items[0]?.image;
        return items.length > 0 ? [{ id, name, description, image, isLiked: false, items }] : [];
      },
    );
    return pageOf(sections, query);
  });

  api.get('/insights/items/:id', byId, (call) => findInsight(call, call.params.id));
  api.post('/insights/items/:id/like', byId, toggle('isLiked'));
  api.post('/insights/items/:id/save', byId, toggle('isSaved'));
}
