import { report } from './report';

/** The screens whose data can change while they are not in front. */
export type RefreshedScreen =
  'COMMUNITY_MAIN_TAB' | 'COMMUNITY_EXPLORE_TAB' | 'REFRESH_JOURNEYS' | 'TELEHEALTH_HOME';

type Reload = () => unknown;

type Entry = {
  timers: ReturnType<typeof setTimeout>[];
  /** Reloads left by a change, for the screen's next focus. */
  reloads: Reload[];
  /** Reloads that the screen does at every refresh. */
  persisted: Reload[];
  isStale: boolean;
};

const REFRESH_IN = 500;
const entries = new Map<RefreshedScreen, Entry>();

function entryOf(key: RefreshedScreen) {
  const entry = entries.get(key) ?? { timers: [], reloads: [], persisted: [], isStale: false };
  entries.set(key, entry);
  return entry;
}

function stopTimers(entry: Entry) {
  entry.timers.forEach(clearTimeout);
  entry.timers = [];
}

/** One that fails holds up neither the others nor the screen. */
async function run(reload: Reload) {
  try {
    await reload();
  } catch (error) {
    report(error, 'A reload failed');
  }
}

/**
 * Reloads that a change makes due: they run a moment later, so that a burst of changes costs one round,
 * and again when the screen comes to the front.
 */
export const refreshRegistry = {
  setActions(key: RefreshedScreen, reloads: Reload[], refreshIn = REFRESH_IN) {
    const entry = entryOf(key);
    stopTimers(entry);
    entry.reloads = reloads;
    entry.timers = reloads.map((reload) => setTimeout(() => run(reload), refreshIn));
    entry.isStale = true;
  },
  setPersistedActions(key: RefreshedScreen, reloads: Reload[]) {
    entryOf(key).persisted = reloads;
  },
  /** Marks the screen's data as old. */
  watch(key: RefreshedScreen) {
    entryOf(key).isStale = true;
  },
  shouldUpdate: (key: RefreshedScreen) => entries.get(key)?.isStale ?? false,
  /** Reloads at once what is due. */
  fire(key: RefreshedScreen) {
    const entry = entryOf(key);
    stopTimers(entry);
    const due = entry.reloads;
    entry.reloads = [];
    entry.isStale = false;
    for (const reload of [...due, ...entry.persisted]) run(reload);
  },
  /** At a sign-out nothing of one user may run for the next. */
  forgetAll() {
    for (const entry of entries.values()) stopTimers(entry);
    entries.clear();
  },
};
