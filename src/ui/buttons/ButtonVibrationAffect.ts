import { NativeUtils } from '@/platform/NativeUtils';
import { BUTTON_SOUND, ButtonSimple } from './ButtonSimple';

/** A short buzz and the hall's button sound. */
export class ButtonVibrationAffect extends ButtonSimple {
  /** Despite their names, true switches these two on. */
  disabledEffect = true;
  disabledVibration = true;
  /** Milliseconds. */
  vibrationTime = 10;
  /** Its own guard: `interval` and `once` do not apply to it. */
  readonly interval2 = 500;

  override effect = BUTTON_SOUND;

  protected override admits(): boolean {
    return this.guard.accepts(this.interval2);
  }

  protected override accept(): void {
    if (this.disabledVibration) {
      console.log('触发振动');
      NativeUtils.General.mobileVibrator(this.vibrationTime);
    }
    if (this.disabledEffect) this.playEffect();
  }
}
