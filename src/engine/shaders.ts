import { GlProgram, Shader, UniformGroup, type TextureSource } from 'pixi.js';

// Programs of the graphics card for single pictures, and the values that they begin with.

type Values = Record<string, { value: number | Float32Array; type: 'f32' | 'vec2<f32>' | 'vec4<f32>' | 'mat4x4<f32>' }>;

export interface Program {
  readonly name: string;
  /** GLSL: gives the colour of the picture at a place from 0, 0 to 1, 1, with alpha multiplied in. */
  readonly color: string;
  readonly values: () => Values;
}

const one = (value: number) => ({ value, type: 'f32' as const });
const two = () => ({ value: new Float32Array(2), type: 'vec2<f32>' as const });

/** What the place of a quad takes, and the part of its sheet that a picture fills: left, top, right, bottom. */
const common = (): Values => ({
  v_size: two(),
  pos: two(),
  pivot: two(),
  angle: one(0),
  v_alpha: one(1),
  aspect_ratio: one(1),
  UV: { value: new Float32Array([0, 0, 1, 1]), type: 'vec4<f32>' },
});

/** Turns a quad around its pivot, in square pixels whatever the shape of the screen. */
const vertex = /* glsl */ `
in vec2 place;
in vec2 corner;
out vec2 at;

uniform vec2 v_size;
uniform vec2 pos;
uniform vec2 pivot;
uniform float angle;
uniform float aspect_ratio;

void main() {
  vec2 aside = v_size * (1.0 - 2.0 * pivot);
  vec2 spot = vec2(place.x * v_size.x + aside.x, (place.y * v_size.y - aside.y) * aspect_ratio);
  spot = vec2(spot.x * cos(angle) - spot.y * sin(angle), spot.x * sin(angle) + spot.y * cos(angle));
  gl_Position = vec4(spot.x - aside.x + pos.x, spot.y / aspect_ratio + aside.y + pos.y, 0.0, 1.0);
  at = corner;
}`;

const fragment = (color: string): string => /* glsl */ `
in vec2 at;
out vec4 finalColor;

uniform sampler2D uTexture;
uniform vec4 UV;
uniform float v_alpha;

vec4 picture(vec2 place) {
  return texture(uTexture, mix(UV.xy, UV.zw, place));
}
${color}
void main() {
  finalColor = colorAt(at) * v_alpha;
}`;

/** The picture as it is. */
export const UIShader: Program = { name: 'ui', values: common, color: 'vec4 colorAt(vec2 t) { return picture(t); }' };
export const AddSweepShader: Program = { ...UIShader, name: 'add-sweep' };

/** The picture again and again, on its way. */
export const UVMovShader: Program = {
  name: 'uv-mov',
  values: () => ({ ...common(), mov_x: one(1), mov_y: one(1), ratio_x: one(1), ratio_y: one(1) }),
  color: /* glsl */ `
uniform float mov_x, mov_y, ratio_x, ratio_y;
vec4 colorAt(vec2 t) { return picture(fract(vec2(t.x * ratio_x - mov_x, t.y * ratio_y + mov_y))); }`,
};

/** The picture under moving water. */
export const WaveShader: Program = {
  name: 'wave',
  values: () => ({ ...common(), motion: one(1), w_angle: one(15) }),
  color: /* glsl */ `
uniform float motion, w_angle;
vec4 colorAt(vec2 t) { return picture(clamp(t + 0.005 * sin(motion + t * w_angle), 0.0, 1.0)); }`,
};

/** A band of light runs over the picture, whose colours are mixed anew: red doubled, green and blue halved unless told otherwise. */
export const FELightSweepShader: Program = {
  name: 'light-sweep',
  values: () => ({
    ...common(),
    time: one(0),
    A: one(1),
    B: one(0),
    dx: one(0),
    dy: one(0),
    radius: one(0.1),
    shineFactor: one(1),
    colorMatrix: { value: new Float32Array([2, 0, 0, 0, 0, 0.5, 0, 0, 0, 0, 0.5, 0, 0, 0, 0, 1]), type: 'mat4x4<f32>' },
    colorOffset: { value: new Float32Array(4), type: 'vec4<f32>' },
  }),
  color: /* glsl */ `
uniform float time, A, B, dx, dy, radius, shineFactor;
uniform mat4 colorMatrix;
uniform vec4 colorOffset;
vec4 colorAt(vec2 t) {
  vec4 color = picture(t);
  float far = abs(A * (t.x - dx * time) + B * (t.y - dy * time)) / sqrt(A * A + B * B);
  if (far < radius) color.rgb *= 1.0 + (shineFactor - 1.0) * (1.0 - far / radius);
  return colorMatrix * color + colorOffset / 255.0 * color.a;
}`,
};

/** A program with values of its own, for one picture. */
export interface PictureShader {
  readonly shader: Shader;
  readonly values: Record<string, number & Float32Array>;
}

export function shaderFor({ name, color, values }: Program, picture: TextureSource): PictureShader {
  const group = new UniformGroup(values() as never, { isStatic: false });
  const shader = new Shader({
    glProgram: GlProgram.from({ vertex, fragment: fragment(color), name }),
    resources: { values: group, uTexture: picture, uSampler: picture.style },
  });
  return { shader, values: group.uniforms as PictureShader['values'] };
}
