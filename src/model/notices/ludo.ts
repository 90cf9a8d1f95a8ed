import type { VoiceStatus } from '../EnumLocator';
import { named } from '../named';

/** The match screen. */
export const ludoNotices = named(
  'APP_LUDO_VOICE_STATUS',
  'APP_LUDO_LANGUAGE',
  'APP_LUDO_QUIT_ROOM',
  'APP_LUDO_FIRST_THROW_DICE',
);

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_LUDO_VOICE_STATUS: VoiceStatus | -1;
    /** The language code. */
    APP_LUDO_LANGUAGE: string;
    APP_LUDO_QUIT_ROOM: undefined;
    APP_LUDO_FIRST_THROW_DICE: undefined;
  }
}
