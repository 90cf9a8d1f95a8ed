import type { Color } from '@/engine';

export enum TypeCardEvent {
  Magic6 = 1001,
  GoldGet = 1002,
  EndRound = 1003,
}

const RED = { normal: '#FFE5E4', outline: '#630000' } as const;
const BLUE = { normal: '#D9F1FF', outline: '#01237C' } as const;
const PURPLE = { normal: '#F1E5FF', outline: '#440063' } as const;

const PALETTES: Partial<Record<number, { normal: Color; outline: Color }>> = {
  1001: RED,
  1002: RED,
  1003: BLUE,
  1004: RED,
  1005: RED,
  1006: BLUE,
};

/** The colours of an event's name. An event without colours of its own is purple. */
export class RoundEventMacro {
  static GetCardNormalColor(eventId: number): Color {
    return (PALETTES[eventId] ?? PURPLE).normal;
  }

  static GetCardOutlineColor(eventId: number): Color {
    return (PALETTES[eventId] ?? PURPLE).outline;
  }
}
