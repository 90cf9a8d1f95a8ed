/*
 * Checks that a view joins an entity when its screen opens and leaves it when the screen is
 * removed. A failed load must attach nothing and still settle. Both tests keep the opening's
 * promise, let `run` carry the work through, and only then await the result.
 */
import { beforeEach, expect, test } from 'vitest';
import { Prefab, prefab, registerPrefabs } from '@/engine';
import { EntityComponent } from '@/framework/components/EntityComponent';
import { ecs } from '@/framework/ecs/ecs';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { breakScreens } from '@/ui/testing/plainScreens';
import { openScreens, run, startUi, takeFaults } from '@/ui/testing/startUi';
import { UIConfigData } from '@/ui/UIConfigData';
import { ModuleUtil } from './ModuleUtil';

class Card extends EntityComponent {
  reset(): void {}
}
ecs.register('Card', Card, false);

class Owner extends ecs.Entity {
  override init(): void {}
}
ecs.register('Owner', Owner);

beforeEach(() => startUi());

test('a screen’s view is a component of its entity for as long as the screen is open', async () => {
  // `attachView` throws unless the opened node carries a Card, so the prefab is built with that
  // class and Pop1 is pointed at its path.
  registerPrefabs({ 'ui/card': async () => new Prefab(prefab('Card').blueprint, Card) });
  veltro.gui.setConfig(UIID.Pop1, { ...UIConfigData[UIID.Pop1], bundle: 'res', prefab: 'ui/card' });
  const owner = ecs.getEntity(Owner);
  const opening = ModuleUtil.addViewUiAsync(owner, Card, UIID.Pop1);
  await run();
  expect(await opening).toBe(owner.get(Card)?.node);

  ModuleUtil.removeViewUi(owner, Card, UIID.Pop1);
  await run();
  expect([owner.has(Card), openScreens()]).toEqual([false, []]);
});

test('a screen that fails to load attaches nothing and keeps nobody waiting', async () => {
  breakScreens(UIID.Pop1);
  const owner = ecs.getEntity(Owner);
  const opening = ModuleUtil.addViewUiAsync(owner, Card, UIID.Pop1);
  await run();
  takeFaults();
  // A null node skips `attachView`, so the promise resolves to null instead of rejecting.
  expect([await opening, owner.has(Card)]).toEqual([null, false]);
});
