/*
 * Opens the hall with the tab bar in a signed-in client and follows which page stands in its area.
 * The hall's configuration is pointed at this view's prefab, plain pages are set up beforehand,
 * and every check compares the page area's children and the parameters given to the page.
 */
import { beforeAll, expect, it } from 'vitest';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GoodsType, HallPageType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { startSignedIn } from '@/startup/testing/launchClient';
import type { HallParams } from '@/ui/hall/hallPages';
import { findNode, isVisible, openScreen, openScreens, pressBack, run, tapOn, viewOf } from '@/ui/testing/startUi';
import { UIConfigData } from '@/ui/UIConfigData';
import { usePlainPages } from '../testing/enterHall';
import { HallView } from './HallView';

/**
 * Lists all children of the area, so a page left behind by a change would show up as a second
 * name.
 */
const page = () => [findNode('contMc').children.map(({ name }) => name), viewOf(HallView).infoPage?.params];

async function enter(userId: string, params?: HallParams): Promise<void> {
  await startSignedIn();
  // Set before the screen opens, because initUI picks the friends page by whether the id is odd.
  ModelLocator.userId = userId;
  veltro.gui.setConfig(UIID.Hall, { ...UIConfigData[UIID.Hall], prefab: 'ui/listings/init/hall/HallView' });
  await openScreen(UIID.Hall, params);
}

beforeAll(usePlainPages);

it('builds every page in the one area, by tab, by index and by the back key', async () => {
  // The ladder tab is out of use, so index 3 of friends, home, collection and shop is the shop.
  // The even id leaves it there.
  await enter('2', { page: 3, type: GoodsType.Diamond });
  expect([page(), isVisible('tgShopS'), isVisible('tgLadder')]).toEqual([[['Shop'], GoodsType.Diamond], true, false]);
  Apps.facade.sendNotification(Notices.Hall.APP_HALL_FOOTING_CHANGE, {
    pageEnum: HallPageType.Friend,
    page: 0,
    pageSub: 1,
  });
  await run(0.3);
  expect(page()).toEqual([['Friend'], { pageSub: 1 }]);
  // Leaving the friends page resets its sub-page, so coming back gives -1 and not the 1 asked for
  // above.
  await tapOn('tgCollect');
  await tapOn('tgFriend');
  expect(page()).toEqual([['Friend'], { pageSub: -1 }]);
  await pressBack();
  expect(page()).toEqual([['HomePage'], undefined]);
  // Already on the home page, the back key offers to leave the game instead.
  await pressBack();
  expect(openScreens()).toEqual(['Hall', 'ExitGame']);
});

// No page is asked for, so home is chosen first and the odd id then replaces it. No sub-page was
// ever given, hence the undefined parameters.
it('starts a player with an odd id on the friends page', async () => {
  await enter('3');
  expect(page()).toEqual([['Friend'], undefined]);
});
