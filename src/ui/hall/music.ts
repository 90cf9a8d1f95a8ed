import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';

export const HALL_MUSIC = 'audios/bg_music_hall';

/** The switch as the settings stored it. */
export const isMusicOn = (): boolean => veltro.storage.getNumber('Ludo_Music', 1) === 1;

/** Takes over from a match's music. The hall's own plays on. */
export function startHallMusic(): void {
  if (!isMusicOn() || ModelLocator.playingBgMusic) return;
  ModelLocator.playingBgMusic = true;
  veltro.audio.stopMusic();
  veltro.audio.playMusicLoop(HALL_MUSIC);
}
