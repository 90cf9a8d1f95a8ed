/*
 * Brings the collection's views into fixed states for the gallery. The pages and the item dialogs
 * sign in as the fixture's `collector`, whose belongings decide which state an item is in. The
 * scenes build on each other: gift, purchase and unlocking first run `dialog` and then tap on from
 * there.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { Skeleton } from '@/engine';
import { Apps } from '@/model/Apps';
import { CollectType, HallPageType } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';
import {
  collector,
  GOLDEN,
  LAVA,
  LAVA_PIECE,
  LION,
  PHOENIX,
  ROYAL,
  RUBY,
  WOOD,
  WOOD_PIECE,
} from './collection.fixture';
import { entriesOf } from './entries';
import { PreviewAni } from './preview/PreviewAni';
import { PreviewAvatar } from './preview/PreviewAvatar';

/**
 * Names that strain a label: a very wide one, one written from right to left, and one that
 * contains markup.
 */
const NICKNAMES = ['Amira', 'WWWWWWWWWWWWWWWWWWWW', 'عمر الخطيب', 'Priya', '<b>Diego</b>', 'Sari'];

const page = (menuButton: string) => async (stage: Stage) => {
  const userId = await stage.signIn(collector());
  await stage.server.grant(userId, { rewardType: CollectType.Frame, subId: 102004, reward: 1 });
  await stage.open(UIID.Hall, { pageEnum: HallPageType.Collect });
  // The first page's cells must be there before the menu is tapped.
  await stage.find('CollectPropItem');
  await stage.tap(menuButton);
  await stage.wait(0.7);
};

/**
 * `index` is found in the very list that is handed over, since the dialog picks its row by place
 * and not by id. The callbacks do nothing, as there is no page behind the dialog.
 */
const dialog =
  (propId: number, type = CollectType.Dice) =>
  async (stage: Stage) => {
    await stage.signIn(collector());
    const list = entriesOf(type, await Apps.collectsProxy.honorList(type), RUBY);
    const index = list.findIndex(({ config }) => config.propId === propId);
    await stage.open(UIID.CollectPropDialog, { type, list, index, okFunc() {}, unlockFunc() {} });
    await stage.wait(0.4);
  };

export default {
  dice: page('menuDice'),
  tokens: page('menuTokens'),
  boards: page('menuBoards'),
  frames: page('menuFrames'),
  avatars: page('menuAvatars'),
  itemInUse: dialog(RUBY),
  itemWithSurplus: dialog(LAVA),
  itemAnimated: dialog(PHOENIX),
  itemShort: dialog(GOLDEN),
  itemByAdvertisement: dialog(LION, CollectType.Token),
  itemReady: dialog(WOOD),
  async itemUnlocking(stage) {
    await dialog(WOOD)(stage);
    const effect = (await stage.find('unlockMc')).getOrAddComponent(Skeleton);
    // It would be over before a busy machine looks.
    effect.timeScale = 0;
    await stage.tap('mainBtn');
    await stage.until(() => effect.animation === 'Unlock');
    // The animation moves by the elapsed time multiplied by `timeScale`, so it has to be 1 for the
    // step of 0.5 seconds; the 0 after it freezes that picture.
    effect.timeScale = 1;
    effect.update(0.5);
    effect.timeScale = 0;
  },
  async itemBuying(stage) {
    await dialog(GOLDEN)(stage);
    await stage.tap('buyBtn');
  },
  async newItem(stage) {
    await stage.open(UIID.CollectNewProp, [{ rewardType: CollectType.Frame, subId: ROYAL, reward: 1 }]);
    await stage.wait(0.5);
  },
  async sendGift(stage) {
    await dialog(LAVA)(stage);
    const friends = NICKNAMES.map((nickname, index) => {
      const looks = { avatar: '', presetAvatar: 106001 + index, frameId: 102000 + index };
      // Over the six names the statuses run 1, 2, 3, 1, 2, 3, so each is seen twice.
      return { userId: index + 1, nickname, onlineStatus: (index % 3) + 1, ...looks };
    });
    // The answer has to be in place before the tap that asks for the friends.
    stage.reply('/friend/list', { friends, friendsLimit: 30 });
    await stage.tap('giftBtn');
    await stage.find('SendGiftItem');
    await stage.wait(0.4);
  },
  async records(stage) {
    await stage.signIn();
    // Nine of the twelve names, with ids falling from 9 to 1 and the four items taken in turn.
    const rows = [...NICKNAMES, ...NICKNAMES].slice(0, 9).map((friendNickname, index) => {
      const propId = [LAVA_PIECE, WOOD_PIECE, 107009, 109009][index % 4] ?? 0;
      return { id: 9 - index, createTime: 0, friendNickname, propId };
    });
    stage.reply('/user/backpack/propRecord', rows);
    await stage.open(UIID.SendGiftRecord);
    await stage.find('SendGiftRecordItem');
  },
  async noRecords(stage) {
    await stage.signIn();
    await stage.open(UIID.SendGiftRecord);
    await stage.find('noRecords');
  },
  async previewAni(stage) {
    await stage.node.addReflex(PreviewAni);
  },
  async previewAvatar(stage) {
    await stage.node.addReflex(PreviewAvatar);
    await stage.tap('loadBtn');
  },
} satisfies Stories;
