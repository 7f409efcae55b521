import { createContext } from 'react';
import { View, type ViewProps } from 'react-native';

/** What Enter does in a form's text fields. */
export const SubmitContext = createContext<(() => void) | undefined>(undefined);

/** Lets password managers find the fields, and Enter submit them. */
export const Form = ({ onSubmit, ...props }: ViewProps & { onSubmit: () => void }) => (
  <SubmitContext value={onSubmit}>
    <View role="form" {...props} />
  </SubmitContext>
);
