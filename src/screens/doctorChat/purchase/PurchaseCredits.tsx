import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { ChoiceCard } from '#/components/elements/cards/ChoiceCard';
import { Icon } from '#/components/elements/icons/Icon';
import { BottomSafeAreaView } from '#/components/elements/layout/BottomSafeAreaView';
import { Col } from '#/components/elements/layout/Col';
import { Page } from '#/components/elements/layout/Page';
import { Pager } from '#/components/elements/lists/Pager';
import { CenterText } from '#/components/elements/text/CenterText';
import { Text } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { FetchStatus } from '#/components/shared/FetchStatus';
import { CURRENCY_SYMBOL_KEY } from '#/constants/doctorChat';
import { color } from '#/constants/theme';
import { useBusy } from '#/hooks/useBusy';
import { useFetch } from '#/hooks/useFetch';
import { useIsTallScreen } from '#/hooks/useIsTallScreen';
import { trackSimpleEvent } from '#/platform/marketing';
import type { MessagePackage } from '#/records/doctorChats';
import { navigate, rememberPage } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  fetchMessagePackages,
  getMessagePackages,
} from '#/store/entities/doctorChats/messagePackages';
import { checkoutPurchaseCredit } from '#/store/entities/doctorChats/payments';
import { getCurrentUser } from '#/store/entities/users/auth';
import { requestOK } from '#/store/results';
import { ChangeCountryLink } from '../ChangeCountryLink';

type PackageCardProps = { item: MessagePackage; isSelected: boolean; onPress: () => void };

function PackageCard({ item, isSelected, onPress }: PackageCardProps) {
  const symbol = item.meta?.find(({ key }) => key === CURRENCY_SYMBOL_KEY)?.value ?? '';
  return (
    <ChoiceCard isSelected={isSelected} onPress={onPress}>
      <Text variant="subheading" textAlign="center" text={item.name} />
      <Text my={1} textAlign="center">
        <Text weight="bold" style={styles.price} text={`${symbol}${item.perPackPrice}`} />
        {' / message'}
      </Text>
      <Text variant="small" color={color.textSecondary} text="total price:" />
      <Text weight="semiBold" text={`${symbol}${item.price}`} />
    </ChoiceCard>
  );
}

/** The second of an odd number of packages, otherwise the first. */
const preselectedIndex = (count: number) => (count > 1 ? count % 2 : 0);

export function PurchaseCredits() {
  const dispatch = useAppDispatch();
  const fontScale = useFontScale(1.5);
  const isTall = useIsTallScreen();
  const { country } = useAppSelector(getCurrentUser);
  const { data: packages, lastRequestAt } = useAppSelector(getMessagePackages);
  const fetch = useFetch(fetchMessagePackages, { country });
  const { isBusy, run } = useBusy();
  const [chosenId, setChosenId] = useState<number>();
  const chosenIndex = packages.findIndex(({ id }) => id === chosenId);
  const index = chosenIndex < 0 ? preselectedIndex(packages.length) : chosenIndex;
  const selected = packages[index];

  async function onPressProceedToCheckout() {
    if (!selected) return;
    const isPageOpen = rememberPage();
    const data = { products: [{ id: selected.id, quantity: 1 as const }] };
    const result = await dispatch(checkoutPurchaseCredit({ data }));
    if (!requestOK(result, checkoutPurchaseCredit) || !result.payload.products) return;
    trackSimpleEvent('User_DC Proceed to Checkout_Clicked');
    if (isPageOpen()) navigate('SCREEN_DC_CHECKOUT', { selectedPackage: result.payload });
  }

  function renderPackages() {
    if (!lastRequestAt) {
      return <FetchStatus fetch={fetch} failedText="We couldn't load the packages." />;
    }
    if (!selected) return <CenterText text="There are no packages for your region yet." />;
    return (
      <Pager
        variant="cards"
        label="Message packages"
        pageShare={0.5 * fontScale}
        index={index}
        onIndexChange={(swiped) => setChosenId(packages[swiped]?.id)}
        pages={packages.map((item) => (
          <PackageCard
            key={item.id}
            item={item}
            isSelected={item === selected}
            onPress={() => setChosenId(item.id)}
          />
        ))}
      />
    );
  }

  return (
    <Page preset="scroll" hasFooter>
      <Col.C>
        <Icon type="image" name="dc-purchase-credits" size={isTall ? 150 : 110} />
        <Text
          role="heading"
          variant="subtitle"
          textAlign="center"
          my={2}
          text="Healthcare support on the go"
        />
        <CenterText color={color.textSecondary}>
          Speak with doctors affordably and at your own time. Receive a message balance refund if
          you don’t get a response within 24hrs
        </CenterText>
      </Col.C>
      <Col my={4} style={styles.packages}>
        {renderPackages()}
      </Col>
      <Button
        title="Proceed to checkout"
        disabled={!selected}
        loading={isBusy}
        onPress={() => run(onPressProceedToCheckout)}
      />
      <ChangeCountryLink />
      <BottomSafeAreaView />
    </Page>
  );
}

const styles = StyleSheet.create({
  packages: { flexGrow: 1, minHeight: 180, justifyContent: 'center' },
  price: { fontSize: 26, color: color.textLighter },
});
