import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { ButtonLink } from '#/components/elements/buttons/ButtonLink';
import { Col } from '#/components/elements/layout/Col';
import { Page } from '#/components/elements/layout/Page';
import { Row } from '#/components/elements/layout/Row';
import { Image } from '#/components/elements/pictures/Image';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { CATEGORY_ALL_VALUE } from '#/constants/telehealth';
import { cardRadius, spacing } from '#/constants/theme';
import { useParams } from '#/hooks/useParams';
import { useRefreshPage } from '#/hooks/useRefreshPage';
import { navigate } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import { isDemoUser } from '#/store/config';
import { fetchTelehealthCatalogue } from '#/store/entities/telehealth/telehealthProducts';
import { getCurrentUser } from '#/store/entities/users/auth';
import { MEDIA_FILE_BASE_URL } from '#/store/media';
import { refreshRegistry } from '#/store/refreshRegistry';
import { getCountry } from '../selectors';
import { QuickActions } from './QuickActions';
import { Services } from './Services';
import { Shortcuts } from './Shortcuts';
import { TelehealthHeader } from './TelehealthHeader';

const openAllProducts = () =>
  navigate('SCREEN_TELEHEALTH_PRODUCTS', { selectedCategory: CATEGORY_ALL_VALUE });

export function TelehealthHomeScreen() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const forceLoadData = useParams<'SCREEN_TELEHEALTH'>()?.forceLoadData;
  const country = useAppSelector(getCountry);
  const isDemo = isDemoUser(useAppSelector(getCurrentUser));

  useEffect(() => {
    const load = () => dispatch(fetchTelehealthCatalogue(country));
    refreshRegistry.setPersistedActions('TELEHEALTH_HOME', [load]);
    // Beneath another page the request waits for the focus.
    if (forceLoadData || navigation.isFocused()) refreshRegistry.fire('TELEHEALTH_HOME');
    else refreshRegistry.watch('TELEHEALTH_HOME');
  }, [dispatch, navigation, country, forceLoadData]);
  useRefreshPage('TELEHEALTH_HOME');

  return (
    <Col.X>
      <TelehealthHeader />
      <Page preset="scroll" pb={5} style={styles.sections}>
        <Col>
          <Row.LR>
            <SectionTitle>All Services</SectionTitle>
            <ButtonLink title="View More" onPress={openAllProducts} />
          </Row.LR>
          <Services />
        </Col>
        <QuickActions />
        <Image
          source={{ uri: `${MEDIA_FILE_BASE_URL}/wallpaper/telehealth-bg${isDemo ? 3 : 2}.png` }}
          style={styles.picture}
        />
        <Shortcuts />
      </Page>
    </Col.X>
  );
}

const styles = StyleSheet.create({
  sections: { gap: spacing[4] },
  picture: { width: '100%', height: 160, borderRadius: cardRadius },
});
