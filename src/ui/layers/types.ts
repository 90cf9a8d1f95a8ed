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

/** A screen's entry in the registry. */
export interface ScreenConfig {
  layer: LayerType;
  /** The prefab's address, which also identifies the screen on its layer. */
  prefab: string;
  /** The default bundle when absent. */
  bundle?: string;
  /** Dims what lies beneath and blocks its input. The UI layer ignores it. */
  mask?: boolean;
  /** A tap beside the screen closes it. */
  vacancy?: boolean;
  /** False keeps the node for the next opening. */
  destroy?: boolean;
}
