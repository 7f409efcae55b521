import { BottomSafeAreaView } from '#/components/elements/layout/BottomSafeAreaView';
import { Page } from '#/components/elements/layout/Page';
import { ContentPanel, ContentPanelWithList } from './ContentPanel';
import { CALCULATION, CAUSES, MEANING, QUESTIONS } from './protectionStatusTexts';

/** Explains the status ring in the contraception view. */
export const ProtectionStatusInfoScreen = () => (
  <Page preset="scroll">
    <ContentPanelWithList image="protect-status-header" {...MEANING} />
    <ContentPanel {...CALCULATION} />
    <ContentPanel {...CAUSES} />
    <ContentPanel {...QUESTIONS} />
    <BottomSafeAreaView />
  </Page>
);
