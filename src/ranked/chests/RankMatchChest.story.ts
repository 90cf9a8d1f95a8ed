/*
 * Sets up the chest screen in the states worth looking at. The stories build on one another:
 * speedUp starts from unlocking, and ready starts from speedUp, so a change to an early step shows
 * in the later ones.
 */
import { chest } from '@standins/server/core/rewards';
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { veltro } from '@/framework/veltro';
import { HallPageType } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';
import { showChest } from '../look/emblem';
import { RMChestItemOld } from './chestItems';
import { RankMatchChestReflex } from './RankMatchChestReflex';

/**
 * Signing in comes first because the grant needs the user's id. A repeated grade gives several
 * chests of it: [4, 4, 5] fills two slots, one with a count of 2.
 */
async function ownChests(stage: Stage, grades: number[], { guided = true } = {}): Promise<void> {
  const userId = await stage.signIn({ coin: 48_200 });
  await stage.server.grant(userId, ...grades.map(chest));
  veltro.storage.set('GuideRMChest', guided ? '1' : '0');
}

async function unlocking(stage: Stage): Promise<void> {
  await ownChests(stage, [4, 4, 5]);
  await stage.open(UIID.RankMatchChest);
  await stage.find('unlockBtn');
  await stage.wait(1);
  await stage.tap('unlockBtn');
  await stage.find('unlockTimeTxt');
}

async function speedUp(stage: Stage): Promise<void> {
  await unlocking(stage);
  await stage.tap('forceBtn');
}

export default {
  async empty(stage) {
    await ownChests(stage, []);
    await stage.open(UIID.RankMatchChest);
    await stage.find('noChestTxt');
  },
  async guide(stage) {
    await ownChests(stage, [1, 1, 3], { guided: false });
    await stage.open(UIID.RankMatchChest);
    await stage.find('simulation1Btn');
  },
  unlocking,
  speedUp,
  async ready(stage) {
    await speedUp(stage);
    await stage.tap('forceNowBtn');
    await stage.find('openBtn');
  },
  // Hosts the view inside the hall's ranked page instead of opening it as a screen.
  async embedded(stage) {
    await ownChests(stage, [6]);
    veltro.storage.set('FirstOpenRank', '1');
    await stage.open(UIID.Hall, { pageEnum: HallPageType.Rank });
    await (await stage.find('chestHost')).addReflex(RankMatchChestReflex);
    await stage.find('unlockBtn');
    await stage.wait(1.5);
  },
  listRows(stage) {
    for (const [index, select] of [true, false].entries()) {
      const row = stage.show(RMChestItemOld).getOrAddComponent(RMChestItemOld);
      // Puts the rows at -80 and 80. Slots are 140 wide, so 20 units stay free between them.
      row.node.x = 160 * index - 80;
      row.updateInfo({ select });
      void showChest(row.ChestSpine, index + 1);
    }
  },
} satisfies Stories;
