import type { ShippingAddress } from '#/records/orders';

/** An address in one line: "12 Main St. Town, North 555". */
export function getShippingLine({
  address1,
  address2,
  city,
  state,
  postcode,
}: ShippingAddress = {}) {
  const join = (separator: string, ...parts: (string | undefined)[]) =>
    parts.filter(Boolean).join(separator);
  return join(' ', join('. ', address1 || address2, join(', ', city, state)), postcode).trim();
}
