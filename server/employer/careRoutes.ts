/*
 * Lets employees browse and search the care tree from careTree.ts over HTTP. The endpoints read
 * only constants that are in memory, so they need no database. Each one picks categories, needs or
 * services, reshapes them into the records that the client expects, and drops or merges the fields
 * meant for internal use. Lists are filtered first and cut into pages last.
 */
import { z } from 'zod';
import type { GetCareCategory, GetCareService, HealthNeed } from '#/records/employer';
import { findByWords } from '#/utils/findByWords';
import { matches } from '#/utils/text';
import type { Api } from '../http/api';
import { notFound } from '../http/errors';
import { pageOf } from '../http/paging';
import { idParams, optional, pageQuery, searchText } from '../http/schemas';
import { picturePath } from '../media/picturePath';
import { employeesOnly } from './access';
import {
  CATEGORIES,
  type Category,
  findCategory,
  NEEDS,
  type Need,
  SERVICES,
  type Service,
} from './careTree';

/**
 * Query values arrive as text, hence '1' and '2' in quotes. Only '2' lists health needs; '1' and
 * no level at all both list categories.
 */
const categoryQuery = pageQuery.extend({ search: searchText, level: optional(z.enum(['1', '2'])) });
const serviceQuery = pageQuery.extend({ q: searchText });

/** A need is also found by its category and by who treats it. */
const keywordsOf = (need: Need) =>
  [
    need.keywords,
    ...CATEGORIES.filter(({ needs }) => needs.includes(need)).map(({ title }) => title),
    ...need.services.flatMap(({ title, keywords }) => [title, keywords]),
  ].join(' ');

const toSummary = ({ id, title, subTitle }: Category | Need) => ({ id, title, subTitle });

/**
 * Clinic and keywords are taken out here so that they do not reach the client. The clinic is shown
 * only with an appointment, by toAppointment.
 */
const toService = ({ clinic, keywords, ...service }: Service, needs: Need[]): GetCareService => ({
  ...service,
  category: needs.map(toSummary),
});

// A request is filed under a service's first health need, so that is the one she came through.
const toNeed = (need: Need): HealthNeed => ({
  ...need,
  keywords: keywordsOf(need),
  services: need.services.map((service) => toService(service, [need])),
});

/**
 * The needs are left out, which keeps the list short. The endpoint for a single category adds them
 * itself.
 */
const toCategory = (category: Category, origin: string): GetCareCategory => ({
  ...toSummary(category),
  image: origin + picturePath('cutout', category.picture),
});

/** The services that match, each with only those of its health needs that do. A need's title counts most. */
function searchServices(search = '') {
  const found = findByWords(search, NEEDS, (need) => [
    need.title,
    need.subTitle,
    need.description,
    keywordsOf(need),
  ]);
  // The second search looks at titles only, among the needs already found.
  const named = findByWords(search, found, ({ title }) => [title]);
  // A Set keeps the first place of each value: if A, B and C were found and only C by its title,
  // the order becomes C, A, B without a second C.
  const needs = [...new Set([...named, ...found])];
  // Services keep the order of SERVICES. The ranking of the needs decides only which need comes
  // first within a service, and so where a request is filed.
  return Object.values(SERVICES).flatMap((service) => {
    const treated = needs.filter(({ services }) => services.includes(service));
    // A service without a matching need is dropped, so a service in the results has at least one
    // need.
    return treated.length > 0 ? [toService(service, treated)] : [];
  });
}

export function careRoutes(api: Api) {
  api.get(
    '/get-cares/categories',
    { ...employeesOnly, query: categoryQuery },
    ({ query, origin }) => {
      const listed =
        query.level === '2'
          ? NEEDS.map(toSummary)
          : CATEGORIES.map((category) => toCategory(category, origin));
      const found = listed.filter(({ title, subTitle = '' }) =>
        matches(query.search, [title, subTitle]),
      );
      return pageOf(found, query);
    },
  );

  api.get(
    '/get-cares/categories/:id',
    { ...employeesOnly, params: idParams },
    ({ params, origin }) => {
      const found = findCategory(params.id);
      if (!found) throw notFound('This category');
      // Only a need has services, so this check tells the two kinds apart: id 11 gives a need, id
      // 1 a category with its needs.
      if ('services' in found) return toNeed(found);
      return { ...toCategory(found, origin), categories: found.needs.map(toNeed) };
    },
  );

  api.get('/get-cares/services', { ...employeesOnly, query: serviceQuery }, ({ query }) =>
    pageOf(searchServices(query.q), query),
  );
}
