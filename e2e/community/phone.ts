import { fill, open, phoneTest, press, see } from '../phone/driver';

phoneTest('opens the community and comments on a topic', 'pill@nolu.test', async () => {
  await open('STACK_COMMUNITY');
  await see('Birth Control');
  await open('SCREEN_COMMUNITY_EXPLORE');
  await open('SCREEN_COMMUNITY_MANAGE_GROUP');
  await open('SCREEN_COMMUNITY_SETTING');
  await open('SCREEN_COMMUNITY_CHANGE_DISPLAY_NAME');
  await open('SCREEN_COMMUNITY_LANGUAGE_SETTING');
  await open('SCREEN_BLOCK_USER');
  await see('GlowDeals');
  await open('SCREEN_COMMUNITY_NOTIFICATIONS', { selectedCategory: 'CommunitySettings' });
  await see('Mentions of me');
  await open('SCREEN_COMMUNITY_TAG_NOT_AVAILABLE');
  await open('SCREEN_COMMUNITY_NEW_TOPIC', { group: { id: 1, icon: '' } });

  await open('SCREEN_TOPIC_DETAIL', { topicId: 1 });
  await see('Replies (3)');
  await fill('Add comment...', 'Thank you for asking this, it helped me too.');
  await press('Send comment');
  await see('Replies (4)');
});

phoneTest('fetches a group that is not in the store', 'pill@nolu.test', async () => {
  await open('SCREEN_GROUP_DETAIL', { groupId: '6' });
  await see('Join Group');
});

phoneTest('goes through the community tutorial to its groups', 'both@nolu.test', async () => {
  await open('STACK_COMMUNITY');
  await press('Next');
  await press('Play video');
  await press('Next');
  await press('Next');
  await fill('Display name', 'Blue Lotus');
  await press('Submit');
  await see('Select 3 or more groups that interest you');
});
