/*
 * Dresses a card for its event: the name's text key and both its colours are set at once from the
 * eventId, while the picture is loaded without being awaited and so appears later.
 */
import type { Label, Sprite } from '@/engine';
import { LanguageLabel } from '@/framework/language/LanguageLabel';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { RoundEventMacro } from './RoundEventMacro';

/** Gives a card its event's picture and name. */
export function showEvent({ nameTxt, cardSpr }: { nameTxt: Label; cardSpr: Sprite }, eventId: number): void {
  nameTxt.node.getOrAddComponent(LanguageLabel).dataID = `round_event_name_${eventId}`;
  nameTxt.color = RoundEventMacro.GetCardNormalColor(eventId);
  nameTxt.outlineColor = RoundEventMacro.GetCardOutlineColor(eventId);
  void showWhenLoaded(cardSpr, ResCtrl.Ins.getRoundEventCard.load(eventId));
}
