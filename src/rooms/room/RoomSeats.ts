import type { Node } from '@/engine';
import { inSentence, say } from '@/framework/language/say';
import { veltro } from '@/framework/veltro';
import type { GameRoomChatNotifyResp, PlayerGameData, PlayerSeatInfo, RoomPlayerGameData } from '@/model/wire/ludo';
import { addView } from '@/ui/view/addView';
import { SeatViewReflex } from '../seat/SeatViewReflex';

/** The seats in use, by the size of the room. */
const SEATS_OF: Record<number, number[]> = { 2: [0, 2], 4: [0, 1, 2, 3] };
const ARRIVAL_SOUND = 'audios/begin_other';

export const isReady = ({ readyStatus }: Pick<PlayerSeatInfo, 'readyStatus'>): boolean => readyStatus === 1;

/** The four seats of the room screen, by the server's seat number, and the news of who comes and goes. */
export class RoomSeats {
  private views: SeatViewReflex[] = [];
  private users = new Set<string>();
  /** Never pruned, since a leaver's name is needed after they have gone. */
  private readonly userInfoMap = new Map<string, PlayerGameData>();

  get built(): boolean {
    return this.views.length > 0;
  }

  build(holders: readonly Node[], people: number): void {
    this.views = holders.map((holder, sitNo) => {
      holder.active = SEATS_OF[people]?.includes(sitNo) ?? false;
      return addView(holder, SeatViewReflex, sitNo);
    });
  }

  /** Nothing for a number that is no seat. */
  at(sitNo = 0): SeatViewReflex | undefined {
    return this.views[sitNo];
  }

  show({ playerGameData = [], playerEquipInfo = [] }: RoomPlayerGameData, ownerId?: string): void {
    for (const [index, player] of playerGameData.entries()) {
      this.userInfoMap.set(player.userId ?? '', player);
      this.at(player.sitNo)?.updatePlayer(player, playerEquipInfo[index], ownerId);
    }
    const taken = playerGameData.map(({ sitNo }) => this.at(sitNo));
    for (const view of this.views) if (!taken.includes(view)) view.clearPlayer();
  }

  showReadiness(seatList: readonly PlayerSeatInfo[]): void {
    for (const entry of seatList) this.at(entry.sitNo)?.updateReady(isReady(entry));
  }

  /** Of several who leave at once, only the first is named. */
  tellChanges(seatList: readonly PlayerSeatInfo[]): void {
    const before = this.users;
    const now = new Set(seatList.flatMap(({ userId }) => userId || []));
    this.users = now;
    if (before.size === 0) return;
    const gone = [...before].find((userId) => !now.has(userId));
    if (gone && before.size > now.size) this.tell(gone, 'translate_280');
    else for (const userId of now) if (!before.has(userId)) this.greet(userId);
  }

  say(message: GameRoomChatNotifyResp): void {
    this.views.find(({ userId }) => userId !== '' && userId === message.fromUserId)?.say(message);
  }

  private greet(userId: string): void {
    this.tell(userId, 'translate_279');
    veltro.audio.playEffect(ARRIVAL_SOUND);
  }

  private tell(userId: string, news: string): void {
    const player = this.userInfoMap.get(userId);
    if (player) veltro.gui.toast(`${inSentence(player.nickName ?? '')} ${say(news)}`);
  }
}
