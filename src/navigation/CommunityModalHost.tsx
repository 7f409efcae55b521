import { useAppSelector } from '#/store';
import { CommunityModals } from './screens';

/** Renders the community's report dialog and topic editor, and loads nothing until one is opened. */
export function CommunityModalHost() {
  const isOpen = useAppSelector(({ ui }) => Boolean(ui.reportModal ?? ui.editTopicModal));
  return isOpen && <CommunityModals />;
}
