/*
 * Turns notices into calls on the mode selection view. A card whose checks have passed sends its
 * entrance id here, and the view takes over the search. The jump notices need no data, because
 * mode and player count are fixed by which notice is sent.
 */
import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { GameMatchingMode, TypePerson } from '@/model/EnumLocator';
import { Notices } from '@/model/Notices';
import type { SchemaView } from './SchemaView';

const { CLASSIC, QUICK, MAGIC, GOLD_RUSH } = GameMatchingMode;
const { P2, P4 } = TypePerson;

/** Brings mode selection its cards' requests, and other screens' wishes for a mode. */
export class SchemaMediator extends Mediator<SchemaView> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Schema.APP_SCHEMA_MATCHING]: (pid) => this.view.schemaMatching(pid),
    [Notices.Collect.APP_Collect_PropChangeNotify]: () => this.view.countCoupons(),
    // Sent by a card that finds the balance too high for its table.
    [Notices.Schema.AUTO_JUMP]: () => this.view.autoJump(),
    [Notices.Schema.JUMP_TO_BLITZ_2]: () => this.view.jumpTo(QUICK, P2),
    [Notices.Schema.JUMP_TO_BLITZ_4]: () => this.view.jumpTo(QUICK, P4),
    [Notices.Schema.JUMP_TO_CLASSIC_2]: () => this.view.jumpTo(CLASSIC, P2),
    [Notices.Schema.JUMP_TO_CLASSIC_4]: () => this.view.jumpTo(CLASSIC, P4),
    [Notices.Schema.JUMP_TO_GOLD_RUSH]: () => this.view.jumpTo(GOLD_RUSH, P4),
    [Notices.Schema.JUMP_TO_MAGIC]: () => this.view.jumpTo(MAGIC, P2),
  };
}
