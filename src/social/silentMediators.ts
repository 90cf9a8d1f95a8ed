/*
 * Names two mediators that add nothing to SilentMediator.
 */
import { SilentMediator } from '@/framework/mvc/Mediator';

export class FacebookGuideMediator extends SilentMediator {}
export class CrushSpouseViewMediator extends SilentMediator {}
