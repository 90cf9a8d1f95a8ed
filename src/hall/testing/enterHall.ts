import { registerPrefabs } from '@/engine';
import { Apps } from '@/model/Apps';
import { HallPageType } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';
import { type Session, type SignInOptions, startSignedIn } from '@/startup/testing/launchClient';
import { type HallPage, type HallParams, PAGE_ADDRESSES } from '@/ui/hall/hallPages';
import { fullScreen } from '@/ui/kit';
import { openScreen, run } from '@/ui/testing/startUi';
import { bindingOf } from '@/ui/view/bindingOf';

interface HallOptions extends SignInOptions {
  language?: string;
  params?: HallParams;
  /** Runs once the player is signed in, before the hall opens. */
  before?: (session: Session) => unknown;
}

/** The real client in its hall, with the stand-in server behind it. */
export async function enterHall({ params, before, ...options }: HallOptions = {}): Promise<Session> {
  const session = await startSignedIn(options);
  await before?.(session);
  // The hall works on the configuration of the login, which `before` may have outdated.
  void Apps.httpProxy.activityQuery(true).catch(() => {});
  await run(0.1);
  await openScreen(UIID.Hall, params);
  return session;
}

/** Puts empty pages, each named after its type, in the place of the other features'. */
export function usePlainPages(): void {
  const { Friend, Collect, Shop, Rank } = HallPageType;
  for (const page of [Friend, Collect, Shop, Rank] satisfies HallPage[]) {
    class PlainPage extends bindingOf(fullScreen(page)) {}
    // Under an address of its own, since every start registers the real pages again.
    PAGE_ADDRESSES[page] = `ui/testing/pages/${page}`;
    registerPrefabs({ [PAGE_ADDRESSES[page]]: async () => PlainPage });
  }
}
