import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyReply, FastifyRequest } from 'fastify';
import { refuse } from '../answers';
import { type Body, textOf } from '../input';

/** The next `times` matching requests wait, or get this answer instead of the real one. */
export type Fault = {
  method?: string;
  /** A piece of the address. */
  path?: string;
  status?: number;
  body?: unknown;
  delayMs?: number;
  times?: number;
};

let faults: Fault[] = [];

function numberOf(body: Body, field: string, least: number, most = Number.POSITIVE_INFINITY) {
  const value = body[field] ?? undefined;
  if (value === undefined) return undefined;
  if (typeof value === 'number' && value >= least && value <= most) return value;
  throw refuse(`That is no ${field} for a fault`);
}

export function addFault(told: Body) {
  faults.push({
    method: textOf(told, 'method'),
    path: textOf(told, 'path'),
    status: numberOf(told, 'status', 200, 599),
    body: told.body,
    delayMs: numberOf(told, 'delayMs', 0),
    times: numberOf(told, 'times', 1),
  });
}

export const endFaults = () => {
  faults = [];
};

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
  if (fault.status === undefined) return;
  const message = 'Something went wrong, please try again later';
  await reply
    .status(fault.status)
    .send(fault.body ?? { message, statusCode: 'fault', errors: null, fields: {} });
}
