import { BlockInput, type PrefabTable, registerPrefabs, use } from '@/engine';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { button, fullScreen, group } from '../kit';
import { UIConfigData } from '../UIConfigData';
import { bindingOf } from '../view/bindingOf';

const layout = fullScreen(
  'Plain',
  group('panel', { w: 400, h: 400, with: [use(BlockInput)] }),
  button('cornerBtn', { x: 200, y: -500 }),
);

/** A screen that only notes what happens to it. */
export class PlainScreen extends bindingOf(layout) {
  readonly heard: string[] = [];

  override initEvent(on: boolean): void {
    this.wireTaps(on, { cornerBtn: () => this.heard.push('tap') });
  }

  override handleBackEvent(id: UIID): void {
    if (UIConfigData[id]?.place) this.heard.push('back');
    else this.normalDo(id);
  }
}

function replaceScreens(ids: UIID[], folder: string, code: PrefabTable[string]): void {
  for (const id of ids) {
    const address = `${folder}/${UIID[id]}`;
    registerPrefabs({ [address]: code });
    veltro.gui.setConfig(id, { ...UIConfigData[id], bundle: 'res', prefab: address });
  }
}

/**
 * After `startUi`: puts a `PlainScreen` in the place of each screen, keeping its layer and flags. For a test that needs
 * neighbours which ask for nothing, open nothing and close nothing by themselves.
 */
export function usePlainScreens(...ids: UIID[]): void {
  replaceScreens(ids, 'ui/plain', async () => PlainScreen);
}

/** After `startUi`: makes the download of these screens fail. */
export function breakScreens(...ids: UIID[]): void {
  replaceScreens(ids, 'ui/broken', () => Promise.reject(new Error('The download failed')));
}

export const plainScreen = (id: UIID): PlainScreen | undefined =>
  veltro.gui.get(id)?.getComponent(PlainScreen) ?? undefined;
