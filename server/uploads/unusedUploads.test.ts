import { readdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { FEATURES } from '../features';
import { API_BASES } from '../http/api';
import { openServer, type TestServer } from '../testServer';
import { clock } from '../time/clock';
import { testUpload } from './testUpload';
import { sweepUploads } from './unusedUploads';

let server: TestServer;
beforeEach(async () => {
  server = await openServer('pill@nolu.test');
});
afterEach(() => server.close());

const upload = async (module: string) => (await testUpload(server, { module })).data;
const isStored = async ({ url }: { url: string }) => (await server.inject(url)).statusCode === 200;

async function saveIdPhoto() {
  const photo = await upload('PHOTO_ID');
  await server.request('PUT', '/user/me', { photoIDImage: photo.name });
  return photo;
}

test('a replaced ID photo is deleted at once, unless a questionnaire was sent with it', async () => {
  const replaced = await saveIdPhoto();
  const sent = await saveIdPhoto();
  const user = {
    fullName: 'Mei Tan',
    dateOfBirth: '1994-05-17',
    sex: 'Female',
    drugAllergies: '',
    photoIDType: 'NRIC',
    idNumber: 'S0000001I',
    photoIDURL: sent.url,
  };
  await server.on('questionnaire')('POST', '/users/medical-questionnaires', {
    methodKey: 'ACNE_TELECONSULTATION',
    data: { PROFILE: { index: 1, data: { user } } },
  });
  const current = await saveIdPhoto();
  expect(await Promise.all([replaced, sent, current].map(isStored))).toEqual([false, true, true]);
});

test('a photo whose form was not sent is deleted after a day', async () => {
  const unsent = await upload('PHOTO_ID');
  const idPhoto = await saveIdPhoto();
  const report = await upload('FEEDBACK');
  await server.request('POST', '/user/feedback', { content: 'Hi', type: 1, images: [report.url] });
  const url = `${API_BASES.community}/uploads/images`;
  const { data: picture } = await testUpload(server, { type: 'community_topic' }, { url });
  const topic = { title: 'A question of mine', description: 'What do you think of this idea?' };
  await server.on('community')('POST', '/groups/1/topics', { ...topic, images: [picture.id] });

  clock.set('2026-03-21T03:00:00Z');
  const recent = await upload('FEEDBACK');
  const { filesFolder } = server.store.read();
  await writeFile(join(filesFolder, 'stray.jpg'), '');
  await server.store.write((context) => sweepUploads({ ...context, accountHooks: FEATURES }));

  expect(await isStored(unsent)).toBe(false);
  expect(await readdir(filesFolder)).not.toContain('stray.jpg');
  for (const kept of [idPhoto, report, picture, recent]) expect(await isStored(kept)).toBe(true);
});
