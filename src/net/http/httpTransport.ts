export type HttpMethod = 'GET' | 'POST';
export type ProgressCallback = (loaded: number, total: number) => void;

export interface HttpCall {
  method: HttpMethod;
  url: string;
  headers: Record<string, string>;
  body?: string;
  /** Raised when the client has lost interest: an abort, or the time limit. */
  signal: AbortSignal;
  onProgress?: ProgressCallback;
}

export interface HttpAnswer {
  status: number;
  body: string | Uint8Array;
}

/** Carries one request to a server. Rejects when no status came back. */
export type HttpTransport = (call: HttpCall) => Promise<HttpAnswer>;

export const fetchTransport: HttpTransport = async ({ url, onProgress, ...init }) => {
  const response = await fetch(url, init);
  const counted = onProgress ? withProgress(response, onProgress) : response;
  return { status: response.status, body: new Uint8Array(await counted.arrayBuffer()) };
};

function withProgress(response: Response, onProgress: ProgressCallback): Response {
  const total = Number(response.headers.get('Content-Length'));
  let loaded = 0;
  const counter = new TransformStream<Uint8Array, Uint8Array>({
    transform(chunk, stream) {
      loaded += chunk.length;
      onProgress(loaded, total);
      stream.enqueue(chunk);
    },
  });
  return new Response(response.body?.pipeThrough(counter));
}
