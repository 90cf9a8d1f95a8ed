/*
 * Sorts the loosely ordered arguments of the loading methods into one request. The bundle is split
 * off first, then the remaining options are put in the order class, progress, completion.
 */
import { Asset, type AssetClass, type Progress } from '@/engine';

export type Optional<T> = T | null | undefined;
export type Completion<T> = (error: Error | null, result: T | null) => void;

export type Paths = string | readonly string[];
export type Loaded<P extends Paths, T> = P extends string ? T : T[];

export interface LoadRequest {
  bundle?: string;
  paths: Paths;
  dir?: string;
  type?: AssetClass<Asset>;
  onProgress?: Progress;
  onComplete?: Completion<Asset | Asset[]>;
}

/**
 * `Asset` needs its own test, as its prototype is not an instance of itself. Ordinary callbacks
 * fail both tests.
 */
const isKind = (value: unknown) => value === Asset || (typeof value === 'function' && value.prototype instanceof Asset);

/** Sorts the arguments of any form of `load`. A path in second place means that the first names the bundle. */
export function parseLoadResArgs(args: readonly unknown[]): LoadRequest {
  const namesBundle = typeof args[1] === 'string' || Array.isArray(args[1]);
  const [bundle, paths, ...options] = namesBundle ? args : [undefined, ...args];
  // Turns null into undefined, so that an option is either usable or absent.
  const [type, onProgress, onComplete] = inOrder(options).map((option) => option || undefined);
  return { bundle, paths, type, onProgress, onComplete } as LoadRequest;
}

function inOrder([first, second, third]: readonly unknown[]): [kind: unknown, progress: unknown, completion: unknown] {
  if (third) return [first, second, third];
  if (isKind(first)) return [first, undefined, second];
  // A lone function is the completion. Only undefined counts as missing, so a progress function
  // followed by null stays the progress function.
  return second === undefined ? [undefined, undefined, first] : [undefined, first, second];
}
