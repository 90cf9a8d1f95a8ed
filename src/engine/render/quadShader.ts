/**
 * The one shader of the game. Tint, grey, additive light, round pictures, radial fills and masks all travel with
 * the vertices, so none of them ends a batch: only running out of texture slots does.
 */
export const TEXTURE_SLOTS = 8;

/** The bits of a quad's mode. */
export const Mode = { grey: 1, additive: 2, round: 4, sector: 8, shape: 16, stencil: 32, inverted: 64 } as const;

/**
 * Builds the GLSL test for one mode bit, so the shader's numbers come from the same table as the
 * TypeScript: `stencil` becomes `(vSlots.z & 32) != 0`. The brackets matter, because `!=` binds
 * tighter than `&` in GLSL.
 */
const has = (bit: keyof typeof Mode) => `(vSlots.z & ${Mode[bit]}) != 0`;

/**
 * The slots arrive as fractions of 255, and adding 0.5 before truncation keeps rounding errors
 * from losing one: 32/255 becomes 32.5, then 32. Corner bits give x and y, so 2 is (0, 1).
 * Positions count pixels downward, hence the flipped y. `vInBox` holds the distances to the clip's
 * four sides, negative outside.
 */
export const vertex = `#version 300 es
in vec2 aPosition;
in vec2 aUV;
in vec4 aColor;
in vec4 aSlots; // texture slot, stencil slot, mode, corner
in vec2 aSweep;
in vec4 aBox;
in vec4 aShape; // place within the mask's shape, and its corner radii

uniform vec2 uViewSize;

out vec2 vUV;
out vec2 vInQuad;
out vec4 vInBox;
out vec4 vShape;
flat out vec4 vColor;
flat out ivec3 vSlots;
flat out vec2 vSweep;

void main() {
  ivec4 slots = ivec4(aSlots * 255.0 + 0.5);
  gl_Position = vec4((aPosition / uViewSize * 2.0 - 1.0) * vec2(1.0, -1.0), 0.0, 1.0);
  vUV = aUV;
  vInQuad = vec2(slots.w & 1, slots.w >> 1);
  vInBox = vec4(aPosition - aBox.xy, aBox.zw - aPosition);
  vShape = aShape;
  vColor = aColor;
  vSlots = slots.xyz;
  vSweep = aSweep;
}`;

/**
 * GLSL ES 3.00 indexes a sampler array only by constants, hence a branch for each slot. Gradients
 * are passed in because implicit ones are undefined inside such branches.
 */
const slotCases = Array.from(
  { length: TEXTURE_SLOTS },
  (_, slot) => `if (slot == ${slot}) return textureGrad(uTextures[${slot}], uv, dx, dy);`,
);

/**
 * `#version` has to open the string. Edges are softened over about one pixel: in `roundedBox` a
 * gap of zero gives half cover, and half a pixel further in gives full cover. Outside its stencil
 * a mask covers nothing, so an inverted one shows everything there. Multiplying the whole
 * premultiplied colour by `cover` fades colour and alpha together.
 */
export const fragment = `#version 300 es
precision highp float;

in vec2 vUV;
in vec2 vInQuad;
in vec4 vInBox;
in vec4 vShape;
flat in vec4 vColor;
flat in ivec3 vSlots;
flat in vec2 vSweep;

uniform sampler2D uTextures[${TEXTURE_SLOTS}];

out vec4 finalColor;

const vec3 LUMINANCE = vec3(0.2126, 0.7152, 0.0722);
const float TURN = 6.28318531;
// Leans towards the larger mipmap, which keeps slightly reduced art crisp.
const float SHARPNESS = 0.6;

vec4 texel(int slot, vec2 uv) {
  vec2 dx = dFdx(uv) * SHARPNESS;
  vec2 dy = dFdy(uv) * SHARPNESS;
  ${slotCases.join('\n  ')}
  return vec4(0.0);
}

// How much of this pixel a unit square with rounded corners covers.
float roundedBox(vec2 point, vec2 radii) {
  vec2 q = (abs(point - 0.5) - 0.5) / radii + 1.0;
  float gap = length(max(q, 0.0)) + min(max(q.x, q.y), 0.0) - 1.0;
  return clamp(0.5 - gap / max(length(vec2(dFdx(gap), dFdy(gap))), 1e-6), 0.0, 1.0);
}

float sector(vec2 point) {
  vec2 ray = point - 0.5;
  float turns = fract(atan(-ray.y, ray.x) / TURN - vSweep.x);
  float inside = turns < vSweep.y ? min(turns, vSweep.y - turns) : -min(turns - vSweep.y, 1.0 - turns);
  return clamp(0.5 + inside * TURN * length(ray) / length(dFdx(point)), 0.0, 1.0);
}

float mask() {
  bool onStencil = all(lessThan(abs(vShape.xy - 0.5), vec2(0.5)));
  float cover = ${has('stencil')} ? texel(vSlots.y, vShape.xy).a * float(onStencil) : roundedBox(vShape.xy, vShape.zw);
  return ${has('inverted')} ? 1.0 - cover : cover;
}

void main() {
  vec4 color = texel(vSlots.x, vUV) * vec4(vColor.rgb, 1.0);
  float cover = vColor.a * step(0.0, min(min(vInBox.x, vInBox.y), min(vInBox.z, vInBox.w)));
  if (vSlots.z != 0) {
    if (${has('round')}) cover *= roundedBox(vInQuad, vec2(0.5));
    if (${has('sector')}) cover *= sector(vInQuad);
    if (${has('shape')}) cover *= mask();
    if (${has('grey')}) color.rgb = vec3(dot(color.rgb, LUMINANCE));
    // Colours are premultiplied, so one that hides nothing behind it is simply added.
    if (${has('additive')}) color.a = 0.0;
  }
  finalColor = color * cover;
}`;
