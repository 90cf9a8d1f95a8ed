import { veltro } from '@/framework/veltro';
import { GuideHighlightShape, GuideInteractiveType, type GuideStep, GuideStepHighlight } from './GuideStep';

const NOT_DONE = '0';

/** A guide's steps, by group. */
export class GuideConfig<Group extends number> {
  constructor(readonly GuideData: Partial<Record<Group, readonly GuideStep[]>>) {}

  getGuideSteps(group: Group): readonly GuideStep[] | undefined {
    return this.GuideData[group];
  }
}

/** A guide that each device sees once. */
export abstract class OnceOnlyGuideConfig<Group extends number> extends GuideConfig<Group> {
  /** False while the guide is under way. */
  Finished = true;
  HasGuided = false;

  constructor(
    /** The storage key of its done mark. */
    readonly mark: string,
    groups: GuideConfig<Group>['GuideData'],
  ) {
    super(groups);
  }

  get isMarkedDone(): boolean {
    return veltro.storage.get(this.mark, NOT_DONE) !== NOT_DONE;
  }

  finishGuide(): void {
    this.Finished = true;
    this.HasGuided = true;
  }
}

export interface StepOptions extends Partial<Omit<GuideStepHighlight, 'guideType' | 'interactiveType'>> {
  /** Of every target. */
  shape?: GuideHighlightShape;
}

const stepOf =
  (type: GuideInteractiveType, list: 'buttonPath' | 'highlightNodePath') =>
  (paths: string | string[], textKey: string, bubbleY: number, { shape, ...options }: StepOptions = {}) => {
    const step = new GuideStepHighlight(type);
    step[list] = [paths].flat();
    step.resetNodeShape = step[list].map(() => shape !== undefined);
    step.resetNodeShapeValue = step[list].map(() => shape ?? GuideHighlightShape.Rect);
    step.guider = true;
    step.guiderPosition = { x: 0, y: bubbleY };
    step.guiderContent = textKey;
    return Object.assign(step, options);
  };

/** A step in which the player presses a real button. */
export const press = stepOf(GuideInteractiveType.ButtonClick, 'buttonPath');
/** A step that only points something out. */
export const pointOut = stepOf(GuideInteractiveType.HighlightArea, 'highlightNodePath');
