/*
 * Opens the host list, picks the second host and opens the list again.
 */
import type { Stories } from '@tools/gallery/story';
import { ServiceChooser } from './ServiceChooser';

export default {
  async choosing(stage) {
    stage.show(ServiceChooser);
    for (const path of ['dropdown', 'Host 10.0.2.2', 'dropdown']) await stage.tap(path);
  },
} satisfies Stories;
