import { and, eq, sql } from 'drizzle-orm';
import { z } from 'zod';
import { GROUP_SORTS } from '#/constants/community';
import type { CommunityGroup } from '#/records/community';
import { matches } from '#/utils/text';
import type { Api, Call } from '../../http/api';
import { notFound } from '../../http/errors';
import { pageOf } from '../../http/paging';
import { id, idParams, optional, pageQuery, text } from '../../http/schemas';
import { groups, memberships } from '../tables';

const groupQuery = pageQuery.extend({
  q: text(1_000).default(''),
  orderBy: optional(z.enum(GROUP_SORTS)),
});

/**
 * All groups: hers, the last joined first, then the most popular. There are few, so lists filter them
 * in memory.
 */
async function loadGroups({ db, account, origin }: Call): Promise<CommunityGroup[]> {
  const ofGroup = eq(memberships.groupId, groups.id);
  const own = db
    .select({ order: sql`rowid` })
    .from(memberships)
    .where(and(ofGroup, eq(memberships.accountId, account.id)));
  const rows = await db
    .select({
      group: groups,
      memberCount: db.$count(memberships, ofGroup),
      joined: sql<number | null>`${own}`,
    })
    .from(groups)
    .orderBy(groups.id);
  return rows
    .toSorted((a, b) => (b.joined ?? 0) - (a.joined ?? 0) || b.memberCount - a.memberCount)
    .map(({ group, joined }) => ({
      id: group.id,
      name: group.name,
      icon: origin + group.iconPath,
      largeIcon: origin + group.iconPath,
      isJoined: joined !== null,
    }));
}

export async function requireGroup(call: Call, groupId: number) {
  const group = (await loadGroups(call)).find((candidate) => candidate.id === groupId);
  if (!group) throw notFound('The group');
  return group;
}

async function join(call: Call, groupId: number) {
  await requireGroup(call, groupId);
  await call.db
    .insert(memberships)
    .values({ accountId: call.account.id, groupId })
    .onConflictDoNothing();
}

const LISTS: Record<string, (group: CommunityGroup) => boolean> = {
  '/groups': ({ isJoined }) => isJoined,
  '/groups/explore': ({ isJoined }) => !isJoined,
  '/groups/all': () => true,
};

export function groupRoutes(api: Api) {
  for (const [path, isListed] of Object.entries(LISTS)) {
    api.get(path, { query: groupQuery }, async (call) => {
      const { q, orderBy } = call.query;
      const found = (await loadGroups(call)).filter(
        (group) => isListed(group) && matches(q, [group.name]),
      );
      if (orderBy === 'alphabet') found.sort((a, b) => a.name.localeCompare(b.name));
      return pageOf(found, call.query);
    });
  }

  api.get('/groups/:id', { params: idParams }, (call) => requireGroup(call, call.params.id));

  api.put('/groups/:id', { params: idParams }, (call) => join(call, call.params.id));

  api.delete('/groups/:id', { params: idParams }, async (call) => {
    const { db, account, params } = call;
    await requireGroup(call, params.id);
    await db
      .delete(memberships)
      .where(and(eq(memberships.accountId, account.id), eq(memberships.groupId, params.id)));
  });

  const joinBody = z.object({ groupIds: z.array(id).min(1, 'Please choose a group').max(100) });
  api.post('/groups/join', { body: joinBody }, async (call) => {
    for (const groupId of call.body.groupIds) await join(call, groupId);
  });
}
