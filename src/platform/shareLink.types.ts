/**
 * Opens the share sheet and resolves when it has closed. Without one, copies the link.
 * A `message` must include the link.
 */
export type ShareLink = (url: string, message?: string) => Promise<'shared' | 'copied'>;
