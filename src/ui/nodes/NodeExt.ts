import {
  Button,
  type Color,
  type Component,
  EditBox,
  Graphics,
  Label,
  Layout,
  Mask,
  Node,
  PageView,
  ProgressBar,
  RichText,
  ScrollView,
  Sprite,
  Toggle,
  Widget,
} from '@/engine';

const COMPONENTS = {
  uiLabel: Label,
  uiRichText: RichText,
  uiSprite: Sprite,
  uiButton: Button,
  uiToggle: Toggle,
  uiEditBox: EditBox,
  uiLayout: Layout,
  uiPageView: PageView,
  uiScrollView: ScrollView,
  uiProgressBar: ProgressBar,
  uiWidget: Widget,
  uiMask: Mask,
  uiGraphics: Graphics,
};

type ComponentAccessors = {
  readonly [Name in keyof typeof COMPONENTS]: InstanceType<(typeof COMPONENTS)[Name]> | null;
};

declare module '@/engine/Node' {
  interface Node extends ComponentAccessors {
    /** Size, anchor and opacity live on the node, so both give the node itself. */
    readonly uiTransform: Node;
    readonly uiOpacity: Node;
    /** The colour of the node's graphic. */
    color: Color | undefined;
    /** Writes the angle but reads `angle_y`, so that every tween step of a spinner or a wobble starts from 0. */
    angle_z: number;
    /** The third dimension is kept, but the scene is flat. */
    z: number;
    scale_z: number;
    angle_x: number;
    angle_y: number;
  }
}

function define<T>(name: string, get: (node: Node) => T, set?: (node: Node, value: T) => void): void {
  Object.defineProperty(Node.prototype, name, {
    configurable: true,
    get(this: Node) {
      return get(this);
    },
    set(this: Node, value: T) {
      set?.(this, value);
    },
  });
}

for (const [name, kind] of Object.entries(COMPONENTS)) define(name, (node) => node.getComponent<Component>(kind));
for (const name of ['uiTransform', 'uiOpacity']) define(name, (node) => node);
Object.assign(Node.prototype, { z: 0, scale_z: 1, angle_x: 0, angle_y: 0 });

define(
  'color',
  (node) => node.graphic?.color,
  (node, color) => {
    if (node.graphic && color) node.graphic.color = color;
  },
);

define(
  'angle_z',
  (node) => node.angle_y,
  (node, angle) => {
    node.angle = angle;
  },
);
