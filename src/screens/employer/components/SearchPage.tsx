import type { ComponentProps, PropsWithChildren } from 'react';
import { SearchBar } from '#/components/elements/fields/SearchBar';
import { Col } from '#/components/elements/layout/Col';
import { Screen } from '#/components/elements/layout/Screen';
import { Wallpaper } from '#/components/elements/pictures/Wallpaper';
import { TitleBar } from './TitleBar';

type SearchPageProps = PropsWithChildren<{
  title: string;
  search: string;
  field: ComponentProps<typeof SearchBar>;
}>;

/** A search field above a list. */
export const SearchPage = ({ title, search, field, children }: SearchPageProps) => (
  <Col.X>
    <Wallpaper />
    <TitleBar title={search ? 'Search Results' : title} />
    <Screen unsafe px="screen">
      <SearchBar {...field} mb={2} />
      {children}
    </Screen>
  </Col.X>
);
