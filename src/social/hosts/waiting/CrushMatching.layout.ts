/*
 * Derives a base class for the waiting screen from the shared parts, with the host as its
 * parameter.
 */
import type { CrushAnchor } from '@/net/api/chat';
import { fullScreen } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { connecting } from './connecting.layout';

export class RelatedCrushMatching extends bindingOf(fullScreen('CrushMatching', ...connecting()))<CrushAnchor> {}
