import {
  GlProgram,
  ImageSource,
  RenderContainer,
  Shader,
  State,
  type TextureSource,
  Ticker,
  UniformGroup,
  WebGLRenderer,
} from 'pixi.js';
import type { Rect } from '../math';
import type { Bitmap, DrawList } from './DrawList';
import type { Painter } from './Painter';
import { INDICES_PER_QUAD, QuadMesh } from './QuadMesh';
import { fragment, TEXTURE_SLOTS, vertex } from './quadShader';

/** Quads that follow each other and share a set of textures: one draw call. */
interface Batch {
  readonly first: number;
  count: number;
  readonly textures: TextureSource[];
}

function slotIn({ textures }: Batch, texture: TextureSource): number {
  const slot = textures.indexOf(texture);
  return slot < 0 ? textures.push(texture) - 1 : slot;
}

/** Paints through pixi.js, which keeps the context, the textures and the buffers, and restores them after a loss. */
export class WebGlPainter implements Painter {
  uploads = 0;
  isBlank = true;
  private readonly textures = new Map<Bitmap, TextureSource>();
  private readonly mesh = new QuadMesh();
  private readonly state = State.for2d();
  private readonly stage = new RenderContainer({ render: () => this.drawBatches() });
  private readonly viewSize = new Float32Array(2);
  private readonly shader = new Shader({
    glProgram: new GlProgram({ name: 'quads', vertex, fragment, preferredFragmentPrecision: 'highp' }),
    resources: {
      view: new UniformGroup({
        uViewSize: { value: this.viewSize, type: 'vec2<f32>' },
        uTextures: { value: Int32Array.from(Array(TEXTURE_SLOTS).keys()), type: 'i32', size: TEXTURE_SLOTS },
      }),
    },
  });
  private batches: Batch[] = [];

  private constructor(private readonly renderer: WebGLRenderer<HTMLCanvasElement>) {
    this.canvas.addEventListener('webglcontextrestored', () => {
      this.isBlank = true;
    });
  }

  /** Fails on a device without WebGL 2. */
  static async create(): Promise<WebGlPainter> {
    const renderer = new WebGLRenderer<HTMLCanvasElement>();
    // Textures are freed with their assets, so the library's own collector stays off.
    await renderer.init({ skipExtensionImports: true, antialias: false, depth: false, gcActive: false });
    // That was all that its loop had to run.
    Ticker.system.stop();
    if (renderer.context.webGLVersion < 2) throw new Error('WebGL 2 is not available');
    return new WebGlPainter(renderer);
  }

  get canvas(): HTMLCanvasElement {
    return this.renderer.canvas;
  }

  get textureCount(): number {
    return this.textures.size;
  }

  get isLost(): boolean {
    return this.renderer.context.isLost;
  }

  resize(width: number, height: number): void {
    this.renderer.resize(width, height);
    this.viewSize.set([width, height]);
    this.isBlank = true;
  }

  paint(list: DrawList): number {
    this.pack(list);
    this.renderer.render(this.stage);
    this.isBlank = false;
    return this.batches.length;
  }

  /** Sends the changed area alone: a ticking timer must not cost a whole page of text each second. */
  refresh(bitmap: HTMLCanvasElement, { x, y, width, height }: Rect): void {
    const texture = this.textures.get(bitmap);
    if (!texture || this.isLost) return;
    const pixels = bitmap.getContext('2d')?.getImageData(x, y, width, height);
    if (!pixels) return;
    const { gl } = this.renderer;
    this.renderer.texture.bind(texture, 0);
    const activeUnit = gl.getParameter(gl.ACTIVE_TEXTURE);
    gl.activeTexture(gl.TEXTURE0);
    gl.texSubImage2D(gl.TEXTURE_2D, 0, x, y, gl.RGBA, gl.UNSIGNED_BYTE, pixels);
    gl.activeTexture(activeUnit);
    this.uploads++;
  }

  forget(bitmap: Bitmap): void {
    this.textures.get(bitmap)?.destroy();
    this.textures.delete(bitmap);
  }

  forgetAll(): void {
    for (const bitmap of this.textures.keys()) this.forget(bitmap);
  }

  private textureOf(bitmap: Bitmap): TextureSource {
    let texture = this.textures.get(bitmap);
    if (!texture) {
      // Art is often shown smaller than it was drawn; canvases are painted at the size they are shown.
      texture = new ImageSource({ resource: bitmap, autoGenerateMipmaps: !(bitmap instanceof HTMLCanvasElement) });
      this.textures.set(bitmap, texture);
      this.uploads++;
    }
    return texture;
  }

  private pack(list: DrawList): void {
    let batch: Batch = { first: 0, count: 0, textures: [] };
    this.batches = list.length > 0 ? [batch] : [];
    this.mesh.reserve(list.length);
    list.forEach((quad, index) => {
      const texture = this.textureOf(quad.bitmap);
      const stencil = quad.clip.shape?.stencil && this.textureOf(quad.clip.shape.stencil.bitmap);
      const { textures } = batch;
      const newcomers = Number(!textures.includes(texture)) + Number(stencil ? !textures.includes(stencil) : 0);
      if (textures.length + newcomers > TEXTURE_SLOTS) {
        batch = { first: index, count: 0, textures: [] };
        this.batches.push(batch);
      }
      this.mesh.write(index, quad, texture, slotIn(batch, texture), stencil ? slotIn(batch, stencil) : 0);
      batch.count++;
    });
    this.mesh.upload(list.length);
  }

  private drawBatches(): void {
    const { renderer, shader, state } = this;
    for (const { first, count, textures } of this.batches) {
      for (const [slot, texture] of textures.entries()) renderer.texture.bind(texture, slot);
      const range = { start: first * INDICES_PER_QUAD, size: count * INDICES_PER_QUAD };
      renderer.encoder.draw({ geometry: this.mesh.geometry, shader, state, ...range });
    }
  }
}
