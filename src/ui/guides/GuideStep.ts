import type { Size, Vec2 } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';

export enum GuideType {
  None = 0,
  FullScreen = 1,
  NonFullScreen = 2,
  Highlight = 3,
}

export enum GuideInteractiveType {
  /** A tap on a target presses the real button, and goes on. */
  ButtonClick = 0,
  /** A tap on a target only goes on. */
  HighlightArea = 1,
}

export enum GuideHighlightShape {
  Rect = 0,
  Circle = 1,
  roundRect = 2,
}

/** One step of a guide. Places are from the middle of the screen. */
abstract class GuideStepBase {
  canSkip = false;
  /** Runs when the player goes on from this step; not on a skip, not on closing. */
  callback: () => void = () => {};
  /** Shows the guide character and her bubble. */
  guider = false;
  guiderPosition: Vec2 = { x: 0, y: 0 };
  guiderContinueBtnShow = false;
  private words = '';

  /** The bubble's text, given by its key: steps are made once, and the player may choose another language since. */
  get guiderContent(): string {
    return LanguageData.getLangByID(this.words);
  }
  set guiderContent(key: string) {
    this.words = key;
  }
}

/** Covers the whole screen, as the welcome does. */
export class GuideStepFullScreen extends GuideStepBase {
  readonly guideType = GuideType.FullScreen;
  clickScreenToNext = false;
  isWelcomeGuide = false;
}

/** Leaves the screen as it is, neither dimmed nor blocked. */
export class GuideStepNonFullScreen extends GuideStepBase {
  readonly guideType = GuideType.NonFullScreen;
}

/** Dims all but at most four targets. The lists that describe them share one index. */
export class GuideStepHighlight extends GuideStepBase {
  readonly guideType = GuideType.Highlight;
  clickScreenToNext = false;
  /** Paths from the top of the scene, looked up only when the step is shown. */
  buttonPath: string[] = [];
  highlightNodePath: string[] = [];
  roundRectRadius = 20;
  resetNodeShape: boolean[] = [];
  resetNodeShapeValue: GuideHighlightShape[] = [];
  resetNodeSize: boolean[] = [];
  resetNodeSizeValue: Size[] = [];
  /** Areas that are tied to no node. Any at all take the place of `highlightNodePath`. */
  customHLNum = 0;
  customHLPosition: Vec2[] = [];
  customHLShape: GuideHighlightShape[] = [];
  customHLSize: Size[] = [];

  constructor(readonly interactiveType: GuideInteractiveType) {
    super();
  }
}

export type GuideStep = GuideStepFullScreen | GuideStepNonFullScreen | GuideStepHighlight;
