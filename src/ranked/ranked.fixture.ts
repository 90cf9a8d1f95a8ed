import type { Sprite } from '@/engine';
import { veltro } from '@/framework/veltro';
import { enterHall } from '@/hall/testing/enterHall';
import { HallPageType } from '@/model/EnumLocator';
import type { Session } from '@/startup/testing/launchClient';
import { run, textsOf } from '@/ui/testing/startUi';

/** The real client on the ranked page, which has its data. Its guide has been seen. */
export async function enterRankedPage({ before, ...options }: Parameters<typeof enterHall>[0] = {}): Promise<Session> {
  const session = await enterHall({
    ...options,
    params: { pageEnum: HallPageType.Rank },
    before(signedIn) {
      veltro.storage.set('FirstOpenRank', '1');
      return before?.(signedIn);
    },
  });
  await run(0.5);
  return session;
}

export const pictureOf = ({ spriteFrame }: Sprite) => spriteFrame?.address.split('/').at(-1);

/** The texts on screen that a player must never read. */
export const brokenTexts = () => textsOf().filter((text) => /NaN|undefined|null|\w_\w/.test(text));
