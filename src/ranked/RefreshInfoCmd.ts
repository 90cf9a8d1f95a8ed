import { Command } from '@/framework/mvc/Command';
import { veltro } from '@/framework/veltro';

/** A season or a week has ended, or the ladder has opened or closed: whatever shows that is read again. */
export class RefreshInfoCmd extends Command<'APP_RankMatch_RefreshInfo'> {
  execute(): void {
    void veltro.gui.reload();
  }
}
