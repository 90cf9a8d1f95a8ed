import { type Blueprint, instantiate, isValid, type Node, Skeleton, Sprite } from '@/engine';
import { veltro } from '@/framework/veltro';
import { ApproachType } from '@/model/EnumLocator';
import { LudoSkin } from '../../board/LudoSkin';
import { componentAt, nodeAt } from '../../board/nodeAt';
import { LudoAgent } from '../../offline/client/LudoAgent';
import { isNestGrid, rotationOfSeat } from '../../rules/LudoHelper';
import { isGoldRush } from '../entrance';
import { getSelfSeatNoOnServer } from '../seating';
import { boardPicture, boardTopping } from './ChessboardView.layout';
import type { ChessboardViewReflex } from './ChessboardViewReflex';
import type { ChessCamp } from './ChessCamp';
import { BASIC_BOARD_ID, chooseBoard } from './equipment';

/** These turn as a whole. The others have art that must stay upright, and only swap their yards' colours. */
const TURNING_BOARDS = [BASIC_BOARD_ID, 104007];
/** Gold Rush shows its stakes in a decoration's usual place, over the board. */
const BELOW_THE_BOARD = -430;

/** Plays a board's fireworks. */
export class LudoCelebrate {
  private skeleton: Skeleton | null = null;

  get isValid(): boolean {
    return this.skeleton !== null;
  }

  mount(node: Node | null): void {
    if (isValid(node)) this.skeleton = node.getComponent(Skeleton);
  }

  play(): void {
    if (!this.skeleton) return;
    this.skeleton.node.active = true;
    void this.skeleton.play('action');
    veltro.audio.playEffect(`audios/${this.skeleton.node.name}`);
  }
}

const approachOf = (id: number) => (TURNING_BOARDS.includes(id) ? ApproachType.Rotation : ApproachType.Translation);

/** Everything of the board that comes from its skin, turned so that the player's yard is at the bottom. */
export class BoardScenery {
  readonly celebrate = new LudoCelebrate();
  /** Settles when there is a board to see, if only the basic one. */
  readonly arrival: Promise<void>;
  declare private arrive: () => void;

  constructor(private readonly board: ChessboardViewReflex) {
    this.arrival = new Promise((resolve) => {
      this.arrive = resolve;
    });
  }

  /** Gives the id of the board that it chose. */
  renderBgSkins(ownerId?: string): number {
    const { boardBg, boardTop, camps, blitzTag } = this.board;
    const id = chooseBoard(ownerId);
    const skin = new LudoSkin(id);
    const turns = rotationOfSeat(getSelfSeatNoOnServer());
    LudoAgent.inst.skin = skin;
    for (const layer of [...boardBg.children, ...boardTop.children]) layer.active = false;

    // The basic board is at hand, and stands in until the chosen one has arrived.
    const standIn = id === BASIC_BOARD_ID ? undefined : this.showPicture(new LudoSkin(BASIC_BOARD_ID));
    const picture = this.showPicture(skin, () => standIn?.destroy());
    const turnsWhole = approachOf(id) === ApproachType.Rotation;
    picture.angle = turnsWhole ? -90 * turns : 0;
    for (const part of picture.children) part.angle = -picture.angle;

    camps.rotate(turns);
    camps.walk((camp) => {
      camp.setSkin(skin);
      furnishYard(nodeAt(picture, `camp-${turnsWhole ? camp.camp : camp.seat}`), camp, skin);
    });
    for (const arrow of blitzTag.children) {
      const load = arrow.name.includes('turn') ? skin.loadDecorTurnTeleport : skin.loadDecorStraightTeleport;
      load(arrow.getOrAddComponent(Sprite));
    }
    const topping = show(boardTop, boardTopping(id));
    skin.loadCentre(componentAt(topping, 'Centre', Sprite));
    this.celebrate.mount(nodeAt(topping, 'Celebrate/sp-fireworks'));
    return id;
  }

  private showPicture(skin: LudoSkin, onArrived?: () => void): Node {
    const picture = show(this.board.boardBg, boardPicture(skin.boardId), wakeDecorations);
    skin.loadRoomBg(componentAt(picture, `bg-${skin.boardId}`, Sprite));
    skin.loadImage(componentAt(picture, 'skin-bg', Sprite), 'board', () => {
      this.arrive();
      onArrived?.();
    });
    return picture;
  }
}

/** Shows the child that a blueprint describes, on top of its siblings, and builds it the first time. */
function show(parent: Node, blueprint: Blueprint, onBuilt?: (node: Node) => void): Node {
  const known = parent.child(blueprint.name);
  const node = known ?? instantiate(blueprint);
  node.active = true;
  parent.insertChild(node, parent.children.length);
  if (!known) onBuilt?.(node);
  return node;
}

function furnishYard(yard: Node, camp: ChessCamp, skin: LudoSkin): void {
  skin.loadNest(componentAt(yard, 'Skin', Sprite), camp.camp);
  for (const nest of camp.steps.filter(({ index }) => isNestGrid(index))) {
    const spot = componentAt(yard, `step-${nest.index}`, Sprite);
    skin.loadNestSpot(spot, camp.camp);
    nest.syncPos(spot.node.worldPosition);
  }
}

function wakeDecorations(picture: Node): void {
  for (const toy of nodeAt(picture, 'Interact').children) {
    const skeleton = toy.getComponentInChildren(Skeleton);
    if (isGoldRush()) toy.y = BELOW_THE_BOARD;
    void skeleton?.play('standby', true);
    toy.on('touch-end', () => skeleton && poke(skeleton));
  }
}

async function poke(skeleton: Skeleton): Promise<void> {
  if (skeleton.animation !== 'standby') return;
  veltro.audio.playEffect(`audios/${skeleton.node.name}`);
  await skeleton.play('running');
  if (skeleton.isValid) void skeleton.play('standby', true);
}
