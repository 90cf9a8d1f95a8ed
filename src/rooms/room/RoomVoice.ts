import { captioned } from '@/framework/language/say';
import { Lamp } from '@/game/match/Lamp';
import { Apps } from '@/model/Apps';
import { Money, VoiceStatus } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import type { ImData, PlayerGameData, PlayerImStatusNotifyResp } from '@/model/wire/ludo';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { VoiceManager } from '@/platform/VoiceManager';
import type { RoomView } from './RoomView';

/** The room's voice chat: its channel, the player's microphone, and the marks on the others' seats. */
export class RoomVoice {
  /** Changes only with the server's word. */
  voiceStatus: VoiceStatus = VoiceStatus.CLOSE;
  private imToken = '';
  private imChannel = '';
  /** The player belongs in the channel. */
  private ins = false;

  constructor(private readonly view: RoomView) {}

  startUp({ imToken = '', imChannel = '', imAppId = '' }: ImData = {}): void {
    this.imToken = imToken;
    this.imChannel = imChannel;
    VoiceManager.Ins.voiceStartup(imAppId, Number(ModelLocator.userId));
  }

  followChannel(): void {
    if (!this.ins) VoiceManager.Ins.leaveRoom();
    else if (this.imToken) VoiceManager.Ins.joinRoom(this.imToken, this.imChannel);
  }

  /** The push names no player, so it is about whoever has that seat. */
  onPush({ sitNo, imStatus, hasUseIm = false }: PlayerImStatusNotifyResp): void {
    this.ins = hasUseIm;
    this.followChannel();
    this.view.scheduleOnce(() => this.apply({ userId: this.view.seats.at(sitNo)?.userId, sitNo, imStatus }));
  }

  apply({ userId, sitNo, imStatus = VoiceStatus.LOCK }: PlayerGameData): void {
    const seat = this.view.seats.at(sitNo);
    const isOwn = userId === ModelLocator.userId;
    if (isOwn) this.showOwn(imStatus);
    if (!seat || !userId) return;
    seat.__voiceNode.active = !isOwn;
    seat.__voiceToggle.active = imStatus === VoiceStatus.OPEN;
  }

  /** A second tap is about what the player sees, though the server has yet to answer the first. */
  press(): void {
    const isOpen = this.view.voiceTog.getOrAddComponent(Lamp).isChecked;
    if (!isOpen) FirebaseAnalysis.analytics('social_use_voice');
    if (this.voiceStatus === VoiceStatus.LOCK) this.unlock();
    else this.switchTo(isOpen ? VoiceStatus.CLOSE : VoiceStatus.OPEN);
  }

  private showOwn(status: VoiceStatus): void {
    if (!VoiceManager.Ins.accepts(status)) return;
    const { voiceBtn, voiceTog, voiceLock, voiceCost, voicePriceTxt, isVip } = this.view;
    const unlocked = status > VoiceStatus.LOCK || isVip;
    this.voiceStatus = status;
    voiceBtn.node.active = true;
    voiceTog.active = unlocked;
    voiceLock.active = !unlocked;
    voiceCost.active = !unlocked;
    voicePriceTxt.string = captioned('word_unlock', ModelLocator.GameConfig?.imUnlockPrice ?? '');
    this.setMicrophone(status === VoiceStatus.OPEN);
  }

  private setMicrophone(on: boolean): void {
    this.view.voiceTog.getOrAddComponent(Lamp).isChecked = on;
    VoiceManager.Ins.changeMicrophone(on);
  }

  /** A failure needs no word here: the player has said no, or has been told. */
  private unlock(): void {
    Apps.pageProxy.unlockVoice(ModelLocator.GameConfig?.imUnlockPrice, Money.Diamond).catch(() => {});
  }

  private switchTo(imStatus: VoiceStatus): void {
    this.setMicrophone(imStatus === VoiceStatus.OPEN);
    VoiceManager.Ins.switchTo(imStatus);
  }
}
