import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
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

const HOST_NAME_WIDTH = 14;

const shownRoom = () => Apps.raceRoomListProxy.CurRoomDataDetaile;
const codeOf = ({ tournamentRoomId }: TournamentRoomInfo) => String(tournamentRoomId);

function withRoom(action: (room: TournamentRoomInfo) => unknown): unknown {
  const room = shownRoom();
  return room && action(room);
}

function startTimeOf({ recruitEndTime }: TournamentRoomInfo): string {
  const isKnown = new Date(Number(recruitEndTime)).getTime() > 0;
  return isKnown ? Utils.TimeUtils.formatTimestampToMMDDHHMM(Number(recruitEndTime)) : '';
}

/** One room before it is joined: its terms and its host, and the ways to join and to share it. */
export class RaceRoomDetaile extends RelatedRaceRoomDetaile {
  override initUI(): void {
    const room = shownRoom();
    if (!room) {
      veltro.gui.remove(UIID.RaceRoomDetaile);
      return;
    }
    this.roomNameTxt.string = room.tournamentRoomName;
    this.startTimeTxt.string = startTimeOf(room);
    showCurrency(room.entryAmountType, this.entryGold, this.entryDia);
    this.entryTxt.string = Utils.Tool.indent(room.entryAmount);
    this.playersTxt.string = `${room.playerNum}/${room.playerLimit}`;
    this.players2Txt.string = `${room.playerLimit} players`;
    this.codeTxt.string = codeOf(room);
    this.showHost(room.creatorInfo);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      joinBtn: () => join({ popUp: UIID.RaceRoomDetaile, room: shownRoom(), idsFrom: 'reply' }),
      addFriendBtn: () => withRoom(({ creatorInfo }) => requestFriend(String(creatorInfo.userId))),
      copyBtn: () => withRoom((room) => copyText(codeOf(room))),
      shareBtn: () => withRoom((room) => this.toggleSharePanel(room)),
      sharePublicBtn: () => this.share(shareInPublicChat),
      shareBuddyBtn: () => this.share(inviteBuddies),
      shareFriendBtn: () => this.share(() => withRoom((room) => shareOutside('translate_518', codeOf(room)))),
    });
  }

  private showHost(host: TournamentDetailUser): void {
    this.hostTxt.string = Utils.Tool.exceed(host.nickname ?? '', HOST_NAME_WIDTH);
    this.addFriendBtn.node.active = !['', ModelLocator.userId].includes(String(host.userId));
    showAvatar(this.hostAvatarNode, avatarOf(playerOf(host)));
  }

  private toggleSharePanel(room: TournamentRoomInfo): void {
    this.sharePanel.active = !this.sharePanel.active;
    if (!this.sharePanel.active) return;
    // The chat's card and the invitation dialog take the room from there.
    const shared = Apps.raceMainProxy;
    shared.raceId = codeOf(room);
    shared.raceCfgId = Number(room.tournamentId) || 0;
    shared.racePlayNo = String(room.tournamentPlayNo);
  }

  private share(way: () => unknown): void {
    this.sharePanel.active = false;
    way();
  }
}
