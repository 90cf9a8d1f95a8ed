import { General } from './bridge/General';

/** Drives the host's voice engine, where the connection and all its state live. */
export class VoiceManager {
  static readonly Ins = new VoiceManager();

  voiceEngineActivated(): void {
    General.voiceEngineActivated();
  }

  voiceStartup(imAppId: string, userId: number): void {
    General.voiceStartup({ imAppId, userId });
  }

  joinRoom(imToken: string, imChannel: string): void {
    General.joinRoom({ imToken, imChannel });
  }

  leaveRoom(): void {
    General.leaveRoom();
  }

  changeMicrophone(on: boolean): void {
    General.changeMicrophone(on);
  }
}
