import { instantiate, type Node, type Prefab } from '@/engine';
import { MsgType } from '@/model/records/chatRecords';
import { SubChatItemBase } from '../items/SubChatItemBase';

const SLOTS = {
  [MsgType.String]: 'NormalStringMsgPrefab',
  [MsgType.Emoji]: 'NormalStringMsgPrefab',
  [MsgType.System]: 'SystemMsgPrefab',
  [MsgType.ShareHero]: 'ShareHeroMsgPrefab',
  [MsgType.Play]: 'PlayMsgPrefab',
  [MsgType.RaceInvite]: 'RaceInviteMsgPrefab',
} as const;

export type BodyPrefabs = Record<(typeof SLOTS)[MsgType], Prefab>;

/** The message bodies that no row shows, by kind. They wait hidden under one node, and end with it. */
export class BodyPool {
  private readonly _msgTypeNodePool = new Map<MsgType, SubChatItemBase[]>();

  constructor(
    private readonly shelf: Node,
    private readonly prefabs: BodyPrefabs,
  ) {}

  /** A kind that it does not know is shown as text. */
  take(kind: MsgType): SubChatItemBase {
    const prefab = this.prefabs[SLOTS[kind] ?? SLOTS[MsgType.String]];
    const body = this._msgTypeNodePool.get(kind)?.pop() ?? instantiate(prefab).getOrAddComponent(SubChatItemBase);
    body.node.active = true;
    return body;
  }

  put(kind: MsgType, body: SubChatItemBase): void {
    body.node.active = false;
    this.shelf.addChild(body.node);
    this._msgTypeNodePool.set(kind, [...(this._msgTypeNodePool.get(kind) ?? []), body]);
  }
}
