import { View } from 'react-native';
import { ButtonLink } from '#/components/elements/buttons/ButtonLink';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Screen } from '#/components/elements/layout/Screen';
import { Wallpaper } from '#/components/elements/pictures/Wallpaper';
import { ListLoading } from '#/components/elements/status/ListLoading';
import { ListStatus } from '#/components/shared/ListStatus';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { usePagedList } from '#/hooks/usePagedList';
import { navigate } from '#/routing/navigate';
import { useAppSelector } from '#/store';
import { fetchGetCareCategories, getGetCareCategories } from '#/store/entities/employer/getCare';
import {
  fetchNextAppointments,
  get3UpcomingAppointments,
  getAllUpcomingAppointments,
} from '#/store/entities/employer/nfwAppointments';
import { CategoryCard, tileGrid } from '../components/CategoryCard';
import { GetCareHeader } from '../components/GetCareHeader';
import { AppointmentList } from './AppointmentList';
import { useAppointmentsEnabled } from './useAppointmentsEnabled';

export function GetCareHomeScreen() {
  const categories = useAppSelector(getGetCareCategories);
  const upcoming = useAppSelector(getAllUpcomingAppointments);
  const appointments = useAppSelector(get3UpcomingAppointments);
  const categoryList = usePagedList(fetchGetCareCategories, {}, categories);
  const appointmentList = usePagedList(
    fetchNextAppointments,
    {},
    upcoming,
    useAppointmentsEnabled(),
  );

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
          {categories.data.map(({ id, title, image }) => (
            <CategoryCard
              key={id}
              label={title}
              source={image}
              onPress={() => navigate('SCREEN_NFW_GET_CARE_CATEGORY', { categoryId: id })}
            />
          ))}
        </View>
        <ListStatus
          isSection
          list={categoryList}
          placeholder={<ListLoading isGrid />}
          failedText="We couldn't load the categories."
          isEmpty={categories.data.length === 0}
        />
        <Row.LR mt={3}>
          <SectionTitle isAutoWrap text="Upcoming appointments" />
          <ButtonLink title="See all" onPress={() => navigate('SCREEN_NFW_APPOINTMENTS')} />
        </Row.LR>
        <AppointmentList status="upcoming" appointments={appointments} list={appointmentList} />
      </Screen>
    </Col.X>
  );
}
