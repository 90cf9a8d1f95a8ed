/*
 * Turns quads into vertices in one typed array and draws runs of them from WebGL buffers. A frame
 * first reserves room, then writes its quads by index, uploads them together, and draws ranges of
 * them. Written quads are remembered with their slots, so an unchanged one costs only a
 * comparison. Growing the room drops both the vertices and that memory, so every quad must be
 * written again after it.
 */
import type { Quad } from './DrawList';
import { Mode } from './quadShader';

/** The vertex layout, in the order of the shader's locations. Offsets are in words; bytes are read as 0 to 1. */
export const ATTRIBUTES = [
  { name: 'aPosition', word: 0, size: 2, type: 'FLOAT' },
  { name: 'aUV', word: 2, size: 2, type: 'FLOAT' },
  { name: 'aColor', word: 4, size: 4, type: 'UNSIGNED_BYTE' },
  { name: 'aSlots', word: 5, size: 4, type: 'UNSIGNED_BYTE' },
  { name: 'aSweep', word: 6, size: 2, type: 'FLOAT' },
  { name: 'aBox', word: 8, size: 4, type: 'FLOAT' },
  { name: 'aShape', word: 12, size: 4, type: 'FLOAT' },
] as const;
const WORD_BYTES = 4;
const VERTEX_WORDS = 16;
const QUAD_WORDS = 4 * VERTEX_WORDS;
const QUAD_INDICES = [0, 1, 2, 2, 1, 3];
const INDICES_PER_QUAD = QUAD_INDICES.length;
const FIRST_CAPACITY = 256;
/** The shader divides by a radius, so a square corner is a very tight round one. */
const LEAST_RADIUS = 0.001;

/**
 * Each flag is a bit of one byte in the vertex. The sum has to stay below 256, or it would spill
 * into the corner's byte beside it. A sweep of 1 or more sets no sector flag.
 */
function modeOf({ grey, additive, round, sweep, clip: { shape } }: Quad): number {
  return (
    (grey ? Mode.grey : 0) |
    (additive ? Mode.additive : 0) |
    (round ? Mode.round : 0) |
    (sweep < 1 ? Mode.sector : 0) |
    (shape ? Mode.shape : 0) |
    (shape?.stencil ? Mode.stencil : 0) |
    (shape?.inverted ? Mode.inverted : 0)
  );
}

/** The vertices of a frame's quads, in the form that the quad shader reads. */
export class QuadMesh {
  private floats = new Float32Array(0);
  /** What the vertices hold now, so that only what differs is written. */
  private held: Array<{ quad: Quad; slot: number; stencilSlot: number }> = [];
  /**
   * A second view of the same memory as `floats`, for the words that hold four packed bytes. The
   * two must be replaced together.
   */
  private words = new Uint32Array(0);

  /** A context has one mesh, whose buffers stay bound. */
  constructor(private readonly gl: WebGL2RenderingContext) {
    // The attribute pointers below take the buffer that is bound when they are set, so binding
    // comes first. Later calls to bufferData resize that same buffer, and the pointers stay valid.
    gl.bindBuffer(gl.ARRAY_BUFFER, gl.createBuffer());
    gl.bindBuffer(gl.ELEMENT_ARRAY_BUFFER, gl.createBuffer());
    for (const [location, { word, size, type }] of ATTRIBUTES.entries()) {
      gl.enableVertexAttribArray(location);
      gl.vertexAttribPointer(location, size, gl[type], type !== 'FLOAT', VERTEX_WORDS * WORD_BYTES, word * WORD_BYTES);
    }
    this.reserve(FIRST_CAPACITY);
  }

  get bytes(): number {
    return this.floats.byteLength;
  }

  /**
   * Has to come before the writes, since a typed array silently ignores a write past its end. Room
   * grows to a power of two: 300 quads get 512.
   */
  reserve(quadCount: number): void {
    if (quadCount * QUAD_WORDS <= this.floats.length) return;
    const capacity = 2 ** Math.ceil(Math.log2(quadCount));
    this.floats = new Float32Array(capacity * QUAD_WORDS);
    this.words = new Uint32Array(this.floats.buffer);
    this.held = [];
    // Two triangles share the edge between corners 1 and 2. Quad 1 gets the indices 4, 5, 6, 6, 5,
    // 7.
    const indices = new Uint32Array(capacity * INDICES_PER_QUAD).map(
      (_, at) => 4 * Math.floor(at / INDICES_PER_QUAD) + (QUAD_INDICES[at % INDICES_PER_QUAD] ?? 0),
    );
    const { gl } = this;
    gl.bufferData(gl.ARRAY_BUFFER, this.floats.byteLength, gl.DYNAMIC_DRAW);
    gl.bufferData(gl.ELEMENT_ARRAY_BUFFER, indices, gl.STATIC_DRAW);
  }

  /** `texture` gives the size of the quad's bitmap, which is slow to read from the bitmap itself. */
  write(
    index: number,
    quad: Quad,
    texture: { width: number; height: number },
    slot: number,
    stencilSlot: number,
  ): void {
    const held = this.held[index];
    // Quads are compared by identity, so a change made inside a quad already written here goes
    // unnoticed.
    if (held?.quad === quad && held.slot === slot && held.stencilSlot === stencilSlot) return;
    this.held[index] = { quad, slot, stencilSlot };
    const { floats, words } = this;
    const { tint, clip, area } = quad;
    // Puts red in the lowest byte and alpha in the highest, so that little-endian memory reads
    // red, green, blue, alpha. A tint of 0xff8040 gives the bytes ff, 80, 40.
    const color = (tint >> 16) | (tint & 0xff00) | ((tint & 0xff) << 16) | (Math.round(quad.alpha * 255) << 24);
    const slots = slot | (stencilSlot << 8) | (modeOf(quad) << 16);
    const { width, height } = texture;
    for (let corner = 0, at = index * QUAD_WORDS; corner < 4; corner++, at += VERTEX_WORDS) {
      // Corners 0 to 3 run top left, top right, bottom left, bottom right in the bitmap's area.
      const across = corner & 1;
      const down = corner >> 1;
      const x = quad.tx + across * quad.a + down * quad.c;
      const y = quad.ty + across * quad.b + down * quad.d;
      floats[at] = x;
      floats[at + 1] = y;
      floats[at + 2] = (area.x + across * area.width) / width;
      floats[at + 3] = (area.y + down * area.height) / height;
      words[at + 4] = color;
      words[at + 5] = slots | (corner << 24);
      floats[at + 6] = quad.sweepStart;
      floats[at + 7] = quad.sweep;
      floats[at + 8] = clip.left;
      floats[at + 9] = clip.top;
      floats[at + 10] = clip.right;
      floats[at + 11] = clip.bottom;
      // Words 12 to 15 then keep what an earlier quad left there, and the mode goes without its
      // shape flag.
      if (!clip.shape) continue;
      const { a, b, c, d, tx, ty } = clip.shape.place;
      const determinant = a * d - b * c || Number.EPSILON;
      floats[at + 12] = (d * (x - tx) - c * (y - ty)) / determinant;
      floats[at + 13] = (a * (y - ty) - b * (x - tx)) / determinant;
      floats[at + 14] = Math.max(clip.shape.radiusX, LEAST_RADIUS);
      floats[at + 15] = Math.max(clip.shape.radiusY, LEAST_RADIUS);
    }
  }

  upload(quadCount: number): void {
    // Forgets the quads past this frame's end, so they are written anew when the list grows again.
    // The check for 0 matters because WebGL takes a length of 0 to mean the whole rest of the
    // array.
    this.held.length = quadCount;
    if (quadCount > 0) this.gl.bufferSubData(this.gl.ARRAY_BUFFER, 0, this.floats, 0, quadCount * QUAD_WORDS);
  }

  draw(firstQuad: number, quadCount: number): void {
    const { gl } = this;
    // The offset is in bytes, with four to an index: quad 10 starts at 240.
    const offset = firstQuad * INDICES_PER_QUAD * WORD_BYTES;
    gl.drawElements(gl.TRIANGLES, quadCount * INDICES_PER_QUAD, gl.UNSIGNED_INT, offset);
  }
}
