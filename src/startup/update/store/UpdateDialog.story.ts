/*
 * Shows the dialog's two panels with sample data; the forced one needs no title or notes, since
 * its panel has no place for them.
 */
import type { Stories } from '@tools/gallery/story';
import { UIID } from '@/model/UIID';

const updateContext = 'Three new boards and a golden die.\nFriends can now join from a link.\nMatches start sooner.';

export default {
  normal: (stage) =>
    stage.open(UIID.UpdateDialog, {
      needUpdate: true,
      forceUpdate: false,
      updateTitle: 'Version 1.1 is here',
      updateContext,
    }),
  forced: (stage) => stage.open(UIID.UpdateDialog, { needUpdate: true, forceUpdate: true }),
} satisfies Stories;
