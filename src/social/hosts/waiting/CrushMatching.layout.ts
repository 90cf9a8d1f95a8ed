import type { CrushAnchor } from '@/net/api/chat';
import { FULL_SCREEN, prefab } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { connecting } from './connecting.layout';

export class RelatedCrushMatching extends bindingOf(
  prefab('CrushMatching', FULL_SCREEN, ...connecting()),
)<CrushAnchor> {}
