const FIXED_STEP = 1 / 60;
/** After a stall the game goes on from where it was and does not leap. */
const LONGEST_FRAME = 0.25;
/** A display's frames come a little early or late; one this close to its time counts as due. */
const JITTER = 0.003;

/** Decides, for each of the display's frames, which steps the game takes. */
export class Pacer {
  private sinceLastStep = 0;
  private untilNextStep = 0;

  /** The seconds of each step: none when a frame is not yet due, several fixed ones when the game is sped up. */
  stepsFor(elapsed: number, frameRate: number, speed: number): number[] {
    this.sinceLastStep += Math.min(elapsed, LONGEST_FRAME) * speed;
    if (speed > 1) {
      const count = Math.floor(this.sinceLastStep / FIXED_STEP);
      this.sinceLastStep -= count * FIXED_STEP;
      return Array<number>(count).fill(FIXED_STEP);
    }
    this.untilNextStep -= elapsed;
    if (this.untilNextStep > JITTER) return [];
    this.untilNextStep = Math.max(this.untilNextStep + 1 / frameRate, 0);
    const step = this.sinceLastStep;
    this.sinceLastStep = 0;
    return [step];
  }
}
