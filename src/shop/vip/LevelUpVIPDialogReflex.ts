import { RelatedLevelUpVIPDialog } from './dialogs.layout';

/** Congratulates a player whose new level has brought free days of membership. */
export class LevelUpVIPDialogReflex extends RelatedLevelUpVIPDialog {}
