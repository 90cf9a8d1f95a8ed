import { clock, type Node } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { Utils } from '@/framework/utils/Utils';
import type { TournamentRoomInfo } from '@/net/api/tournament';
import { partOf } from '@/ui/nodes/partOf';
import { showCurrency, writeOn } from '../look/showing';

const REFRESH_SECONDS = 1;

/** What every kind of row shows of a room, with the countdown to its start on the device's clock. */
export class RoomCard {
  data: TournamentRoomInfo | undefined;
  private startTime = -1;
  private timer = 0;

  constructor(private readonly root: Node) {}

  show(room: TournamentRoomInfo): void {
    const { root } = this;
    this.data = room;
    this.startTime = Number(room.recruitEndTime);
    showCurrency(room.winRewardType, partOf(root, 'Gold'), partOf(root, 'Diamond'));
    writeOn(root, 'NameTxt', room.tournamentRoomName);
    writeOn(root, 'NumTxt', Utils.Tool.indent(room.winReward));
    showCurrency(room.entryAmountType, partOf(root, 'EntryGold'), partOf(root, 'EntryDiamond'));
    writeOn(root, 'EntryTxt', `${LanguageData.getLangByID('translate_428')}: ${room.entryAmount}`);
    writeOn(root, 'PeopleTxt', `${room.playerNum} / ${room.playerLimit}`);
    this.showTime();
  }

  update(dt: number): void {
    if (this.startTime < 0) return;
    this.timer -= dt;
    if (this.timer <= 0) this.showTime();
  }

  private showTime(): void {
    const seconds = (this.startTime - clock.now()) / 1000;
    const isAhead = seconds > 0;
    this.timer = REFRESH_SECONDS;
    writeOn(this.root, 'TimeTxt', isAhead ? Utils.TimeUtils.ParseTime2FormatWithUnits(seconds, 'h:m', true) : '');
    for (const name of ['TimeBg', 'Clock']) partOf(this.root, name).active = isAhead;
  }
}
