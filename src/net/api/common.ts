/** One path's body (`undefined` for none) and the `data` of its reply. */
export interface Call<Request, Reply = unknown> {
  request: Request;
  reply: Reply;
}

export type Empty = Record<string, never>;

/** The device's clock in milliseconds. It tells a repeated request from a double tap. */
export interface Stamped {
  time: number;
}

/** Ids travel as text or as numbers, depending on the path; compare them as text. */
export type Id = string | number;

/** A number that may arrive as text. */
export type Numeric = number | string;
