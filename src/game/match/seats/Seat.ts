/*
 * Models one place at the table, tying its node to a die, a rate badge, a set of effects and the
 * player's avatar. `render` fills it from the seat's record and stops early when nobody sits
 * there; the smaller setters then change single marks during the match. `coin` and `place` are
 * plain values that other parts read back, for example to tell whether the player is bankrupt or
 * came first. `SeatEffects` remembers which effects are running so that repeated updates do not
 * stack them.
 */
import { Label, type Node, Sprite } from '@/engine';
import type { SeatInfo } from '@/model/records/modelRecords';
import { PlayerInfoSource } from '@/model/records/PlayerInfoSource';
import type { AvatarViewReflex } from '@/ui/avatar/AvatarViewReflex';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { slabPicture, TONES } from '@/ui/kit';
import { CompoundEffect, type EffectCompound } from '../../board/CompoundEffect';
import { zoomHeadIn, zoomHeadOut } from '../../board/motions';
import { componentAt, nodeAt } from '../../board/nodeAt';
import { colorOfCamp2 } from '../../rules/LudoHelper';
import { isTournament } from '../entrance';
import { Lamp } from '../Lamp';
import { runningTutorial } from '../tutorial';
import { NAME_PLATE, seatName } from './heads.layout';
import { RateBadge } from './RateBadge';
import { SeatDie } from './SeatDie';

/** The Gold Rush effects of one seat. Each kind starts once, and again only after it has been ended. */
export class SeatEffects {
  private readonly started = new Map<EffectCompound, CompoundEffect>();

  constructor(private readonly node: Node) {}

  start(kind: EffectCompound): void {
    // Bankruptcy updates may report the same state many times, and without this check each would
    // add another effect to the node.
    if (this.started.has(kind)) return;
    const effect = new CompoundEffect(kind, this.node);
    this.started.set(kind, effect);
    void effect.inc();
  }

  end(...kinds: EffectCompound[]): void {
    for (const kind of kinds) {
      // A kind that is not running is passed over, so callers can list whatever might be showing.
      this.started.get(kind)?.exit(true);
      this.started.delete(kind);
    }
  }
}

/** One place round the board: who sits there, and how they stand in the match. */
export class Seat {
  readonly die: SeatDie;
  readonly rate: RateBadge;
  readonly effects: SeatEffects;
  /** The Gold Rush pool. */
  coin = 0;
  /** 0 until the player has one. */
  place = 0;
  /** Nothing while the seat is empty. */
  avatar: AvatarViewReflex | null = null;
  private readonly head: Node;

  constructor(
    readonly node: Node,
    readonly clientSeat: number,
  ) {
    // The head's node name carries the client seat number, so the number and the node given must
    // belong together.
    this.head = this.part(`ava_${clientSeat}`);
    this.die = new SeatDie(node);
    this.effects = new SeatEffects(this.part('Effects'));
    this.rate = new RateBadge(this.part('CompoundFlame'));
  }

  part(path: string): Node {
    return nodeAt(this.node, path);
  }

  render(player: SeatInfo): void {
    const { userId, nickName, avatar, equip, sitNo, rank, trustedRounds } = player;
    componentAt(this.node, 'lab-nickname', Label).string = seatName(nickName);
    // Cleared before the early return, so that an emptied seat does not keep the last player's
    // avatar.
    this.avatar = null;
    if (!userId) return;

    // The colour follows the server's seat number, while the position on screen follows the client
    // seat.
    const tone = colorOfCamp2(sitNo);
    this.node.active = true;
    componentAt(this.node, 'Plate', Sprite).picture = slabPicture(tone, NAME_PLATE.h);
    componentAt(this.node, 'TurnGlow', Sprite).color = TONES[tone].base;
    this.avatar = showAvatar(this.head, {
      userId,
      avatar,
      locally: equip.avatarEquip,
      frame: equip.frameEquip,
      interactive: !runningTutorial(),
      source: PlayerInfoSource.Gaming,
    });
    this.setAvatarRank(rank);
    if (isTournament()) this.showRaceTrustInfo(trustedRounds);
    this.die.render(player);
  }

  /** Anything but a place clears the badge. */
  setAvatarRank(rank = 0): void {
    // Negative ranks count as no place: -1 gives place 0, an empty label and a hidden badge, while
    // 2 gives place 2 and the text "2".
    this.place = Math.max(rank, 0);
    componentAt(this.node, 'lab-rank', Label).string = this.place > 0 ? String(rank) : '';
    this.part('PlaceBadge').active = this.place > 0;
  }

  showRaceTrustInfo(rounds?: number): void {
    this.part('trustNode').active = true;
    // Without a number of rounds this puts out all the pips.
    this.updateRaceTrustInfo(rounds);
  }

  /** One pip for each round of a tournament that was played for this player. */
  updateRaceTrustInfo(rounds = 0): void {
    for (const [index, pip] of this.part('trustNode').getComponentsInChildren(Lamp).entries()) {
      // With 2 rounds, the pips at index 0 and 1 light up and the rest go dark. More rounds than
      // pips simply light them all.
      pip.isChecked = index < rounds;
    }
  }

  playHeadZoomIn(): void {
    zoomHeadIn(this.head);
  }

  playHeadZoomOut(): void {
    zoomHeadOut(this.head);
  }

  showTurn(isOnTurn: boolean): void {
    this.part('TurnGlow').active = isOnTurn;
  }
}
