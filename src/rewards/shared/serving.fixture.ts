import type { ApiPath, ReplyOf } from '@/net/api/Api';
import { transports } from '@/net/transports';

/** Answers one path with this data, whatever it is, and leaves the others to the server. */
export function serve<Path extends ApiPath>(path: Path, data: ReplyOf<Path> | object): void {
  const server = transports.http;
  const answer = { status: 200, body: JSON.stringify({ code: 200, data }) };
  transports.http = async (request) => (new URL(request.url).pathname.endsWith(path) ? answer : server(request));
}
