import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';

const { getLangByID } = LanguageData;

/** Says in the words of this key that the tournament is no more. The one button leaves its room. */
export function tellOfDisbanding(key: string): void {
  // The question whether to leave the room would keep this from showing.
  veltro.gui.remove(UIID.GeneralDialog);
  veltro.gui.open(UIID.GeneralDialog, {
    title: getLangByID('common_prompt_title_sys'),
    content: getLangByID(key),
    okWord: getLangByID('common_prompt_ok'),
    hideCancel: true,
    okFunc: () => Apps.facade.sendNotification(Notices.Race.APP_RACE_REQ_LEAVE_ROOM, Apps.raceMainProxy.raceId),
  });
}
