import { MenuListCard, type MenuRow } from '#/components/elements/cards/MenuListCard';

export type MenuItem = MenuRow & { onPress?: () => void };

/** A menu card whose rows carry their own actions. */
export const Menu = ({ items }: { items: readonly MenuItem[] }) => (
  <MenuListCard
    menuList={items.map((item) => ({ ...item, isStatic: !item.onPress }))}
    onPress={(item) => item.onPress?.()}
  />
);
