import { type AudioClip, Button, Component, clock, type Node } from '@/engine';
import { say } from '@/framework/language/say';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Money } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import { Routing } from '@/net/api/Routing';
import { isAsking } from '@/net/http/ask';
import { whileSignedIn } from '@/net/proxies/forgetAccount';
import { tellFailure } from '@/net/tellFailure';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { HALL_MUSIC, isMusicOn } from '@/ui/hall/music';
import { AudioWaveController } from '../../chat/voice/AudioWaveController';
import { prices } from './prices';

/** Whatever the clip's own length. */
const SECONDS = 5;

function resumeHallMusic(): void {
  if (ModelLocator.playingBgMusic && isMusicOn() && !veltro.gui.has(UIID.Ludo)) veltro.audio.playMusicLoop(HALL_MUSIC);
}

/** It has been paid for, so it sounds even if the player has left its card or its screen, but not over a match. */
function letHear(clip: AudioClip | undefined): void {
  if (!clip) tellFailure(say('translate_554'));
  else if (!veltro.gui.has(UIID.Ludo)) veltro.audio.playEffectAlways(clip);
}

/** On a voice button: buys a host's greeting, and plays it in place of the music. */
export class Greeting extends Component {
  normalFace: Node | null = null;
  waitingFace: Node | null = null;
  crushStopedMusic = false;

  /** How often the button has left the screen. A list brings it back for another host. */
  private departures = 0;

  async play(hostId: number): Promise<void> {
    FirebaseAnalysis.analytics('home_crush_voice');
    if (!Monetary.Ins.consumptionVerification(prices().voiceCoin, Money.Gold)) return;
    const { departures } = this;
    const isTwin = isAsking(Routing.apis.getCrushVoice, { crushAnchorId: hostId });
    this.show('waiting');
    const clip = await whileSignedIn(Apps.crushProxy.getCrushAnchorVoice(hostId)).catch(() => undefined);
    if (!isTwin) letHear(clip);
    if (departures === this.departures) this.accompany(clip);
  }

  override onDisable(): void {
    this.departures++;
    this.unscheduleAllCallbacks();
    this.getComponent(AudioWaveController)?.stopAudioWave();
    this.show('free');
    // Screens close before a match is asked for, so only a moment later is it known whether one opens.
    if (this.crushStopedMusic) clock.setTimeout(resumeHallMusic);
    this.crushStopedMusic = false;
  }

  private accompany(clip: AudioClip | undefined): void {
    this.show(clip ? 'playing' : 'free');
    if (!clip) return;
    this.crushStopedMusic = true;
    veltro.audio.stopMusic();
    this.getComponent(AudioWaveController)?.playAudioWave2(SECONDS);
    this.scheduleOnce(this.finish, SECONDS);
  }

  private finish(): void {
    this.show('free');
    this.crushStopedMusic = false;
    resumeHallMusic();
  }

  private show(state: 'free' | 'waiting' | 'playing'): void {
    const button = this.getComponent(Button);
    if (button) button.interactable = state === 'free';
    if (this.normalFace) this.normalFace.active = state !== 'waiting';
    if (this.waitingFace) this.waitingFace.active = state === 'waiting';
  }
}

/** A tap on a view's voice button. */
export function greet({ crushVoiceBtn }: { crushVoiceBtn: Button }, hostId: string): unknown {
  return crushVoiceBtn.getComponent(Greeting)?.play(Number(hostId));
}
