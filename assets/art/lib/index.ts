export { COLORS, TONES, type Tone } from '@/ui/kit/palette';
export * from './color';
export * from './effects';
export type { Markup } from './markup';
export * from './paint';
export * from './picture';
export * from './shapes';
export * from './skeleton';
export * from './stock';
