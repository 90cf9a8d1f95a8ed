import { clock } from '@/engine';
import { LevelLogger } from './LevelLogger';

type Method<This, Args extends unknown[], Result> = (this: This, ...args: Args) => Result;

const SLOW_MS = 100;
const VERY_SLOW_MS = 1000;
/** A class name this short has been minified. */
const MINIFIED_LENGTH = 2;

function identifierOf(owner: object & { getUIIdentifier?(): string }): string {
  try {
    const { name } = owner.constructor;
    return owner.getUIIdentifier?.() ?? (name.length > MINIFIED_LENGTH ? name : `CompressedClass_${clock.now()}`);
  } catch {
    return 'ErrorGettingIdentifier';
  }
}

/** Wraps a method so that every call is logged. */
export function Log<This extends object, Args extends unknown[], Result>(method: Method<This, Args, Result>) {
  return function (this: This, ...args: Args): Result {
    LevelLogger.tip(`[${identifierOf(this)}-${method.name}]`);
    return method.apply(this, args);
  };
}

/** Wraps a method so that a slow call is warned of. */
export function LogExecutionTime<This, Args extends unknown[], Result>(method: Method<This, Args, Result>) {
  return function (this: This, ...args: Args): Result {
    const began = clock.uptime();
    const result = method.apply(this, args);
    const ms = clock.uptime() - began;
    const limit = ms >= VERY_SLOW_MS ? '1s' : '100ms';
    if (ms > SLOW_MS) LevelLogger.warn(`方法${method.name}执行时间超过${limit}，执行时间：${ms.toFixed(2)}ms`);
    return result;
  };
}
