import { MenuListCard } from '#/components/elements/cards/MenuListCard';
import { Text } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';
import { navigationRef } from '#/routing/navigate';
import { useAppDispatch } from '#/store';
import { Section } from './Section';
import { UNLINKED_PAGES, type UnlinkedPage } from './unlinkedPages';

function whenSignedIn(run: () => void) {
  const unsubscribe = navigationRef.addListener('state', () => {
    if (navigationRef.getRootState()?.routes[0]?.name !== 'STACK_MAIN') return;
    unsubscribe();
    run();
  });
}

export function UnlinkedPagesSection({ onOpenApp }: { onOpenApp: () => void }) {
  const dispatch = useAppDispatch();

  function handlePress(page: UnlinkedPage) {
    whenSignedIn(() => page.open(dispatch));
    onOpenApp();
  }

  return (
    <Section title="Pages that no control opens">
      <Text color={color.textSecondary}>Each opens in the app, after sign-in.</Text>
      <MenuListCard
        menuList={UNLINKED_PAGES.map((page) => ({ name: page.name, open: true, page }))}
        onPress={({ page }) => handlePress(page)}
      />
    </Section>
  );
}
