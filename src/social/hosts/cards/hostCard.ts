/** Fills a card. A host and a placeholder each set all that the other does, since a card shows one row after another. */
import type { NamesOf } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { Utils } from '@/framework/utils/Utils';
import type { CrushAnchor } from '@/net/api/chat';
import { DotsTextAni } from '@/ui/buttons/DotsTextAni';
import type { Fields } from '@/ui/view/bindingOf';
import { showPrices } from '../buttons/prices';
import { showFlag, showPortrait } from '../look/hostLook';
import type { cardParts } from './hostCard.layout';

/**
 * The names come from `cardParts` without a portrait. `imgSpr` is added by hand, because each
 * screen passes in its own portrait and must name the sprite so.
 */
type Card = Fields<NamesOf<ReturnType<typeof cardParts<[]>>> | 'imgSpr'>;

/**
 * The two flags are apart because a host may be greeted without being open to an invitation: then
 * only the play button is masked and disabled.
 */
function showFrame(card: Card, { isHost, mayInvite }: { isHost: boolean; mayInvite: boolean }): void {
  const { countryNode, genderNode, crushVoiceBtn, crushPlayBtn } = card;
  showPrices(card);
  countryNode.active = isHost;
  genderNode.active = isHost;
  card.voiceMask.active = !isHost;
  crushVoiceBtn.interactable = isHost;
  card.playMask.active = !mayInvite;
  crushPlayBtn.interactable = mayInvite;
}

/** A seat that no host has taken yet. Its picture is the caller's to choose. */
export function showPlaceholder(card: Card): void {
  showFrame(card, { isHost: false, mayInvite: false });
  const waiting = LanguageData.getLangByID('hosts_waiting');
  card.likeNumTxt.string = '0';
  card.nicknameTxt.string = `${waiting}.`;
  // The label already holds the word with one dot, so it reads well before the animation's first
  // step.
  card.nicknameTxt.getComponent(DotsTextAni)?.startDotAnimation(waiting);
}

export function showHost(card: Card, host: CrushAnchor, options: { mayInvite: boolean; nameWidth: number }): void {
  const { nickname, gender = 0, level = 0, likeNum = 0 } = host;
  showFrame(card, { isHost: true, mayInvite: options.mayInvite });
  // Stopped before the name is written, or the next step of the dots would overwrite it.
  card.nicknameTxt.getComponent(DotsTextAni)?.stopDotAnimation();
  // Line breaks and runs of spaces become one space. At a width of 14, '<b>Maximiliana the Great'
  // is cut to '<b>Maximili...'.
  card.nicknameTxt.string = Utils.Tool.exceed(nickname.replace(/\s+/g, ' '), options.nameWidth);
  // Each icon is set, not just the chosen one, so the icon of the card's former host goes out.
  for (const [index, icon] of [card.genderIconNormal, card.genderIconMan, card.genderIconWoman].entries())
    icon.active = index === gender;
  card.levelTxt.string = `LV:${level}`;
  card.likeNumTxt.string = String(likeNum);
  // Neither picture is awaited: the texts show at once and the pictures follow.
  void showPortrait(card.imgSpr, host);
  void showFlag(card.countrySpr, host.countryCode);
}
