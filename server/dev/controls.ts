import type { z } from 'zod';
import type { WriteContext } from '../db/store';
import { parse } from '../http/schemas';

/** An input of the form. Empty ones are not sent; one with `options` is a select. */
type Field = {
  name: string;
  label: string;
  type?: 'text' | 'number' | 'checkbox';
  options?: readonly string[];
  placeholder?: string;
  value?: string;
};

type Form = { path: string; title: string; description?: string; button: string; fields: Field[] };

type Run<Body> = (context: WriteContext & { body: Body; origin: string }) => Promise<string>;

export type DeskControl = { form: Form; run: Run<unknown> };

/** Defines POST `/dev/<path>` and its form on the desk. `run` returns the confirmation to show. */
export const deskControl = <Body>({
  body,
  run,
  ...form
}: Form & { body: z.ZodType<Body>; run: Run<Body> }): DeskControl => ({
  form,
  run: (context) => run({ ...context, body: parse(body, context.body ?? {}) }),
});
