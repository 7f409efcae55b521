import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyReply, FastifyRequest } from 'fastify';
import { z } from 'zod';
import { SERVER_ERROR_MESSAGE } from '../http/errors';
import { text } from '../http/schemas';

export const faultSchema = z.object({
  method: text(10).optional(),
  /** Matches every URL that contains it. */
  path: text(500).optional(),
  status: z.int().min(200).max(599).optional(),
  body: z.unknown().optional(),
  delayMs: z.number().min(0).max(3_600_000).optional(),
  times: z.int().min(1).optional(),
  /** The request is handled, but its response gets lost at a gateway. */
  losesResponse: z.boolean().optional(),
});

/** Delays the next `times` matching requests, or replaces their response. */
export type Fault = z.infer<typeof faultSchema>;

const GATEWAY_TIMEOUT = 504;

let faults: Fault[] = [];
const losingResponse = new WeakSet<FastifyRequest>();

export function addFault(fault: Fault) {
  faults.push({ ...fault });
}

export function endFaults() {
  faults = [];
}

export const countFaults = () => faults.length;

const matches = ({ method, path }: Fault, request: FastifyRequest) =>
  (!method || method.toUpperCase() === request.method) && (!path || request.url.includes(path));

export async function applyFault(request: FastifyRequest, reply: FastifyReply) {
  const fault = faults.find((candidate) => matches(candidate, request));
  if (!fault) return;
  if (fault.times !== undefined) {
    fault.times -= 1;
    if (fault.times <= 0) faults = faults.filter((candidate) => candidate !== fault);
  }
  if (fault.delayMs) await wait(fault.delayMs);
  if (fault.losesResponse) losingResponse.add(request);
  if (fault.status === undefined) return;
  const error = { message: SERVER_ERROR_MESSAGE, statusCode: 'fault', errors: null, fields: {} };
  await reply.status(fault.status).send(fault.body ?? error);
}

export async function loseResponse(request: FastifyRequest, reply: FastifyReply, payload: unknown) {
  if (!losingResponse.has(request)) return payload;
  reply.status(GATEWAY_TIMEOUT);
  return '';
}
