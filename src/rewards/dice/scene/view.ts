/** The scene's camera and light. The pictures of the ground and the bowl are drawn for this view, and read it too. */
import { DEGREE, type Vec2 } from '@/engine/math';
import { dot, unit, type Vec3 } from './space';

const ELEVATION = 54 * DEGREE;
/** Design units for one unit of the scene, which is a die's edge. */
export const ZOOM = 108;

export const BOWL = { floor: 2.7, rim: 3.2, depth: 0.62 };

export const TO_CAMERA: Vec3 = [0, Math.sin(ELEVATION), Math.cos(ELEVATION)];
const SCREEN_UP: Vec3 = [0, Math.cos(ELEVATION), -Math.sin(ELEVATION)];
export const TO_LIGHT = unit([-0.4, 1, 0.3]);

/** The camera is orthographic, so this serves for directions as well as for points. */
export const project = (vector: Vec3): Vec2 => ({ x: vector[0] * ZOOM, y: dot(vector, SCREEN_UP) * ZOOM });
