import { General } from './bridge/General';

/** Drives the host's voice engine, where the connection and all its state live. */
export class VoiceManager {
  static readonly Ins = new VoiceManager();

  /** The player has closed the microphone here. Only they open it again: the server may not have heard of it. */
  isMuted = false;

  readonly voiceEngineActivated = () => General.voiceEngineActivated();
  readonly voiceStartup = (imAppId: string, userId: number) => General.voiceStartup({ imAppId, userId });
  readonly joinRoom = (imToken: string, imChannel: string) => General.joinRoom({ imToken, imChannel });
  readonly leaveRoom = () => {
    this.isMuted = false;
    General.leaveRoom();
  };
  readonly changeMicrophone = (on: boolean) => General.changeMicrophone(on);

  /** Nobody hears the player any more. */
  end(): void {
    this.changeMicrophone(false);
    this.leaveRoom();
  }
}
