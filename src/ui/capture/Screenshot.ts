import {
  Camera,
  DESIGN_SIZE,
  director,
  Layers,
  Node,
  type Rect,
  RenderTexture,
  type Size,
  screen,
  screenVisibility,
  type Vec2,
} from '@/engine';

export type ImageType = 'png' | 'jpeg';

export interface CaptureOptions {
  /** True, the default, captures all that the camera sees; false, the node alone on a clear ground. */
  useRawCamera?: boolean;
  /** Gives the size of the area; the node's own by default. */
  rect?: Size;
  /** The picture's width in pixels, or its height with `heightFirst`. */
  firstSize?: number;
  heightFirst?: boolean;
  /** Width over height. The side that `heightFirst` names stays. */
  aspect?: number;
  flapY?: boolean;
}

const BYTES_PER_PIXEL = 4;
const SHARE_ASPECT = 5 / 4;

const oldLayers = new WeakMap<Node, Layers>();

const afterComma = (address: string) => address.slice(address.indexOf(',') + 1);

function moveToLayer(node: Node, layer?: Layers): void {
  const old = oldLayers.get(node) ?? node.layer;
  node.layer = layer ?? old;
  if (layer === undefined) oldLayers.delete(node);
  else oldLayers.set(node, old);
}

/** Turns what is drawn into textures and images. The caller owns every texture. Pixels need a renderer. */
export class Screenshot {
  /**
   * Draws `rect` of the view (from its bottom left; all of it by default) at `scale` pixels a unit.
   * With `flipY` the first row of pixels is the top one, as in an image file.
   */
  static capture(
    root: Node | null,
    camera: Camera,
    rect?: Rect,
    scale = 1,
    position?: Vec2,
    useRawCamera = false,
    flipY = true,
  ): RenderTexture {
    const view = screen.size;
    const area = rect ?? { x: 0, y: 0, ...view };
    const centre = (useRawCamera ? undefined : position) ?? camera.node.worldPosition;
    const node = new Node('CaptureCamera');
    node.setPosition(
      centre.x + area.x + (area.width - view.width) / 2,
      centre.y + area.y + (area.height - view.height) / 2,
    );
    node.scale_y = flipY ? 1 : -1;
    const targetTexture = new RenderTexture(area.width * scale, area.height * scale);
    const subject = useRawCamera ? camera.subject : root;
    const alone = useRawCamera ? null : root;
    const visibility = alone ? Layers.CAPTURE : camera.visibility;
    if (alone) Screenshot.setChildLayer(alone, Layers.CAPTURE);
    node.addComponent(Camera, { targetTexture, subject, visibility, orthoHeight: area.height / 2 }).render();
    if (alone) Screenshot.setChildLayer(alone);
    node.destroy();
    return targetTexture;
  }

  /** Moves the active part of a subtree onto `layer`, or without one back. The node itself moves only at depth 0. */
  static setChildLayer(node: Node, layer?: Layers, depth = 0): void {
    if (depth === 0) moveToLayer(node, layer);
    for (const child of node.children) if (child.active) Screenshot.setChildLayer(child, layer);
  }

  static captureUI2Texture(node: Node, camera: Camera, options: CaptureOptions = {}): RenderTexture {
    const { useRawCamera = true, firstSize, heightFirst, aspect, flapY } = options;
    let { width, height } = options.rect ?? node.worldBounds;
    if (aspect && heightFirst) width = height * aspect;
    else if (aspect) height = width / aspect;
    const scale = firstSize ? firstSize / (heightFirst ? height : width) : 1;
    const { x, y } = node.worldPosition;
    const area = { x: x - node.anchor_x * width, y: y - node.anchor_y * height, width, height };
    return Screenshot.capture(node, camera, area, scale, director.scene.worldPosition, useRawCamera, flapY);
  }

  static captureCameraToTexture(camera: Camera): RenderTexture {
    return Screenshot.capture(null, camera, undefined, 1, undefined, true, true);
  }

  /** The whole frame, in the page's pixels. */
  static captureFullScreen(): RenderTexture {
    const node = new Node('CaptureCamera');
    node.position = director.scene.worldPosition;
    const camera = node.addComponent(Camera, { visibility: screenVisibility() });
    const texture = Screenshot.capture(null, camera, undefined, screen.zoom);
    node.destroy();
    return texture;
  }

  static captureFullScreenToImage(bare = false, quality = 1): string | null {
    return Screenshot.consume(Screenshot.captureFullScreen(), 'jpeg', bare, quality);
  }

  /** Bare Base64 in the shape that share cards want. */
  static captureWechatShareImage(
    node: Node,
    camera: Camera,
    type: ImageType = 'png',
    heightFirst = true,
    firstSize = 400,
    quality = 1,
  ): string | null {
    const texture = Screenshot.captureUI2Texture(node, camera, { heightFirst, firstSize, aspect: SHARE_ASPECT });
    return Screenshot.consume(texture, type, true, quality);
  }

  static textureToImage(
    texture: RenderTexture,
    type: ImageType = 'png',
    bare = false,
    quality = 1,
    flipY = false,
  ): string | null {
    const pixels = Screenshot.readTexturePixels(texture);
    return pixels && Screenshot.toBase64Image(pixels, texture, type, bare, quality, flipY);
  }

  /** RGBA, row by row. Null when the texture has no pixels or the buffer is too short. */
  static readTexturePixels(texture: RenderTexture, rect?: Rect, buffer?: Uint8Array): Uint8Array | null {
    const { x, y, width, height } = rect ?? { x: 0, y: 0, width: texture.width, height: texture.height };
    const area = { x: Math.floor(x), y: Math.floor(y), width: Math.floor(width), height: Math.floor(height) };
    const needed = area.width * area.height * BYTES_PER_PIXEL;
    const target = buffer ?? new Uint8Array(needed);
    const pixels = target.length < needed ? null : texture.readPixels(area);
    if (!pixels) {
      console.error(target.length < needed ? `The buffer must hold ${needed} bytes` : 'The texture has no pixels');
      return null;
    }
    target.set(pixels);
    return target;
  }

  static toBase64Image(
    pixels: Uint8Array,
    size: Size,
    type: ImageType = 'png',
    bare = false,
    quality = 1,
    flipY = false,
  ): string | null {
    const sheet = new RenderTexture(size.width, size.height);
    const { pen, width, height } = sheet;
    if (!pen) return null;
    const image = pen.createImageData(width, height);
    const rowBytes = width * BYTES_PER_PIXEL;
    for (let row = 0; row < height; row++) {
      image.data.set(
        pixels.subarray(row * rowBytes, (row + 1) * rowBytes),
        (flipY ? height - 1 - row : row) * rowBytes,
      );
    }
    pen.putImageData(image, 0, 0);
    const address = Screenshot.canvasEncodeTexture(pen.canvas, type, quality);
    sheet.destroy();
    return bare ? afterComma(address) : address;
  }

  static canvasEncodeTexture(canvas: HTMLCanvasElement, type: ImageType = 'jpeg', quality?: number): string {
    return canvas.toDataURL(`image/${type}`, quality);
  }

  /** Downloads an area of the texture's middle, where the design frame lies. */
  static cropping(texture: RenderTexture, rect: Rect): void {
    const visibleWidth = Math.min((texture.height * DESIGN_SIZE.width) / DESIGN_SIZE.height, texture.width);
    const pixels = Screenshot.readTexturePixels(texture, { ...rect, x: (texture.width - visibleWidth) / 2 + rect.x });
    const address = pixels && Screenshot.toBase64Image(pixels, rect);
    if (address) Screenshot.downloadImage(address);
  }

  /** Takes a data address or bare Base64. Does nothing outside a browser. */
  static downloadImage(image: string, type: ImageType = 'png', name = 'image'): void {
    if (typeof document === 'undefined') return;
    const link = document.createElement('a');
    link.href = `data:image/${type};base64,${afterComma(image)}`;
    link.download = name + (type === 'jpeg' ? '.jpg' : '.png');
    link.click();
  }

  private static consume(texture: RenderTexture, type: ImageType, bare: boolean, quality: number): string | null {
    const image = Screenshot.textureToImage(texture, type, bare, quality);
    texture.destroy();
    return image;
  }
}
