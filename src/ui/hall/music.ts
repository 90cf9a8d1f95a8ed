import { veltro } from '@/framework/veltro';

export const HALL_MUSIC = 'audios/bg_music_hall';

/** The switch as the settings stored it. */
export const isMusicOn = (): boolean => veltro.storage.getNumber('Ludo_Music', 1) === 1;
