/*
 * Keeps the microphone button in step with the voice status. Every change passes through
 * `__updateVoiceStatus`, which stores the status, redraws the parts and, where allowed, switches
 * the microphone. `tap` reads the stored status to choose between closing, opening and asking to
 * unlock.
 */
import { captioned } from '@/framework/language/say';
import { GameMatchingType, VoiceStatus } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { VoiceManager } from '@/platform/VoiceManager';
import { isHost, NO_VOICE } from '../entrance';
import { Lamp } from '../Lamp';
import { LudoRoom } from '../LudoRoom';
import type { RelatedLudoView } from '../LudoView.layout';

type MikeStatus = VoiceStatus | typeof NO_VOICE;

/** The player's microphone: locked, open or closed, or not offered in this kind of match. */
export class VoiceButton {
  mikeStatus: MikeStatus = NO_VOICE;

  constructor(private readonly view: RelatedLudoView) {}

  /** The microphone closes at once, but opens only on a state that the server has `confirmed`. */
  __updateVoiceStatus(status: MikeStatus, confirmed = false): void {
    // A confirmed status that the voice manager does not accept changes nothing, not even the
    // stored status.
    if (confirmed && !VoiceManager.Ins.accepts(status)) return;
    const { voiceBtn, voiceTipBtn, voiceCost, voicePriceTxt, voiceTog, voiceLock } = this.view;
    const { gameType, voiceToken, GameConfig } = ModelLocator;
    // Voice needs a status, a match that is not ordinary and a token. If one is lacking, the
    // button stays visible but disabled, and the tip button takes over.
    const offered = status !== NO_VOICE && gameType !== GameMatchingType.Ordinary && Boolean(voiceToken);
    const unlocked = offered && status !== VoiceStatus.LOCK;
    this.mikeStatus = status;
    voiceBtn.node.active = true;
    voiceBtn.interactable = offered;
    voiceTipBtn.node.active = !offered;
    // The price shows only while there is something to unlock, and never in a VIP match.
    voiceCost.active = offered && !unlocked && gameType !== GameMatchingType.VIP;
    voicePriceTxt.string = captioned('word_unlock', GameConfig?.imUnlockPrice ?? 0);
    voiceLock.active = !unlocked;
    voiceTog.active = unlocked;
    if (!unlocked) return;

    const open = status === VoiceStatus.OPEN;
    voiceTog.getOrAddComponent(Lamp).isChecked = open;
    // Opening by tap lights the lamp but leaves the microphone alone until a confirmed call
    // arrives. Closing needs no confirmation.
    if (confirmed || !open) VoiceManager.Ins.changeMicrophone(open);
  }

  tap(): void {
    if (this.mikeStatus === VoiceStatus.OPEN) this.close();
    else if (this.mikeStatus === VoiceStatus.CLOSE) this.open();
    else if (this.mikeStatus === VoiceStatus.LOCK)
      LudoRoom.inst.requestUnlockVoice(() => this.view.isValid && this.__updateVoiceStatus(VoiceStatus.OPEN));
  }

  private open(): void {
    this.__updateVoiceStatus(VoiceStatus.OPEN);
    LudoRoom.inst.requestOpenVoice();
  }

  private close(): void {
    const isGuest = ModelLocator.gameType === GameMatchingType.Crush && !isHost();
    if (isGuest) FirebaseAnalysis.analytics(FirebaseEventNames.crush_mic_open);
    // Comes before the request, so the microphone is switched off without waiting for the server.
    this.__updateVoiceStatus(VoiceStatus.CLOSE);
    LudoRoom.inst.requestCloseVoice();
  }
}
