import { clamp, type PlacedPicture, pictures, QuadGraphic } from '@/engine';
import '@/ui/nodes/NodeExt';
import { AT_REST, add, combine, cross, dot, type Pose, rotate, scale, turnAbout, UP, type Vec3 } from './space';
import { project, TO_CAMERA, TO_LIGHT } from './view';

/** Where each face looks, from 1 to 6. */
const NORMALS: readonly Vec3[] = [
  [0, -1, 0],
  [-1, 0, 0],
  [0, 0, 1],
  [0, 0, -1],
  [1, 0, 0],
  [0, 1, 0],
];

/** The edge along which a face's picture lies. */
const edgeOf = ([x]: Vec3): Vec3 => (x === 0 ? [1, 0, 0] : [0, 0, 1]);

const SHADOW = 'ui/gui/diceGame/scene/shadow';
const faceAddress = (index: number) => `ui/gui/diceGame/scene/face-${index + 1}`;

/** Faces reach a little past their edges, so that no hairline shows between two of them. */
const OVERLAP = 1.012;
/** Few, since the canvas painter keeps a copy of a picture for each of its tints. */
const SHADES = 14;
const DARKEST = [150, 138, 186];

function tintOf(normal: Vec3): string {
  const light = Math.round(clamp(0.38 + 0.72 * dot(normal, TO_LIGHT), 0, 1) * SHADES) / SHADES;
  return `#${DARKEST.map((dark) => Math.round(dark + (255 - dark) * light).toString(16)).join('')}`;
}

/** A picture stretched over the parallelogram about `centre` with these two sides. None while it is still loading. */
function patch(address: string, centre: Vec3, sides: [Vec3, Vec3], color: string, alpha = 1): PlacedPicture[] {
  const frame = pictures.source.get(address);
  if (!frame) return [];
  const [at, across, up] = [
    project(centre),
    project(scale(sides[0], 1 / frame.width)),
    project(scale(sides[1], 1 / frame.height)),
  ];
  const matrix = { a: across.x, b: across.y, c: up.x, d: up.y, tx: at.x, ty: at.y };
  return [{ frame, matrix, color, alpha, blend: 'normal' }];
}

/** A cube with an edge of 1, and its shadow. The node stands on the scene's origin, and its `angle_y` turns the cube. */
export class DieModel extends QuadGraphic {
  static assetsOf(): string[] {
    return [SHADOW, ...NORMALS.map((_, index) => faceAddress(index))];
  }

  pose: Pose = AT_REST;
  quads: PlacedPicture[] = [];

  /** The number on the face that points most nearly up. */
  get topFace(): number {
    const heights = NORMALS.map((normal) => dot(rotate(normal, this.pose.rotation), UP));
    return heights.indexOf(Math.max(...heights)) + 1;
  }

  override onLoad(): void {
    for (const address of DieModel.assetsOf()) void pictures.source.load(address);
  }

  override lateUpdate(): void {
    this.quads = [...this.shadow(), ...this.visibleFaces()];
    this.redraw();
  }

  /** It grows and pales as the die rises. */
  private shadow(): PlacedPicture[] {
    const [x, height, z] = this.pose.position;
    const size = 2 + height * 0.25;
    const centre = add([x, 0, z], scale([TO_LIGHT[0], 0, TO_LIGHT[2]], -height * 0.7));
    return patch(
      SHADOW,
      centre,
      [
        [size, 0, 0],
        [0, 0, -size],
      ],
      '#FFFFFF',
      1 / (0.6 + Math.max(height, 0.4)),
    );
  }

  /** Those turned to the camera never cover one another, so their order is of no account. */
  private visibleFaces(): PlacedPicture[] {
    const rotation = combine(this.pose.rotation, turnAbout(UP, this.node.angle_y));
    return NORMALS.flatMap((ownNormal, index) => {
      const normal = rotate(ownNormal, rotation);
      if (dot(normal, TO_CAMERA) <= 0) return [];
      const edge = scale(rotate(edgeOf(ownNormal), rotation), OVERLAP);
      const centre = add(this.pose.position, scale(normal, 0.5));
      return patch(faceAddress(index), centre, [edge, cross(normal, edge)], tintOf(normal));
    });
  }
}
