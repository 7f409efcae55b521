import type { MarketingSdk } from './marketingSdk.types';

export const marketingSdk: MarketingSdk | undefined = undefined;
