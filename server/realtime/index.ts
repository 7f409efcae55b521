import { z } from 'zod';
import { deskControl } from '../dev/controls';
import type { Feature } from '../http/feature';
import { cutConnections, resetHub } from './hub';
import { realtimePlugin } from './plugin';

const disconnect = deskControl({
  path: 'disconnect',
  title: 'Live connections',
  description: 'The app reconnects by itself and fetches what it missed.',
  button: 'Cut',
  fields: [],
  body: z.object({}),
  async run() {
    cutConnections();
    return 'Cut';
  },
});

export const realtimeFeature: Feature = {
  plugin: realtimePlugin,
  deskControls: [disconnect],
  onReset: resetHub,
};
