const KEPT_TAG = /^<\/?(?:b|outline|color|c|img)(?=[\s=/>])[^<>]*>$/i;

/** An announcement keeps its bold, outline, colour and picture tags, and stays on one line. Other tags go. */
export function announcementMarkup(content: string): string {
  return content
    .replace(/<\/?[a-z][^<>]*>|</gi, (found) => (KEPT_TAG.test(found) ? found : found === '<' ? '&lt;' : ''))
    .replace(/[\r\n]+/g, ' ');
}
