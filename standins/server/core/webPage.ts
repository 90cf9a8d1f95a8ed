import { COLORS, TONES } from '@/ui/kit/palette';

const STYLE = `
  body { margin: 0; min-height: 100vh; display: grid; place-items: center; background: ${COLORS.night};
    color: ${COLORS.ink}; font: 18px system-ui, sans-serif; text-align: center; }
  main { width: 260px; padding: 16px 28px; border-radius: 24px; background: ${COLORS.paper}; }
  button { width: 100%; padding: 14px; border: 0; border-radius: 16px; background: ${TONES.green.base};
    color: white; font: inherit; font-weight: bold; cursor: pointer; }
  small { color: ${COLORS.softInk}; }`;

/** A plain page for `api.pages`. Both parts are HTML, so neither may hold anything that a player wrote. */
export function webPage(title: string, content: string): string {
  return `<!doctype html>
<html lang="en">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>${STYLE}</style>
<main>${content}</main>
</html>`;
}
