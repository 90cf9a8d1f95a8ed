/*
 * Lays out the loading screen and ties its bar and labels to a view-model record, so the screen's
 * code only has to write to its `data`. That record must be registered under `LOADING_TAG` for the
 * bindings to find it. The updater sits on the root node and so arrives together with the screen.
 */
import { bindText } from '@/framework/vm/VMLabel';
import { bindProgress } from '@/framework/vm/VMProgress';
import { backdrop, COLORS, FULL_SCREEN, group, label, plate, prefab, progressBar, skeleton, use } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { ZipHotUpdateView } from '../update/zip/ZipHotUpdateView';
import { customerButton, fixButton, logo, stamp } from './title.layout';

/** The view-model tag of the screen's `data`. */
export const LOADING_TAG = 'LOADING';

/**
 * The bar follows `finished` and `total`, while the percentage is a ready-made text such as
 * `62.50` for 5 of 8. The two can therefore differ for a while when the total grows.
 */
export interface LoadingData {
  finished: number;
  total: number;
  progress: string;
  prompt: string;
}

/**
 * Adds the tag to the framework's own list of view models, which lets the compiler check paths
 * such as `LOADING.finished`.
 */
declare module '@/framework/vm/VM' {
  interface ViewModels {
    [LOADING_TAG]: LoadingData;
  }
}

/**
 * `as const` keeps the exact path as the type; without it the result would be a mere string.
 */
const field = (name: keyof LoadingData) => `${LOADING_TAG}.${name}` as const;

/**
 * The parts that `FULL_SCREEN` brings are repeated in `with`, since the new list would otherwise
 * replace them.
 */
const layout = prefab(
  'Loading',
  { ...FULL_SCREEN, with: [...(FULL_SCREEN.with ?? []), use(ZipHotUpdateView)] },
  backdrop(),
  stamp(),
  logo({ y: 170 }),
  group(
    'Status',
    { w: 600, h: 260, pin: { bottom: 110 } },
    skeleton('Runner', { src: 'loading/spine/runner', animation: 'hop', y: 62 }),
    plate('Rim', { w: 572, h: 52, color: '#8F6BF5' }),
    progressBar(
      'bar',
      { w: 560, h: 40, tone: 'yellow', with: [bindProgress(field('finished'), field('total'))] },
      label('percentTxt', { size: 24, outline: 'night', w: 200, with: [bindText(field('progress'), '{{0}}%')] }),
    ),
    label('promptTxt', { y: -66, w: 660, size: 28, color: COLORS.mist, with: [bindText(field('prompt'))] }),
  ),
  customerButton(),
  fixButton(),
);

export class RelatedLoading extends bindingOf(layout)<undefined> {}
