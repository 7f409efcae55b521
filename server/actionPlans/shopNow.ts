import type { FastifyInstance } from 'fastify';
import type { ShopNowItem } from '#/records/actionPlans';
import { html } from '../http/html';
import { sendShopPage } from '../shop/views';

const PRODUCTS = [
  ['sn-shop-product-1', 'Cranberry Drink Mix', '30 sugar-free sachets', '#F1E8E4'],
  ['sn-shop-product-2', 'Daily Probiotic', '60 vegan capsules', '#EEF5F4'],
  ['sn-shop-product-3', 'Gentle Wash', 'Free of fragrance', '#F1EEE4'],
  ['sn-shop-product-4', 'Cycle Vitamins', 'With B6 and vitamin D', '#D6E2E7'],
] as const;

const anchorOf = (name: string) => name.toLowerCase().replaceAll(' ', '-');

/** The products that an online marketplace sells to users in the United States. */
export const shopNowItems = (origin: string) =>
  PRODUCTS.map(
    ([icon, name, description, backgroundColor]): ShopNowItem => ({
      icon,
      name,
      description,
      backgroundColor,
      link: `${origin}/site/marketplace#${anchorOf(name)}`,
    }),
  );

/** Stands in for the marketplace. */
export async function marketplacePage(server: FastifyInstance) {
  server.get('/site/marketplace', (_, reply) =>
    sendShopPage(
      reply,
      'Nolu products',
      html`<div class="card">${PRODUCTS.map(
        ([, name, description]) => html`
          <div class="line" id="${anchorOf(name)}"><span>${name}<small>${description}</small></span></div>`,
      )}</div>`,
    ),
  );
}
