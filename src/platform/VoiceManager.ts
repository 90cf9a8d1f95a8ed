import { VoiceStatus } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { MsgId } from '@/model/wire/ludo';
import { ProtoUtil } from '@/net/ProtoUtil';
import { General } from './bridge/General';

/** Drives the host's voice engine, where the connection and all its state live. */
export class VoiceManager {
  static readonly Ins = new VoiceManager();

  /** The player has closed the microphone here. */
  isMuted = false;

  readonly voiceEngineActivated = () => General.voiceEngineActivated();
  readonly voiceStartup = (imAppId: string, userId: number) => General.voiceStartup({ imAppId, userId });
  readonly joinRoom = (imToken: string, imChannel: string) => General.joinRoom({ imToken, imChannel });
  readonly leaveRoom = () => {
    this.isMuted = false;
    General.leaveRoom();
  };
  readonly changeMicrophone = (on: boolean) => General.changeMicrophone(on);

  /** Tells the server that the player opens or closes their microphone. */
  switchTo(imStatus: VoiceStatus): void {
    this.isMuted = imStatus === VoiceStatus.CLOSE;
    const { userId, battleId, roomId } = ModelLocator;
    void ProtoUtil.send(MsgId.SwitchImStatus, { userId, battleId, gRoomId: roomId, imStatus });
  }

  /** Whether the server's word holds. Nobody who has closed the microphone is heard again because the line has lost that. */
  accepts(imStatus: number): boolean {
    const isStale = this.isMuted && imStatus === VoiceStatus.OPEN;
    if (isStale) this.switchTo(VoiceStatus.CLOSE);
    return !isStale;
  }

  /** Nobody hears the player any more. */
  end(): void {
    this.changeMicrophone(false);
    this.leaveRoom();
  }
}
