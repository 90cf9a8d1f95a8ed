import type { Node } from '@/engine';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { BaseReflection } from '@/ui/view/BaseReflection';
import { nodeAt } from '../../board/nodeAt';
import { reportNewcomer } from '../entrance';
import { OWN_SEAT } from '../seating';
import type { RelatedPlayerView } from './PlayerView.layout';
import type { Seat } from './Seat';

/** They would take the taps that are meant for the notice. */
const IN_ITS_WAY = [UIID.Chat, UIID.Emoji, UIID.GiftPopUp, UIID.RoundEvent];

/** Shows that the server is playing for the player. That it plays for somebody else is not shown. */
export class Trusteeship {
  isTrust = false;

  constructor(private readonly view: RelatedPlayerView) {}

  setPlayerTrustedStatus(seat: Seat, userId: string | undefined, trusted = false): void {
    const isOwn = userId === ModelLocator.userId && seat.clientSeat === OWN_SEAT;
    seat.part('sp-trust').active = isOwn && trusted;
    if (!isOwn) return;
    const begins = trusted && !this.isTrust;
    this.isTrust = trusted;
    if (!ModelLocator.isPlayer) return;
    // As the back key does, so that an unsent message is kept.
    if (begins) for (const id of IN_ITS_WAY) veltro.gui.get(id)?.getComponent(BaseReflection)?.normalDo(id);
    this.view.trustTip.active = trusted;
    this.showWayOut();
    if (trusted) reportNewcomer(FirebaseEventNames.newPlayer_auto);
    else this.description.active = true;
  }

  /** Its button makes way for a panel over the match, and comes back as that closes. */
  update(): void {
    if (this.isTrust) this.showWayOut();
  }

  private showWayOut(): void {
    const { chatOn, chatEmojiOn, GiftDialogOn } = ModelLocator;
    this.view.markBtn.node.active = !(chatOn || chatEmojiOn || GiftDialogOn);
  }

  private get description(): Node {
    return nodeAt(this.view.trustTip, 'Old/background');
  }

  /** The notice waits beneath an open menu, also if AUTO begins only then. */
  makeWay(isMenuOpen: boolean): void {
    nodeAt(this.view.trustTip, 'Old').active = !isMenuOpen;
  }

  hideDescription(): void {
    this.description.active = false;
  }

  end(): void {
    this.isTrust = false;
    this.view.trustTip.active = false;
  }
}
