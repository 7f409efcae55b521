import type { ReactNode } from 'react';
import type { TouchableProps } from '#/components/elements/buttons/Touchable';
import type { CommunityGroup } from '#/records/community';
import { CardRow } from './CardRow';
import { RoundPicture } from './RoundPicture';

type GroupRowProps = Omit<TouchableProps, 'children'> & {
  group: CommunityGroup;
  right?: ReactNode;
};

export const GroupRow = ({ group, ...row }: GroupRowProps) => (
  <CardRow title={group.name} left={<RoundPicture uri={group.icon} size={35} />} {...row} />
);
