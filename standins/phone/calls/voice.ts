import type { Calls, Handset } from '../Handset';

/** The voice engine starts and takes its orders. No sound travels. */
export function voice(phone: Handset): Calls {
  let running = false;
  let joined = false;
  /** The client repeats both orders freely, so only a change is noted. */
  const setJoined = (now: boolean) => {
    if (now !== joined) phone.surface.note(now ? 'You joined the voice channel.' : 'You left the voice channel.');
    joined = now;
  };
  const switchMicrophone = (json: string) => {
    if (JSON.parse(json).mike) phone.surface.note('The microphone is on, but nobody can hear you.');
  };

  return {
    VoiceStartup() {
      if (!running) phone.emit('VoiceEngine');
      running = true;
    },
    JoinVoiceRoom: () => setJoined(true),
    LeaveVoiceRoom: () => setJoined(false),
    VoiceMicrophone: switchMicrophone,
    changeRTC: switchMicrophone,
  };
}
