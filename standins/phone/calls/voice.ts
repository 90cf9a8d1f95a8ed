import type { Calls, Handset } from '../Handset';

/** The voice engine starts and takes its orders. No sound travels. */
export function voice(phone: Handset): Calls {
  let running = false;
  const switchMicrophone = (json: string) => {
    if (JSON.parse(json).mike) phone.surface.note('The microphone is on, but nobody can hear you.');
  };

  return {
    VoiceStartup() {
      if (!running) phone.emit('VoiceEngine');
      running = true;
    },
    VoiceMicrophone: switchMicrophone,
    changeRTC: switchMicrophone,
  };
}
