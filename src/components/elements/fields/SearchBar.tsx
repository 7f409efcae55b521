import { type DimensionValue, StyleSheet } from 'react-native';
import { color, palette, spacing } from '#/constants/theme';
import { Icon } from '../icons/Icon';
import { Loading } from '../status/Loading';
import { Input, type InputProps } from './Input';

type SearchBarProps = InputProps & {
  onSearch?: () => void;
  width?: DimensionValue;
  /** Shows a spinner beside the search icon. */
  showLoading?: boolean;
};

/** The rounded search field. */
export const SearchBar = ({ onSearch, width = '100%', showLoading, ...props }: SearchBarProps) => (
  <Input
    role="searchbox"
    returnKeyType="search"
    renderErrorMessage={false}
    {...props}
    isBoxed
    onSubmitEditing={onSearch}
    inputContainerStyle={[styles.field, { width }]}
    rightIcon={
      <>
        {showLoading && <Loading />}
        <Icon type="image" name="search" aria-label="Search" onPress={() => onSearch?.()} />
      </>
    }
  />
);

const styles = StyleSheet.create({
  field: {
    borderRadius: 24,
    borderColor: color.shadow,
    paddingHorizontal: spacing[6],
    backgroundColor: palette.white,
  },
});
