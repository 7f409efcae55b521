/** Opens the share sheet and resolves when it has closed. Without one, copies the link. */
export type ShareLink = (url: string) => Promise<'shared' | 'copied'>;
