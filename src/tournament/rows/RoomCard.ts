import { type Component, clock } from '@/engine';
import { captioned } from '@/framework/language/say';
import { Utils } from '@/framework/utils/Utils';
import type { TournamentRoomInfo } from '@/net/api/tournament';
import { partOf } from '@/ui/nodes/partOf';
import { Countdown } from '@/ui/view/Countdown';
import { showCurrency, writeOn } from '../look/showing';

/** What every kind of row shows of a room, with the countdown to its start on the device's clock. */
export class RoomCard {
  data: TournamentRoomInfo | undefined;
  private readonly countdown: Countdown;

  constructor(private readonly row: Component) {
    this.countdown = new Countdown(row, { tick: () => this.showTime(this.countdown.remaining), runs: 'always' });
  }

  show(room: TournamentRoomInfo): void {
    const root = this.row.node;
    this.data = room;
    showCurrency(room.winRewardType, partOf(root, 'Gold'), partOf(root, 'Diamond'));
    writeOn(root, 'NameTxt', room.tournamentRoomName);
    writeOn(root, 'NumTxt', Utils.Tool.indent(room.winReward));
    showCurrency(room.entryAmountType, partOf(root, 'EntryGold'), partOf(root, 'EntryDiamond'));
    writeOn(root, 'EntryTxt', captioned('translate_428', room.entryAmount));
    writeOn(root, 'PeopleTxt', `${room.playerNum} / ${room.playerLimit}`);
    this.countdown.start((Number(room.recruitEndTime) - clock.now()) / 1000);
  }

  /** Seconds are dropped, so a minute that has begun no longer shows. */
  private showTime(left: number): void {
    const { node } = this.row;
    writeOn(node, 'TimeTxt', left > 0 ? Utils.TimeUtils.ParseTime2FormatWithUnits(left, 'h:m', true) : '');
    for (const name of ['TimeBg', 'Clock']) partOf(node, name).active = left > 0;
  }
}
