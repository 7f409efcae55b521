import { type ComponentType, use } from 'react';
import { loadLater } from '#/platform/laterCode';

const FORGET_FAILURE_MS = 1_000;

/**
 * A page whose code is loaded when it is first shown, or ahead of that with `preload`. A load that fails
 * shows as a crash, and is tried again when the user does.
 */
export function lazyScreen<Name extends string>(
  load: () => Promise<Record<Name, ComponentType>>,
  name: Name,
) {
  let Loaded: ComponentType | undefined;
  let loading: Promise<ComponentType> | undefined;

  async function find() {
    try {
      Loaded = (await loadLater(load))[name];
      return Loaded;
    } catch (error) {
      // Not at once: the page asks once more on its way to the crash page.
      setTimeout(() => {
        loading = undefined;
      }, FORGET_FAILURE_MS);
      throw error;
    }
  }
  function start() {
    loading ??= find();
    return loading;
  }

  // biome-ignore lint/correctness/noComponentHookFactories: made once for each page, when the app loads.
  function LazyScreen() {
    // What is there shows at once: whoever waits with React waits for at least 300 ms.
    const Screen = Loaded ?? use(start());
    return <Screen />;
  }
  LazyScreen.preload = () => {
    start().catch(() => undefined); // Told to the user only when she opens the page.
  };
  return LazyScreen;
}
