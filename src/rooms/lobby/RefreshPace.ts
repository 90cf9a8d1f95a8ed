import type { RefreshConfig } from '@/model/records/modelRecords';

const FIRST_PAUSE_SECONDS = 5;

/** When the lobby searches again by itself: ever more rarely, until the player touches it. */
export class RefreshPace {
  /** A search has been answered, from which the first pause counts. */
  inited = false;
  /** No search is in flight. */
  updateRoomCanReq = true;

  private readonly updateRoomSwitchFlag: boolean;
  private readonly updateRoomTimeBase: number;
  /** After so many searches the pause grows by its base. */
  private readonly updateRoomTimesBase = 10;
  private updateRoomTime = FIRST_PAUSE_SECONDS;
  private updateRoomTimer = FIRST_PAUSE_SECONDS;
  private updateRoomReqTimes = 0;

  constructor({ obtainSwitchFlag, updateRoomTimeBase }: RefreshConfig) {
    this.updateRoomSwitchFlag = obtainSwitchFlag === 1;
    this.updateRoomTimeBase = updateRoomTimeBase;
  }

  /** Lets time pass. True when a search is due; the countdown then stands until `restart`. */
  advance(seconds: number): boolean {
    if (!this.updateRoomSwitchFlag || !this.inited || this.updateRoomTimer <= 0) return false;
    this.updateRoomTimer -= seconds;
    if (this.updateRoomTimer > 0) return false;
    if (!this.updateRoomCanReq) {
      this.restart();
      return false;
    }
    this.updateRoomReqTimes++;
    const steps = Math.floor(this.updateRoomReqTimes / this.updateRoomTimesBase);
    this.updateRoomTime = this.updateRoomTimeBase * (1 + steps);
    return true;
  }

  restart(): void {
    this.updateRoomTimer = this.updateRoomTime;
  }

  onTouch(): void {
    this.updateRoomReqTimes = 0;
    this.updateRoomTime = this.updateRoomTimeBase;
    this.restart();
  }
}
