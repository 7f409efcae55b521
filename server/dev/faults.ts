import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyReply, FastifyRequest } from 'fastify';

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

export const addFault = (fault: Fault) => {
  faults.push({ ...fault });
};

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
