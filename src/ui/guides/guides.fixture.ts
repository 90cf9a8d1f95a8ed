/*
 * Supplies a small ranked chest screen on which the chest guide can be run without the real one.
 * Its layout has the nodes that the guide's paths name, and it opens under the real screen's id.
 * Await `openSampleChest` before starting the guide, because the steps look for their targets when
 * shown.
 */
import { registerPrefabs } from '@/engine';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { button, COLORS, dialogPanel, FULL_SCREEN, group, label, picture, prefab, row } from '../kit';
import { UIConfigData } from '../UIConfigData';
import { bindingOf } from '../view/bindingOf';
import { GuideGroupRMChest } from './featureGuides';
import { GuideController } from './GuideController';

const prop = (name: string, size = 96) =>
  picture('Prop', { src: `ui/gui/common/texture/props/icon-prop-${name}`, size });

const layout = prefab(
  'RankMatchChest',
  FULL_SCREEN,
  dialogPanel(
    'Panel',
    { y: 130, h: 700, close: 'closeBtn' },
    group('Chest', { y: 170 }, prop('chest-2003', 220)),
    label('GuideUnlockTimeNode', { string: '03:00:00', y: 20, w: 240, h: 60, size: 40, color: COLORS.ink }),
    row('layoutRewardNode', { y: -90, h: 110 }, prop('exp'), prop('101005'), prop('vip')),
    group(
      'chestBtns',
      { y: -240 },
      button('unlockBtn', { glyph: 'lock', x: -140 }),
      button('forceBtn', { tone: 'blue', string: '20', x: 140 }),
    ),
  ),
);

/** Has the nodes that the chest guide points at, and notes which buttons were pressed. */
export class SampleChest extends bindingOf(layout) {
  /**
   * A press made through the guide's proxy is noted too, since the overlay emits a click on the
   * real button.
   */
  readonly pressed: string[] = [];

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      closeBtn: () => veltro.gui.remove(UIID.RankMatchChest),
      forceBtn: () => this.pressed.push('force'),
      unlockBtn: () => this.pressed.push('unlock'),
    });
  }
}

export async function openSampleChest(): Promise<void> {
  const address = 'ui/samples/RankMatchChest';
  registerPrefabs({ [address]: async () => SampleChest });
  // Only the prefab is replaced. The other settings stay those of the real screen.
  veltro.gui.setConfig(UIID.RankMatchChest, { ...UIConfigData[UIID.RankMatchChest], prefab: address });
  // Resolves once the screen has been added.
  await new Promise((onAdded) => veltro.gui.request(UIID.RankMatchChest, {}, { onAdded }));
}

/**
 * Does nothing visible if the guide is already marked as seen. The overlay loads asynchronously,
 * so it is not there yet when this returns.
 */
export const startChestGuide = () => GuideController.Ins.checkGuideRMChest(GuideGroupRMChest.ClickUnlock, true);
export const goOnWithChestGuide = () => GuideController.Ins.checkGuideRMChest(GuideGroupRMChest.GuideTaskInfo);
