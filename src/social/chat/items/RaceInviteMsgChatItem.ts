/*
 * Draws a tournament invitation with its head count, its first prize and either a join button or
 * an expiry mark. The prize comes late: InitInfo() notes the kind of tournament in prizeOf and
 * starts showPrize(), which reads that field only after its fetch. A body that was given another
 * message in the meantime therefore shows the prize of the newer one.
 */
import type { Button, Label, Node } from '@/engine';
import { Apps } from '@/model/Apps';
import { parseJson } from '@/model/wire/json';
import { succeeds } from '@/net/http/ask';
import { isExpired } from '../invitations';
import { showTournament } from '../playNow';
import { SizedChatItem } from './SubChatItemBase';

/** The card of a tournament that is recruiting. */
export class RaceInviteMsgChatItem extends SizedChatItem {
  declare playerTxt: Label;
  declare numTxt: Label;
  declare joinBtn: Button;
  declare invalid: Node;

  /** The kind of tournament whose prize is shown. */
  private prizeOf?: string;

  override onLoad(): void {
    this.onTap(this.joinBtn, this.onClickJoinBtn);
  }

  override InitInfo(): void {
    const { playerNum = 0, playerLimit = 0, tournamentId } = this.message.Data ?? {};
    this.playerTxt.string = `${playerNum}/${playerLimit}`;
    this.invalid.active = isExpired(this.message);
    this.joinBtn.node.active = !this.invalid.active;
    // The old prize goes only when the kind changes, so redrawing the same invitation does not
    // make the number flicker.
    if (tournamentId !== this.prizeOf) this.numTxt.string = '';
    this.prizeOf = tournamentId;
    void this.showPrize();
  }

  async onClickJoinBtn(): Promise<void> {
    const code = this.message.Data?.tourRoomId;
    if (code) await succeeds(showTournament(code, () => !this.isValid));
  }

  private async showPrize(): Promise<void> {
    const kinds = await Apps.raceRoomListProxy.fetchTournamentConfig().catch(() => undefined);
    // A failed fetch gives no kinds and leaves the label as it is.
    if (!kinds || !this.isValid) return;
    // Both ids are compared as strings, because the table may hold 1 where the message holds '1'.
    const kind = kinds.find(({ id }) => String(id) === String(this.prizeOf));
    const prizes = kind ? parseJson(kind.reward) : [];
    // A reward of '[9000,100]' shows 9000. An unknown kind or an empty list clears the label, and
    // a reward that does not yield a list leaves it alone.
    if (Array.isArray(prizes)) this.numTxt.string = String(prizes[0] ?? '');
  }
}

export class RaceInviteMsgChatItem2 extends RaceInviteMsgChatItem {}
