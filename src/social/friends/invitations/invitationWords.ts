/** What a card says about the game that it invites to. */
import { say } from '@/framework/language/say';
import { Utils } from '@/framework/utils/Utils';
import { GameMatchingType, Money } from '@/model/EnumLocator';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import type { TournamentConfigEntry } from '@/net/api/tournament';
import { playersWords, tableWords } from '@/ui/match/tableWords';

export interface GameWords {
  tips: string;
  tag: string;
  /** The name of the picture beside the tag. */
  icon: string;
  mode: string;
  fee: string;
  currency: number;
}

const PRIVATE_ROOM = { tag: 'room_private_room', tips: 'room_inviting_private_game', icon: 'invite-private' };
const VIP_ROOM = { tag: 'vip_room', tips: 'room_inviting_vip_game', icon: 'invite-vip' };

export function roomWords(entranceId: string | undefined): GameWords {
  const entrance = entranceOf(entranceId);
  const { gameType, entranceFee = 0 } = entrance;
  const { tag, tips, icon } = gameType === GameMatchingType.VIP ? VIP_ROOM : PRIVATE_ROOM;
  const fee = Utils.Tool.indent(entranceFee);
  return { tips: say(tips), tag: say(tag), icon, mode: tableWords(entrance), fee, currency: Money.Gold };
}

/** Without its entry in the configuration, a tournament has no size and no fee. */
export function tournamentWords(entry?: TournamentConfigEntry): GameWords {
  return {
    tips: say('translate_486'),
    tag: say('translate_488'),
    icon: 'invite-tournament',
    mode: say('translate_487') + (entry ? `-${playersWords(entry.entranceNum)}` : ''),
    fee: entry ? Utils.Tool.indent(entry.entranceFee) : '',
    currency: entry?.entranceFeeType ?? 0,
  };
}
