import type { Stage } from './Stage';

/** Brings the game into a state worth seeing. The picture is taken a moment after it returns. */
export type Story = (stage: Stage) => unknown;

/** What a `*.story.ts` file exports by default: its states, by name. */
export type Stories = Record<string, Story>;

declare global {
  /** The gallery page's word to whoever drives it. */
  var gallery: {
    /** Every story's id: its file under src/, a colon, and its name. */
    list(): Promise<string[]>;
    /** Resolves, with what is wrong, when the story in the page's address has come to rest. */
    shown: Promise<string[]>;
    viewsOnShow(): string[];
    screensBeyond(views: string[]): Promise<string[]>;
  };
}
