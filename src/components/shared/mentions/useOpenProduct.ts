import { useOpenDoctorChat } from '#/hooks/useOpenDoctorChat';
import type { CommunityProduct } from '#/records/community';
import {
  getResetRouteToTelehealthProducts,
  getResetToGetCareRoute,
  getResetToTelehealthTab,
  navigate,
  resetMainStack,
} from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  setSelectedCategory,
  setSelectedProduct,
} from '#/store/entities/telehealth/userTelehealths';
import { getCurrentUser, getIsEmployee } from '#/store/entities/users/auth';
import { openLink } from '#/store/openLink';
import type { ProductDestination } from './productDestination';

/** Returns the press handler of a mentioned product. Employees have no Telehealth tab to reset to. */
export function useOpenProduct<Product extends CommunityProduct | undefined>(
  getDestination: (product: Product, country: string | undefined) => ProductDestination,
) {
  const dispatch = useAppDispatch();
  const country = useAppSelector((state) => getCurrentUser(state).country);
  const isEmployee = useAppSelector(getIsEmployee);
  const openDoctorChat = useOpenDoctorChat();

  function openPage(productKey: string) {
    const page = { name: 'SCREEN_TELEHEALTH_PRODUCT', params: { productKey } } as const;
    if (isEmployee) return navigate('STACK_SETTINGS', { screen: page.name, params: page.params });
    const home = { name: 'SCREEN_TELEHEALTH', params: { forceLoadData: true } } as const;
    resetMainStack(getResetToTelehealthTab(home, page));
  }

  function openCategory(category: string) {
    if (isEmployee) return resetMainStack(getResetToGetCareRoute());
    dispatch(setSelectedProduct({ value: null }));
    dispatch(setSelectedCategory({ value: category }));
    resetMainStack(getResetRouteToTelehealthProducts(category));
  }

  return (product: Product) => {
    const destination = getDestination(product, country);
    switch (destination.to) {
      case 'doctorChat':
        return openDoctorChat();
      case 'page':
        return openPage(destination.productKey);
      case 'category':
        return openCategory(destination.category);
      case 'link':
        return openLink(destination.url, 'Open web view link err:');
      case 'notAvailable':
        return navigate('SCREEN_COMMUNITY_TAG_NOT_AVAILABLE', {
          productKey: product?.productKey,
          country: product?.countryCode,
        });
    }
  };
}
