type Likeable = { isLiked: boolean; statistic: { likeCount: number } };

/** Applies a like or unlike once, even if a refetch has already brought it. */
export function setLiked(record: Likeable | undefined, isLiked: boolean) {
  if (!record || record.isLiked === isLiked) return;
  record.isLiked = isLiked;
  record.statistic.likeCount += isLiked ? 1 : -1;
}
