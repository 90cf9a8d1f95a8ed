import type { ApiPath, ReplyOf } from '@/net/api/Api';
import { transports } from '@/net/transports';

const isTo = (path: ApiPath, url: string) => new URL(url).pathname.endsWith(path);

/** Answers one path with this data, whatever it is, and leaves the others to the server. */
export function serve<Path extends ApiPath>(path: Path, data: ReplyOf<Path> | object): void {
  const server = transports.http;
  const answer = { status: 200, body: JSON.stringify({ code: 200, data }) };
  transports.http = async (request) => (isTo(path, request.url) ? answer : server(request));
}

/** The server does its part in the next request to this path, and its answer is lost. */
export function loseAnswer(path: ApiPath): void {
  const server = transports.http;
  transports.http = async (request) => {
    const answer = await server(request);
    if (!isTo(path, request.url)) return answer;
    transports.http = server;
    throw new Error('The answer was lost');
  };
}
