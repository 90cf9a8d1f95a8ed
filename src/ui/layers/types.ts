import type { Node } from '@/engine';
import type { UIID } from '@/model/UIID';

/** The seven layers, bottom to top. Each value is the name of its layer's node. */
export enum LayerType {
  Game = 'LayerGame',
  UI = 'LayerUI',
  PopUp = 'LayerPopUp',
  Dialog = 'LayerDialog',
  System = 'LayerSystem',
  Notify = 'LayerNotify',
  Guide = 'LayerGuide',
}

/**
 * A place is a screen on which others stand, called after what the player does there. What is opened there goes with
 * it, and when another place comes over it.
 */
export type Place = 'start' | 'hall' | 'tables' | 'room' | 'board' | 'result';

/**
 * What belongs to no place: a banner, which hides nothing for long; what outlasts every player, such as the prompt of an
 * update; and what the player is owed, which comes up when they have time, and stays until it has been read.
 */
export type Apart = 'banner' | 'lasting' | 'owed';

/** A screen's entry in the registry. */
export interface ScreenConfig {
  layer: LayerType;
  /** The prefab's address, which also identifies the screen on its layer. */
  prefab: string;
  place?: Place;
  apart?: Apart;
  /** It only tells something, takes no input and goes by itself. The player looks at what lies beneath, and so does the back key. */
  passive?: boolean;
  /** The default bundle when absent. */
  bundle?: string;
  /** Dims what lies beneath and blocks its input. The UI layer ignores it. */
  mask?: boolean;
  /** A tap beside the screen closes it. */
  vacancy?: boolean;
  /** On a layer of dialogs it neither waits for its turn nor takes one from the others. */
  aside?: boolean;
  /** False keeps the node for the next opening. */
  destroy?: boolean;
  /**
   * What comes of a request while the screen is open: it "renews" the screen with the new content, or "waits" for its
   * turn, as questions do. Others are ignored.
   */
  again?: 'renews' | 'waits';
}

/** What the opener of a screen wants to hear of it. */
export interface ScreenCallbacks<Params = unknown> {
  /** The screen comes by itself, not for a tap, so the player is not told when it fails to load. */
  unasked?: boolean;
  /** A screen that goes as this one comes, so this does not belong to it. */
  insteadOf?: UIID;
  /** Before the node enters the scene: the place for an opening animation's start state. */
  onAdded?(node: Node, params: Params): void;
  /** The removal waits until `next` is called. */
  onBeforeRemove?(node: Node, next: () => void): void;
  /** The screen still counts as open during this call. */
  onRemoved?(node: Node, params: Params): void;
  onLoadFailure?(): void;
  /** The game is about to take the screen away, not the player. Either `onRemoved` or `onAbandoned` follows. */
  onWithdrawn?(wasInSight: boolean): void;
  /** The request will never be shown: it was ignored, its load failed, or it was removed while loading. */
  onAbandoned?(): void;
}

export interface ScreenRequest {
  id: UIID;
  config: ScreenConfig;
  params: unknown;
  callbacks: ScreenCallbacks;
  /** Where it was opened. What opens between two places belongs to the next. */
  standsOn?: ViewParams;
}

/** One screen on a layer. */
export interface ViewParams extends ScreenRequest {
  /** How long the player has seen it. */
  secondsSeen: number;
  /** False once the removal is complete. */
  valid: boolean;
  /** Null while the prefab loads. */
  node: Node | null;
}
