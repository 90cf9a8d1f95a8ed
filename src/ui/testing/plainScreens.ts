import { BlockInput, registerPrefabs, use } from '@/engine';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { button, FULL_SCREEN, group, prefab } from '../kit';
import { UIConfigData } from '../UIConfigData';
import { bindingOf } from '../view/bindingOf';

const layout = prefab(
  'Plain',
  FULL_SCREEN,
  group('panel', { w: 400, h: 400, with: [use(BlockInput)] }),
  button('cornerBtn', { x: 200, y: -500 }),
);

/** A screen that only notes what happens to it. */
export class PlainScreen extends bindingOf(layout) {
  readonly heard: string[] = [];

  override initEvent(on: boolean): void {
    this.wireTaps(on, { cornerBtn: () => this.heard.push('tap') });
  }

  override handleBackEvent(): void {
    this.heard.push('back');
  }
}

/** After `startUi`: puts a `PlainScreen` in the place of other features' screens, keeping their layers and flags. */
export function usePlainScreens(...ids: UIID[]): void {
  for (const id of ids) {
    const address = `ui/plain/${UIID[id]}`;
    registerPrefabs({ [address]: async () => PlainScreen });
    veltro.gui.setConfig(id, { ...UIConfigData[id], bundle: 'res', prefab: address });
  }
}

/** After `startUi`: makes these screens fail to load. */
export function breakScreens(...ids: UIID[]): void {
  for (const id of ids) veltro.gui.setConfig(id, { ...UIConfigData[id], prefab: `ui/missing/${UIID[id]}` });
}

export const plainScreen = (id: UIID): PlainScreen | undefined =>
  veltro.gui.get(id)?.getComponent(PlainScreen) ?? undefined;
