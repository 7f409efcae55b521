import { StyleSheet, View } from 'react-native';
import { DoublePressCover } from './DoublePressCover';
import { FlashMessageOutlet } from './FlashMessageHost';
import type { LayerProps } from './Layer.types';
import { LayerWindow } from './LayerWindow';
import { SecureBlockScreen } from './SecureBlockScreen';

/** Renders above everything on screen, including earlier layers. */
export const Layer = ({ isOpen = true, children, ...props }: LayerProps) => (
  <LayerWindow {...props}>
    {children}
    {/* A press on a closing sheet must not send its emptied form. */}
    {isOpen ? <DoublePressCover /> : <View aria-hidden style={StyleSheet.absoluteFill} />}
    <FlashMessageOutlet isOpen={isOpen} />
    <SecureBlockScreen />
  </LayerWindow>
);
