/*
 * Gallery views of the report dialog, one untouched and one with its text and name at their
 * extremes.
 */
import type { Stories } from '@tools/gallery/story';
import { EditBox } from '@/engine';
import { UIID } from '@/model/UIID';

export default {
  empty: (stage) => stage.open(UIID.ReportDialog, { userId: '9000002', nickname: 'Omar' }),
  async full(stage) {
    // The tags and wide letters strain the name label; 4 times 40 characters overrun the limit of
    // 120.
    await stage.open(UIID.ReportDialog, { userId: '9000002', nickname: '<b>WWWWWWWWWWWWWWWWW</b>' });
    (await stage.find('msgIpt')).getComponent(EditBox)?.type('Rude words in the chat, all match long. '.repeat(4));
  },
} satisfies Stories;
