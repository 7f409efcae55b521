import type { FastifyInstance } from 'fastify';
import type { AccountHooks } from '../accounts/hooks';
import type { SeedContext } from '../accounts/seeds';
import type { WriteContext } from '../db/store';
import type { DeskControl } from '../dev/controls';
import type { Api, ApiBase } from './api';

/** What a feature folder adds to the server. `features.ts` lists them all. */
export type Feature = AccountHooks & {
  routes?: Partial<Record<ApiBase, (api: Api) => void>>;
  /** Inserts the feature's first rows, in the order of the feature list. */
  seed?: (context: SeedContext) => Promise<unknown>;
  /** Anything outside the API bases: pages, files, a websocket. The database is `server.store`. */
  plugin?: (server: FastifyInstance) => Promise<unknown>;
  deskControls?: DeskControl[];
  /** Runs after the dev desk has set the clock, for whatever has become due. */
  onClockChange?: (context: WriteContext) => Promise<unknown>;
  /** Clears what the feature keeps in memory when the dev desk resets the server. */
  onReset?: () => void;
};
