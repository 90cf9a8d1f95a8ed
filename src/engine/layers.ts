/** What a node is drawn with. Each layer is a bit, so that a camera's visibility can name several. */
export enum Layers {
  /** The parent's layer, so that whatever is added to a tree is seen along with it. */
  Inherited = 0,
  /** Always on the screen. */
  DEFAULT = 1,
  UI = 2,
  CAPTURE = 4,
  /** Set up, and about to come on the screen. Nothing moves there until it is seen. */
  WINGS = 8,
  /** Seen by no camera. */
  HIDDEN = 16,
  ALL = DEFAULT | UI | CAPTURE,
}
