import type { Rect, Size } from '../math';
import { type Bitmap, type DrawList, Placement, Quad } from './DrawList';
import { bytesOf, type Painter } from './Painter';
import { QuadMesh } from './QuadMesh';
import { QuadProgram } from './QuadProgram';
import { TEXTURE_SLOTS } from './quadShader';

/** A bitmap's copy on the graphics card. */
interface CardTexture extends Size {
  readonly handle: WebGLTexture;
}

/** Quads that follow each other and share a set of textures: one draw call. */
interface Batch {
  readonly first: number;
  count: number;
  readonly textures: CardTexture[];
}

function slotIn({ textures }: Batch, texture: CardTexture): number {
  const slot = textures.indexOf(texture);
  return slot < 0 ? textures.push(texture) - 1 : slot;
}

const EMULATORS = /swiftshader|llvmpipe|softpipe|software|basic render/i;

/** Only the name tells: browsers grant an emulated context even to a page that asks for no major caveat. */
function isEmulated(gl: WebGL2RenderingContext): boolean {
  const name = gl.getExtension('WEBGL_debug_renderer_info')?.UNMASKED_RENDERER_WEBGL ?? gl.RENDERER;
  return EMULATORS.test(String(gl.getParameter(name)));
}

/** All that a context needs to draw quads, and loses when it is lost. Colours are premultiplied throughout. */
function equip(gl: WebGL2RenderingContext) {
  gl.enable(gl.BLEND);
  gl.blendFunc(gl.ONE, gl.ONE_MINUS_SRC_ALPHA);
  gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, true);
  return { program: new QuadProgram(gl), mesh: new QuadMesh(gl), textures: new Map<Bitmap, CardTexture>() };
}

/** Paints with WebGL 2: one shader, one mesh, and a texture for each bitmap in use. */
export class WebGlPainter implements Painter {
  readonly canvas = document.createElement('canvas');
  uploads = 0;
  isBlank = true;
  private readonly gl: WebGL2RenderingContext;
  private card: ReturnType<typeof equip>;

  /** Fails on a device without WebGL 2, and on one that emulates it if a graphics card is asked for. */
  constructor({ needsCard }: { needsCard: boolean }) {
    const gl = this.canvas.getContext('webgl2', { alpha: false, antialias: false, depth: false });
    if (!gl) throw new Error('WebGL 2 is not available');
    if (needsCard && isEmulated(gl)) throw new Error('WebGL is emulated');
    this.gl = gl;
    this.card = equip(gl);
    // A browser gives the context back only to a page that objects to its loss.
    this.canvas.addEventListener('webglcontextlost', (event) => event.preventDefault());
    this.canvas.addEventListener('webglcontextrestored', () => {
      this.card = equip(gl);
      this.isBlank = true;
    });
  }

  get textureBytes(): number {
    return bytesOf([...this.card.textures.values()]);
  }

  get bufferBytes(): number {
    return this.card.mesh.bytes;
  }

  get textureCount(): number {
    return this.card.textures.size;
  }

  get isLost(): boolean {
    return this.gl.isContextLost() || this.card.program.isBroken;
  }

  resize(width: number, height: number): void {
    Object.assign(this.canvas, { width, height });
    this.isBlank = true;
  }

  paint(list: DrawList): number {
    const { gl, canvas, card } = this;
    const batches = this.pack(list);
    if (!card.program.use(canvas.width, canvas.height)) return 0;
    gl.viewport(0, 0, gl.drawingBufferWidth, gl.drawingBufferHeight);
    gl.clear(gl.COLOR_BUFFER_BIT);
    for (const { first, count, textures } of batches) {
      for (const [slot, { handle }] of textures.entries()) {
        gl.activeTexture(gl.TEXTURE0 + slot);
        gl.bindTexture(gl.TEXTURE_2D, handle);
      }
      card.mesh.draw(first, count);
    }
    this.isBlank = false;
    return batches.length;
  }

  /** Drivers put off much of their work until a first draw, so one pixel is drawn. */
  prepare(bitmap: Bitmap): void {
    const clip = { left: 0, top: 0, right: 1, bottom: 1, shape: undefined };
    this.paint([new Quad(new Placement(), bitmap, { x: 0, y: 0, width: 1, height: 1 }, clip)]);
    this.gl.flush();
    this.isBlank = true;
  }

  /** Sends the changed area alone: a ticking timer must not cost a whole page of text each second. */
  refresh(bitmap: HTMLCanvasElement, { x, y, width, height }: Rect): void {
    const texture = this.card.textures.get(bitmap);
    const pixels = texture && bitmap.getContext('2d')?.getImageData(x, y, width, height);
    if (!pixels) return;
    const { gl } = this;
    gl.bindTexture(gl.TEXTURE_2D, texture.handle);
    gl.texSubImage2D(gl.TEXTURE_2D, 0, x, y, gl.RGBA, gl.UNSIGNED_BYTE, pixels);
    this.uploads++;
  }

  forget(bitmap: Bitmap): void {
    this.gl.deleteTexture(this.card.textures.get(bitmap)?.handle ?? null);
    this.card.textures.delete(bitmap);
  }

  forgetAll(): void {
    for (const bitmap of this.card.textures.keys()) this.forget(bitmap);
  }

  private textureOf(bitmap: Bitmap): CardTexture {
    return this.card.textures.get(bitmap) ?? this.upload(bitmap);
  }

  private upload(bitmap: Bitmap): CardTexture {
    const { gl } = this;
    const texture = { handle: gl.createTexture(), width: bitmap.width, height: bitmap.height };
    // Art is often shown smaller than it was drawn; canvases are painted at the size they are shown.
    const isArt = !(bitmap instanceof HTMLCanvasElement);
    gl.bindTexture(gl.TEXTURE_2D, texture.handle);
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_S, gl.CLAMP_TO_EDGE);
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_T, gl.CLAMP_TO_EDGE);
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, isArt ? gl.LINEAR_MIPMAP_LINEAR : gl.LINEAR);
    gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, gl.RGBA, gl.UNSIGNED_BYTE, bitmap);
    if (isArt) gl.generateMipmap(gl.TEXTURE_2D);
    this.card.textures.set(bitmap, texture);
    this.uploads++;
    return texture;
  }

  private pack(list: DrawList): Batch[] {
    const { mesh } = this.card;
    let batch: Batch = { first: 0, count: 0, textures: [] };
    const batches = list.length > 0 ? [batch] : [];
    mesh.reserve(list.length);
    list.forEach((quad, index) => {
      const texture = this.textureOf(quad.bitmap);
      const stencil = quad.clip.shape?.stencil && this.textureOf(quad.clip.shape.stencil.bitmap);
      const { textures } = batch;
      const newcomers = Number(!textures.includes(texture)) + Number(stencil ? !textures.includes(stencil) : 0);
      if (textures.length + newcomers > TEXTURE_SLOTS) {
        batch = { first: index, count: 0, textures: [] };
        batches.push(batch);
      }
      mesh.write(index, quad, texture, slotIn(batch, texture), stencil ? slotIn(batch, stencil) : 0);
      batch.count++;
    });
    mesh.upload(list.length);
    return batches;
  }
}
