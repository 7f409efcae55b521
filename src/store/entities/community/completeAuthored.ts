import type { Authored, Topic } from '#/records/community';

/** Fills in what another server may leave out, such as an author who has deleted her account. */
export const completeAuthored = ({
  user,
  images,
  editedAt,
  statistic,
}: Authored & { statistic: Partial<Topic['statistic']> }) => ({
  user: { ...user, role: user?.role ?? ({ name: 'User' } as const) },
  images: images ?? [],
  // An edit sends it back: null is the first version, and undefined any version.
  editedAt: editedAt ?? null,
  // It may write counts as text.
  statistic: {
    likeCount: Number(statistic?.likeCount ?? 0),
    commentCount: Number(statistic?.commentCount ?? 0),
  },
});
