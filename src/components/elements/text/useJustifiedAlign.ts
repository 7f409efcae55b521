import { useFontScale } from './useFontScale';

/** Justifies a long text, unless it is so large that its lines would have wide gaps. */
export const useJustifiedAlign = () => (useFontScale(2) > 1.3 ? 'left' : 'justify');
