import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { BaseReflection } from '@/ui/view/BaseReflection';

/** A waiting pop-up that is still loading would never hear that its invitation has failed, and wait for ever. */
export function closeUnreadyWait(): void {
  const { gui } = veltro;
  const isListening = gui.get(UIID.CrushMatching)?.getComponent(BaseReflection)?.created;
  if (gui.has(UIID.CrushMatching) && !isListening) gui.remove(UIID.CrushMatching);
}
