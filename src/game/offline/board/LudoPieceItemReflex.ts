import { guard, tween } from '@/engine';
import { Listener } from '@/framework/events/Listener';
import { veltro } from '@/framework/veltro';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { CompoundEffect, EffectCompound } from '../../board/CompoundEffect';
import { type PieceAnimation, pieceAnimation, played } from '../../board/motions';
import { puffSmoke } from '../../board/pieces';
import { getAnimTime } from '../../rules/geometry';
import { type CampIndex, TeamIndex } from '../../rules/LudoDefine';
import { waitingGridOf } from '../../rules/LudoHelper';
import type { MoveData } from '../channel/EventDefine';
import { LudoAgent } from '../client/LudoAgent';
import { BoardItem } from './BoardItem';
import type { LudoGridItemReflex } from './LudoGridItemReflex';
import { PieceStepRunner } from './PieceStepRunner';

/** A piece of the offline board. Its walks and captures are played one after another, never at once. */
export class LudoPieceItemReflex extends BoardItem {
  pid = 0;
  team = TeamIndex.Team1;
  /** The cell that it stands on, or last stood on. Nothing for the pieces of a camp that does not play. */
  grid?: LudoGridItemReflex;
  /** While this is true, it has no place in any stack. */
  travelling = false;

  readonly moveEndListener = new Listener<[MoveData]>();
  readonly clickListener = new Listener<[LudoPieceItemReflex]>();

  private lastJourney: Promise<void> = Promise.resolve();
  private runner?: PieceStepRunner;
  private compoundEffectArrive?: CompoundEffect;
  private compoundEffectRevive?: CompoundEffect;

  get nestGridId(): number {
    return waitingGridOf(this.pid, LudoAgent.inst.gameMode);
  }

  /** The cells still ahead in the walk that it is on. */
  get restOfSteps(): number {
    return this.runner?.restOfSteps ?? 0;
  }

  get canMove(): boolean {
    return this.restOfSteps > 0;
  }

  override reset(): void {
    super.reset();
    this.compoundEffectArrive?.exit(true);
    this.compoundEffectRevive?.exit(true);
    this.moveEndListener.clear();
    this.clickListener.clear();
    this.lastJourney = Promise.resolve();
    this.runner = undefined;
    this.travelling = false;
    this.grid = undefined;
  }

  init(camp: CampIndex, pid: number, team: TeamIndex): void {
    this.show(camp);
    this.pid = pid;
    this.team = team;
    this.node.scale = 1;
    this.node.opacity = 255;
    this.compoundEffectArrive = new CompoundEffect(EffectCompound.PieceArrive, this.node);
    this.compoundEffectRevive = new CompoundEffect(EffectCompound.PieceRevive, this.node);
    this.playIdle();
    void ResCtrl.Ins.getPieceSpineAsync(ResCtrl.Ins.defaultPieceId).then((data) => {
      if (this.isValid) this.skeleton.skeletonData = data;
    });
  }

  onTouchPiece(): void {
    this.clickListener.fire(this);
  }

  top(): void {
    this.node.siblingIndex = -1;
  }

  move(move: MoveData, cells: readonly LudoGridItemReflex[]): void {
    this.travel(() => {
      this.runner = new PieceStepRunner(this, move, cells);
      return this.runner.run();
    });
  }

  /** Takes the blow, which ends the capturer's move, and flies home. */
  eaten(capturer: LudoPieceItemReflex, move: MoveData, home: LudoGridItemReflex): void {
    this.travel(async () => {
      this.grid = home;
      veltro.audio.playEffect(this.camp === LudoAgent.inst.ownerCamp ? 'audios/eaten' : 'audios/ludo_bomb');
      await this.playKill();
      if (!this.isValid) return;
      this.playIdle();
      if (!capturer.travelling) capturer.playIdle();
      capturer.moveEndListener.fire(move);

      const { position } = home.node;
      await played(tween(this.node).to(getAnimTime(this.node.position, position), { position }, { easing: 'smooth' }));
      home.receive(this);
      if (await this.playFuhuo()) this.playIdle();
    });
  }

  /** In Gold Rush a piece that has arrived is paid, and comes back on its start. */
  async startOver(start: LudoGridItemReflex): Promise<void> {
    await this.compoundEffectArrive?.playToEnd();
    void this.compoundEffectRevive?.inc();
    await played(
      tween(this.node)
        .set({ opacity: 0, position: start.node.position })
        .to(0.1, { opacity: 255 }, { easing: 'smooth' }),
    );
  }

  playIdle(): void {
    if (this.node.active) void this.play('idle', true);
  }

  playLight(): void {
    this.top();
    void this.play('light', true);
  }

  playJump = () => this.play('jump');
  playKill = () => this.play('kill');
  playFuhuo = () => this.play('revive');
  playSmoke = () => puffSmoke(this.node);
  getIdleDuration = () => this.durationOf('idle');
  getJumpDuration = () => this.durationOf('jump');
  getLightDuration = () => this.durationOf('light');
  getKillDuration = () => this.durationOf('kill');
  getFuhuoDuration = () => this.durationOf('revive');

  private durationOf(kind: PieceAnimation): number {
    return this.skeleton.durationOf(pieceAnimation(kind, this.camp));
  }

  /** Settles false when the animation is replaced or missing, so that nothing waits for it in vain. */
  private play(kind: PieceAnimation, loop = false): Promise<boolean> {
    return this.skeleton.play(pieceAnimation(kind, this.camp), loop);
  }

  private travel(journey: () => Promise<void>): void {
    const next = this.lastJourney.then(() => {
      if (!this.isValid) return;
      this.travelling = true;
      this.top();
      return journey();
    });
    guard(() => next);
    this.lastJourney = next.catch(() => {});
  }
}
