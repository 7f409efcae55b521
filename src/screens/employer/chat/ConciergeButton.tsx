import { Button, type ButtonProps } from '#/components/elements/Button';
import { openConciergeChat } from './openChat';

export const ConciergeButton = (props: ButtonProps) => (
  <Button title="Chat with concierge team" onPress={() => openConciergeChat()} {...props} />
);
