import { z } from 'zod';
import type { Api } from '../../http/api';
import { optional, text } from '../../http/schemas';
import { productsAt } from '../products';
import { productRequests } from '../tables';

const productQuery = z.object({ countryCode: optional(text(10)) });

const notifyBody = z.object({
  email: text(254).pipe(z.email('Please check your email address')),
  country: text(10),
  productKey: text(200),
});

export function productRoutes(api: Api) {
  api.get(
    '/telehealth/suggestions',
    { query: productQuery },
    ({ origin, query: { countryCode } }) =>
      productsAt(origin).filter(
        (product) =>
          !countryCode ||
          product.countryCode === countryCode ||
          Object.hasOwn(product.productKeys ?? {}, countryCode),
      ),
  );

  api.post('/tagging/notify-me', { body: notifyBody }, async ({ db, account, body }) => {
    await db
      .insert(productRequests)
      .values({ accountId: account.id, ...body })
      .onConflictDoUpdate({
        target: [productRequests.accountId, productRequests.productKey],
        set: body,
      });
  });
}
