/*
 * Shows the launch failure notice in the gallery's language, with a retry that does nothing.
 */
import type { Stories } from '@tools/gallery/story';
import { showLaunchFailure } from './launchFailure';

export default {
  shown: (stage) => showLaunchFailure(stage.node, () => {}, stage.language),
} satisfies Stories;
