import { eq } from 'drizzle-orm';
import { z } from 'zod';
import { FB_TYPE_FEEDBACK, FB_TYPE_REPORT } from '#/constants/feedback';
import type { Api } from '../http/api';
import type { Feature } from '../http/feature';
import { text } from '../http/schemas';
import { requireOwnUpload } from '../uploads/uploads';
import { faqPage } from './faqPage';
import { feedbacks } from './tables';

const feedback = z.object({
  content: text().min(1, 'Please write a note'),
  type: z.literal([FB_TYPE_REPORT, FB_TYPE_FEEDBACK]),
  images: z.array(text(500)).max(1),
});

function feedbackRoutes(api: Api) {
  const addition = { body: feedback, creates: feedbacks };
  api.post('/user/feedback', addition, async ({ db, account, body, now }) => {
    const photos = await Promise.all(
      body.images.map((url) => requireOwnUpload(db, account.id, url)),
    );
    const images = photos.map(({ name }) => name);
    return db
      .insert(feedbacks)
      .values({ ...body, images, accountId: account.id, createdAt: now.toISOString() })
      .returning({ id: feedbacks.id })
      .get();
  });
}

export const helpFeature: Feature = {
  routes: { main: feedbackRoutes },
  plugin: faqPage,
  async uploadsInUse({ db }, accountId) {
    const sent = await db.select().from(feedbacks).where(eq(feedbacks.accountId, accountId));
    return sent.flatMap(({ images }) => images);
  },
};
