/*
 * Shows one room's terms and host, and wires the taps to join, befriend the host, copy the code
 * and share. The room is taken from the proxy once, at construction, and both the drawing and the
 * taps use that copy of the reference. Without a room the pop-up removes itself and wires nothing.
 */
import { say } from '@/framework/language/say';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import type { TournamentDetailUser, TournamentRoomInfo } from '@/net/api/tournament';
import { copyText } from '@/platform/withoutHost';
import { requestFriend } from '@/social/friends/requestFriend';
import { avatarOf } from '@/ui/avatar/avatarOf';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { playerOf } from '../completedRoom';
import { showCurrency } from '../look/showing';
import { inviteBuddies, shareInPublicChat, shareOutside } from '../share/shareWays';
import { join } from './join';
import { RelatedRaceRoomDetaile } from './RaceRoomDetaile.layout';

/**
 * The cut name counts its dots: of twenty letters, eleven and `...` remain.
 */
const HOST_NAME_WIDTH = 14;

function startTimeOf({ recruitEndTime }: TournamentRoomInfo): string {
  // A missing, zero or unreadable time gives NaN or 0, neither above 0, so the line stays blank.
  const isKnown = new Date(Number(recruitEndTime)).getTime() > 0;
  return isKnown ? Utils.TimeUtils.formatTimestampToMMDDHHMM(Number(recruitEndTime)) : '';
}

/** One room before it is joined: its terms and its host, and the ways to join and to share it, whatever is picked later. */
export class RaceRoomDetaile extends RelatedRaceRoomDetaile {
  /**
   * Whoever opens this screen must set the proxy's room first; a later change there does not reach
   * it.
   */
  private readonly room = Apps.raceRoomListProxy.CurRoomDataDetaile;

  override initUI(): void {
    const { room } = this;
    if (!room) {
      veltro.gui.removeByNode(this.node);
      return;
    }
    this.roomNameTxt.string = room.tournamentRoomName;
    this.startTimeTxt.string = startTimeOf(room);
    showCurrency(room.entryAmountType, this.entryGold, this.entryDia);
    this.entryTxt.string = Utils.Tool.indent(room.entryAmount);
    this.playersTxt.string = `${room.playerNum}/${room.playerLimit}`;
    this.players2Txt.string = say('race_players', room.playerLimit);
    this.codeTxt.string = String(room.tournamentRoomId);
    this.showHost(room.creatorInfo);
  }

  override initEvent(on: boolean): void {
    const { room } = this;
    if (!room) return;
    const code = String(room.tournamentRoomId);
    // An id that is not a number becomes 0 instead of NaN.
    const [raceCfgId, racePlayNo] = [Number(room.tournamentId) || 0, String(room.tournamentPlayNo)];
    const shared = { raceId: code, raceCfgId, racePlayNo };
    this.wireTaps(on, {
      // Enters by the ids of the server's answer, whereas the tip after a search uses those of the
      // room's record.
      joinBtn: () => join(this, room, 'reply'),
      addFriendBtn: () => requestFriend(String(room.creatorInfo.userId)),
      copyBtn: () => copyText(code),
      shareBtn: this.toggleSharePanel,
      sharePublicBtn: () => this.share(() => shareInPublicChat(shared)),
      shareBuddyBtn: () => this.share(() => inviteBuddies(shared)),
      shareFriendBtn: () => this.share(() => shareOutside('translate_518', code)),
    });
  }

  private showHost(host: TournamentDetailUser): void {
    this.hostTxt.string = Utils.Tool.exceed(host.nickname ?? '', HOST_NAME_WIDTH);
    // Hidden when the host has no id or is the player; ids are compared as text, since they may be
    // numbers.
    this.addFriendBtn.node.active = !['', ModelLocator.userId].includes(String(host.userId));
    showAvatar(this.hostAvatarNode, avatarOf(playerOf(host)));
  }

  private toggleSharePanel(): void {
    this.sharePanel.active = !this.sharePanel.active;
  }

  /**
   * The share buttons lie in the panel, so it is open when they are tapped and the toggle closes
   * it before the sharing starts.
   */
  private share(way: () => unknown): void {
    this.toggleSharePanel();
    way();
  }
}
