import type { FastifyReply } from 'fastify';

type FieldErrors = Record<string, string[]>;

/** An error response. The app shows its message to the user. */
export class HttpError extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly statusCode = '',
    readonly fields: FieldErrors = {},
  ) {
    super(message);
  }
}

export const invalid = (message: string, statusCode?: string, fields?: FieldErrors) =>
  new HttpError(422, message, statusCode, fields);

/** Also for records that belong to another user. */
export const notFound = (what: string) => new HttpError(404, `${what} was not found`, 'not_found');

export const tooLarge = (message = 'That is too large to send') =>
  new HttpError(413, message, 'too_large');

/** Only for a missing or dead token: the app signs out on any 401. */
export const unauthorized = () => new HttpError(401, 'Please sign in again', 'token_expired');

export const SERVER_ERROR_MESSAGE = 'Something went wrong, please try again later';

function toHttpError(error: unknown) {
  if (error instanceof HttpError) return error;
  // Fastify sets a status on the errors that it throws while reading a request.
  const status = error instanceof Object && 'statusCode' in error ? Number(error.statusCode) : 500;
  if (status === 413) return tooLarge();
  if (status < 500) return invalid('That could not be read');
  console.error(error);
  return new HttpError(500, SERVER_ERROR_MESSAGE, 'server_error');
}

export function sendError(error: unknown, reply: FastifyReply) {
  const { status, message, statusCode, fields } = toHttpError(error);
  return reply.status(status).send({ message, statusCode, errors: null, fields });
}
