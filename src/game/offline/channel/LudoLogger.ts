type Level = 'trace' | 'debug' | 'info' | 'warn' | 'error';

function tagged(tag: string, color: string): Record<Level, (...args: unknown[]) => void> {
  const at =
    (level: Level) =>
    (...args: unknown[]) =>
      console[level](`%c${tag}`, `font-weight:bold;color:${color};`, ...args);
  return { trace: at('trace'), debug: at('debug'), info: at('info'), warn: at('warn'), error: at('error') };
}

/** Both ends of an offline match write to one console; the tag tells them apart. */
export const LudoLogger = {
  client: tagged('client', '#4444aa'),
  server: tagged('server', '#aa4444'),
};
