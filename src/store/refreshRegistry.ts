import { inBackground } from './background';
import { report } from './report';

/** Screens whose data can change while they are not focused. */
export type RefreshedScreen =
  'COMMUNITY_MAIN_TAB' | 'COMMUNITY_EXPLORE_TAB' | 'REFRESH_JOURNEYS' | 'TELEHEALTH_HOME';

type Reload = () => unknown;

type Entry = {
  timers: ReturnType<typeof setTimeout>[];
  /** Reloads to run at the next focus. */
  reloads: Reload[];
  /** Reloads to run at every refresh. */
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

/** A failing reload is reported and does not block the others. */
async function run(reload: Reload) {
  try {
    await inBackground(reload);
  } catch (error) {
    report(error, 'A reload failed');
  }
}

/**
 * Schedules reloads after a change: they run after a short delay, so that a burst of changes reloads once,
 * and again when the screen gains focus.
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
  /** Marks the screen's data as stale. */
  watch(key: RefreshedScreen) {
    entryOf(key).isStale = true;
  },
  shouldUpdate: (key: RefreshedScreen) => entries.get(key)?.isStale ?? false,
  /** Runs the pending reloads now. */
  fire(key: RefreshedScreen) {
    const entry = entryOf(key);
    stopTimers(entry);
    const due = entry.reloads;
    entry.reloads = [];
    entry.isStale = false;
    for (const reload of [...due, ...entry.persisted]) run(reload);
  },
  /** Cancels the delayed reloads; they still run at the next focus. */
  clearPendingJobs: (key: RefreshedScreen) => stopTimers(entryOf(key)),
  /** Called at sign-out, so that nothing runs for the next user. */
  forgetAll() {
    for (const entry of entries.values()) stopTimers(entry);
    entries.clear();
  },
};
