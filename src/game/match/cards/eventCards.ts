/*
 * Fills the event cards with content and runs their behaviour: the marker on a board cell, the
 * small card, the card that turns over, the list of a table's events and the details of one event.
 * The views that show a face pass their eventId to showEvent, which sets the name, its colours and
 * the picture. The list finds its events through the table's pid and adds a card for each, and a
 * tap on a card's button opens the details with that card's own params.
 */
import { clock, type Label, Skeleton, type Sprite, tween } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { LanguageLabel } from '@/framework/language/LanguageLabel';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import type { Card } from '@/model/wire/ludo';
import { prefab, skeleton } from '@/ui/kit';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { bindingOf } from '@/ui/view/bindingOf';
import { CardSpine } from './cardArt';
import {
  type EventParams,
  RelatedRoundEventBubbleCard,
  RelatedRoundEventCard,
  RelatedRoundEventCardDetailsDialog,
  RelatedRoundEventCardDialog,
  RelatedRoundEventDialog,
} from './cards.layout';
import { isSameCell } from './LudoRoundEventMgr';
import { RoundEventMacro } from './RoundEventMacro';

const TURN_SPEED = 1.5;
/**
 * A backstop for the turning card: it closes after this time even if the animation never reports
 * its end.
 */
const LONGEST_SECONDS = 2;
const DEAL = { gap: 0.08, seconds: 0.2 };

const layout = prefab(
  'RoundEventCardLit',
  { w: 44, h: 44 },
  skeleton('ske1', { src: CardSpine.violetMarker, active: false }),
  skeleton('ske2', { src: CardSpine.pinkMarker, active: false }),
);

export class RelatedRoundEventCardLit extends bindingOf(layout)<Card> {}

/** A card that lies face down on a board cell. */
export class RoundEventCardLitReflex extends RelatedRoundEventCardLit {
  get data(): Card {
    return this.params;
  }

  override initUI(): void {
    // Both markers start inactive in the layout, so exactly one of the two colours shows, picked
    // at random with about even odds.
    const shown = clock.random() > 0.5 ? this.ske1 : this.ske2;
    shown.active = true;
    void shown.getComponent(Skeleton)?.play('animation', true);
  }

  equals(card: Card): boolean {
    // The cell alone is not enough, since two cards can lie on the same one; the event tells them
    // apart.
    return card.eventId === this.data.eventId && isSameCell(card, this.data);
  }
}

/** Gives a card its event's picture and name. */
function showEvent({ nameTxt, cardSpr }: { nameTxt: Label; cardSpr: Sprite }, eventId: number): void {
  nameTxt.node.getOrAddComponent(LanguageLabel).dataID = `round_event_name_${eventId}`;
  nameTxt.color = RoundEventMacro.GetCardNormalColor(eventId);
  nameTxt.outlineColor = RoundEventMacro.GetCardOutlineColor(eventId);
  // Not awaited: the name and its colours are set at once, and the picture follows when it has
  // loaded.
  void showWhenLoaded(cardSpr, ResCtrl.Ins.getRoundEventCard.load(eventId));
}

/** A small card that only names its event. */
export class RoundEventBubbleCardReflex extends RelatedRoundEventBubbleCard {
  override initUI({ eventId }: EventParams): void {
    showEvent(this, eventId);
  }
}

/** The card that a piece has landed on turns over, and goes by itself. */
export class RoundEventCardDialogReflex extends RelatedRoundEventCardDialog {
  override initUI({ eventId = 0, eventVariableValue }: Card): void {
    showEvent(this, eventId);
    const description = LanguageData.getLangByID(`round_event_desc_${eventId}`);
    // A value of 0 counts as no value, so the text keeps its placeholder, as in "Move forward by
    // {0}"; a value of 4 gives "Move forward by 4".
    this.descTxt.string = eventVariableValue ? Utils.Tool.stringFormat(description, eventVariableValue) : description;

    const brand = this.brand.getOrAddComponent(Skeleton);
    brand.timeScale = TURN_SPEED;
    // Set before play, so that the end of the animation cannot be missed.
    brand.onComplete = () => this.closeScreen();
    void brand.play('animation');
    this.scheduleOnce(() => this.closeScreen(), LONGEST_SECONDS);
  }
}

/** One card in the list of a table's events. */
export class RoundEventCardReflex extends RelatedRoundEventCard {
  override initUI({ eventId }: EventParams): void {
    showEvent(this, eventId);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { detailBtn: () => veltro.gui.open(UIID.RoundEventCardDetails, this.params) });
  }
}

/** The events that can turn up at a table. */
export class RoundEventDialogReflex extends RelatedRoundEventDialog {
  override initUI(): void {
    const { event = [] } = entranceOf(this.params.pid);
    // The cards are added synchronously because uiAniOpen walks over the children of content. A
    // table without events leaves the row empty.
    for (const eventId of event) this.content.addReflexSync(RoundEventCardReflex, { eventId });
  }

  /** The cards turn face up one after another. */
  override uiAniOpen(): void {
    for (const [index, card] of this.content.children.entries()) {
      // A card waits edge-on, and so unseen, until its delay is over. Of three cards the last
      // starts at 2 × 0.08 = 0.16 s and is open at 0.36 s.
      card.scale_x = 0;
      tween(card)
        .delay(index * DEAL.gap)
        .to(DEAL.seconds, { scale_x: 1 }, { easing: 'backOut' })
        .start();
    }
  }

  override destroying(): void {
    // Sent from the teardown rather than from a button, so it does not depend on how the list was
    // closed.
    Apps.facade.sendNotification(Notices.RoundEvent.APP_ROUND_EVENT_SHOW);
  }

  onClose(): void {
    this.closeScreen();
  }
}

/** What an event does, with the range of its value. */
export class RoundEventCardDetailsDialog extends RelatedRoundEventCardDetailsDialog {
  override initUI({ eventId }: EventParams): void {
    showEvent(this, eventId);
    // These texts have a key of their own and are shown unformatted, with the range already in the
    // words, as in "Move forward 1~6 steps".
    this.descTxt.node.getOrAddComponent(LanguageLabel).dataID = `round_event_fix_desc_${eventId}`;
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { shade: this.uiAniClose });
  }
}
