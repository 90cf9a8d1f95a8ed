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
    /**
     * Shows a story in place of the last one. Resolves, once it has come to rest, with what is wrong with it, and with
     * its texts in the `further` languages.
     */
    show(story: string, language: string, further?: readonly string[]): Promise<string[]>;
    /** The same of the story in the page's address. */
    shown: Promise<string[]>;
    viewsOnShow(): string[];
    screensBeyond(views: string[]): Promise<string[]>;
  };
}
