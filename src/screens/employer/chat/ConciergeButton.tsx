import { Button, type ButtonProps } from '#/components/elements/buttons/Button';
import { openConciergeChat } from './openChat';

export const ConciergeButton = (props: ButtonProps) => (
  <Button title="Chat with concierge team" onPress={() => openConciergeChat()} {...props} />
);
