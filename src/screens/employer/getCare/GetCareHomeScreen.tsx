import { View } from 'react-native';
import { ButtonLink } from '#/components/elements/ButtonLink';
import { Col } from '#/components/elements/Col';
import { Row } from '#/components/elements/Row';
import { Screen } from '#/components/elements/Screen';
import { Wallpaper } from '#/components/elements/Wallpaper';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { navigate } from '#/navigation/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import { fetchGetCareCategories, getGetCareCategories } from '#/store/entities/employer/getCare';
import {
  fetchNextAppointments,
  get3UpcomingAppointments,
} from '#/store/entities/employer/nfwAppointments';
import { CategoryCard, tileGrid } from '../components/CategoryCard';
import { GetCareHeader } from '../components/GetCareHeader';
import { LoadStatus } from '../components/LoadStatus';
import { useLoader } from '../useLoader';
import { AppointmentList } from './AppointmentList';

export function GetCareHomeScreen() {
  const dispatch = useAppDispatch();
  const categories = useAppSelector(getGetCareCategories).data;
  const appointments = useAppSelector(get3UpcomingAppointments);
  const categoriesLoader = useLoader((paging) => dispatch(fetchGetCareCategories(paging)));
  // A chat may have booked or cancelled one.
  const appointmentsLoader = useLoader(() => dispatch(fetchNextAppointments()), {
    reloadsOnFocus: true,
  });

  return (
    <Col.X>
      <Wallpaper />
      <GetCareHeader
        title="Get Care"
        description="Search for a provider or choose from the categories below"
        search={{ placeholder: 'Search for a condition, speciality...' }}
        onPressSearchBox={() => navigate('SCREEN_NFW_GET_CARE_SERVICES')}
      />
      <Screen preset="scroll" unsafe px="screen" pt={3} pb={5}>
        <View style={tileGrid}>
          {categories.map(({ id, title, image }) => (
            <CategoryCard
              key={id}
              label={title}
              source={image}
              onPress={() => navigate('SCREEN_NFW_GET_CARE_CATEGORY', { categoryId: id })}
            />
          ))}
        </View>
        <LoadStatus
          loader={categoriesLoader}
          subject="The categories"
          isEmpty={categories.length === 0}
        />
        <Row.LR mt={3}>
          <SectionTitle text="Upcoming appointments" />
          <ButtonLink title="See all" onPress={() => navigate('SCREEN_NFW_APPOINTMENTS')} />
        </Row.LR>
        <AppointmentList
          status="upcoming"
          appointments={appointments}
          loader={appointmentsLoader}
        />
      </Screen>
    </Col.X>
  );
}
