import { type Asset, isValid, type Skeleton, type Sprite, type Vec2 } from '@/engine';
import { setting } from '@/framework/settings';
import { veltro } from '@/framework/veltro';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { type BoardMeasures, NestQuadrant, type Point } from '../rules/geometry';
import type { CampIndex } from '../rules/LudoDefine';
import { ofCamp } from '../rules/LudoHelper';
import { ResOfGrid } from './boardPictures';
import { GetAtlasName, skeletonFromFiles } from './remoteSkeleton';

export interface BoardConfig extends BoardMeasures {
  /** The board picture's offset from the centre. */
  readonly bg: Point;
  /** Each yard's distance from the centre. */
  readonly nest: Point;
  /** Measures of the art that no board reads: a waiting piece, a seat, and the places in the goal. */
  readonly nestPiece: Point;
  readonly player: Point;
  readonly finals: readonly Point[];
  /** By camp, the name of an animated decoration, or nothing. */
  readonly interact: readonly string[];
}

export const BASIC_BOARD: BoardConfig = {
  center: [0, 0],
  bg: [0, 0],
  gridSize: 45.5,
  nest: [206, 206],
  nestPiece: [36, 36],
  player: [50, 240],
  // biome-ignore format: five points
  finals: [[0, 0], [0, 20], [0, -20], [-50, -20], [50, -20]],
  interact: ['', '', '', ''],
};

export const BoardConfigs: Readonly<Record<number, BoardConfig>> = {
  104000: BASIC_BOARD,
  104004: { ...BASIC_BOARD, bg: [0, 124], gridSize: 46.5, nest: [202, 201], nestPiece: [38, 38] },
};

/** The middle of the yard in a camp's corner. */
export function yardPlace({ center, nest }: BoardConfig, corner: CampIndex): Vec2 {
  const [across, up] = ofCamp(NestQuadrant, corner);
  return { x: center[0] + across * nest[0], y: center[1] + up * nest[1] };
}

/** One board's measures and pictures. No load fails loudly, and what arrives too late is dropped. */
export class LudoSkin {
  static readonly ResOfGrid = ResOfGrid;
  static readonly GetAtlasName = GetAtlasName;

  /** Most boards have none, and serve only for their pictures. */
  readonly config: BoardConfig | undefined;

  constructor(readonly boardId: number) {
    this.config = BoardConfigs[boardId];
  }

  loadImage(sprite: Sprite, name: string, onDone?: () => void): void {
    const isReserved = sprite.reserve();
    void ResCtrl.Ins.getChessboardSkinAsync(name, this.boardId).then((frame) => {
      if (!isReserved()) return;
      sprite.spriteFrame = frame;
      onDone?.();
    });
  }

  loadRoomBg = (sprite: Sprite) => this.loadImage(sprite, 'room');
  loadBoardBg = (sprite: Sprite) => this.loadImage(sprite, 'board');
  /** The medal in the middle of the four goals. */
  loadCentre = (sprite: Sprite) => this.loadImage(sprite, 'sp-centre');
  loadNest = (sprite: Sprite, camp: CampIndex) => this.loadImage(sprite, `sp-camp-${camp}`);
  /** The disc on which one piece waits in its yard. */
  loadNestSpot = (sprite: Sprite, camp: CampIndex) => this.loadImage(sprite, `sp-spot-${camp}`);
  loadDecorStraightTeleport = (sprite: Sprite) => this.loadImage(sprite, 'sp-straight-teleport');
  loadDecorTurnTeleport = (sprite: Sprite) => this.loadImage(sprite, 'sp-turn-teleport');
  loadDecorObstacle = (sprite: Sprite) => this.loadImage(sprite, 'sp-obstacle');

  loadGrid(sprite: Sprite, gid: number, camp: CampIndex): void {
    const name = ResOfGrid(gid, camp);
    if (name) this.loadImage(sprite, name);
  }

  loadInteract(skeleton: Skeleton, camp: CampIndex): void {
    const name = this.config?.interact[camp];
    if (name) void this.loadSkeleton(skeleton, name, 'standby');
  }

  makeUrl(name: string): string {
    return `${setting('BOARD_SKIN_STORAGE')}skin/board/${this.boardId}/${name}?version=${veltro.config.game.version}`;
  }

  loadRemoteAsync(url: string, ext = '.png'): Promise<Asset | null> {
    return new Promise((resolve) => veltro.res.loadRemote(url, { ext }, (_error, asset) => resolve(asset ?? null)));
  }

  /** From the skin storage if it has all three files, else from the game's own. */
  async loadSkeleton(skeleton: Skeleton, name: string, animation?: string): Promise<void> {
    const fetch = (ending: string, ext = ending) => this.loadRemoteAsync(this.makeUrl(name + ending), ext);
    const files = await Promise.all([fetch('.png'), fetch('.atlas', '.txt'), fetch('.json')]);
    const data =
      skeletonFromFiles(...files) ?? (await ResCtrl.Ins.getCommonSpineAsync(`texture/chessboard/spines/${name}`));
    if (!data || !isValid(skeleton)) return;
    skeleton.skeletonData = data;
    if (animation) void skeleton.play(animation, true);
  }
}
