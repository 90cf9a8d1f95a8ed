import { Command } from '@/framework/mvc/Command';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameMatchingType, StorageKey } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import type { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { closeToHall, hallIfNothingElse } from '@/ui/match/backToHall';

/** Takes the player from a closed result to the hall, whatever the server says. */
export class SettlementQuitCmd extends Command<typeof Notices.Room.APP_ROOM_SETTLEMENTQUIT> {
  async execute(): Promise<void> {
    const { gui } = veltro;
    veltro.storage.set(StorageKey.MatchRecord, '');
    veltro.message.dispatchEvent(GameEvent.QuitRoom);
    const match = gui.get(UIID.Ludo);
    // A ranked result has no match screen beneath it to look at until the server answers.
    hallIfNothingElse();
    const { roomId } = ModelLocator;
    const left = roomId !== '' && (await Apps.seatKeeper.leaveMatch(roomId));
    // By now the player may have signed out, or have gone on from the hall to another match.
    if (!match || gui.get(UIID.Ludo) !== match) return;

    closeToHall(UIID.Ludo);
    if (left && ModelLocator.gameType === GameMatchingType.Ordinary) gui.open(UIID.Schema);
  }
}
