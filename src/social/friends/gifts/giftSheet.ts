/** What the picker and the seat's dialog do alike with their bubble and its cells. */
import { type Node, Toggle } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import type { GiftConfigItem } from '@/net/api/friends';
import { ask } from '@/net/http/ask';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import type { BaseReflection } from '@/ui/view/BaseReflection';
import type { Fields } from '@/ui/view/bindingOf';

const AUTO_CLOSE_KEY = 'Ludo_GiftAutoClose';

export const closesAfterGift = (): boolean => Number(veltro.storage.get(AUTO_CLOSE_KEY, '1')) !== 0;

/** For `initEvent`: the toggle shows the stored setting, and stores every change. */
export function wireAutoClose(view: BaseReflection & { changeTog: Node }, on: boolean): void {
  view.changeTog.getComponent(Toggle)?.setCheckedQuietly(closesAfterGift());
  view.wire(on, view.changeTog, 'toggle', ({ isChecked }) => veltro.storage.set(AUTO_CLOSE_KEY, isChecked ? 1 : 0));
}

/** Fills a bubble that has no gifts yet. */
export async function fillWithGifts(view: BaseReflection & { content: Node }, add: (gift: GiftConfigItem) => void) {
  const catalogue = await Apps.httpProxy.giftList(false, ask).catch(() => undefined);
  if (view.isValid && view.content.children.length === 0) catalogue?.forEach(add);
}

type Cell = Fields<'iconSpr' | 'titleTxt' | 'coinSpr' | 'valueTxt'>;

export function showGift(cell: Cell, { id, giftName, giftWorth, worthType }: GiftConfigItem): void {
  const priced = giftWorth > 0;
  cell.titleTxt.string = giftName;
  cell.valueTxt.string = priced ? String(giftWorth) : LanguageData.getLangByID('translate_359');
  cell.coinSpr.node.active = priced;
  void showWhenLoaded(cell.iconSpr, ResCtrl.Ins.getGiftIconAsync(id));
  if (priced) void showWhenLoaded(cell.coinSpr, ResCtrl.Ins.getAssetsFlagSpriteAsync(worthType));
}

/** Where the arrow stands on each side of the bubble. */
export const ARROW = { side: 265, top: 188, bottom: -182 };

/** The arrow is drawn pointing left; a quarter turn makes that down, and mirroring the opposite. */
export function placeArrow(arrow: Node, x: number, y: number): void {
  const onTopOrBottom = y !== 0;
  arrow.angle = onTopOrBottom ? 90 : 0;
  arrow.scale_x = (onTopOrBottom ? y : x) > 0 ? -1 : 1;
  arrow.setPosition(x, y);
}
