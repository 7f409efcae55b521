/** The next page of a doctor-chat list, or 0 at its end. That API's paginator is in snake case. */
export const nextPageOf = (paginator: object | undefined) =>
  paginator && 'next_page' in paginator ? Number(paginator.next_page) || 0 : 0;
