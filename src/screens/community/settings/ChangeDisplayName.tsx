import { useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Input } from '#/components/elements/fields/Input';
import { Col } from '#/components/elements/layout/Col';
import { Page } from '#/components/elements/layout/Page';
import { Text } from '#/components/elements/text/Text';
import { TitledDialog } from '#/components/shared/TitledDialog';
import {
  COMMUNITY_DISPLAY_NAME_MAX_CHARS,
  COMMUNITY_DISPLAY_NAME_MIN_CHARS,
} from '#/constants/community';
import { MESSAGES } from '#/constants/messages';
import { fontFaces, spacing } from '#/constants/theme';
import { useBusy } from '#/hooks/useBusy';
import { useNotification } from '#/hooks/useNotification';
import { useAppDispatch, useAppSelector } from '#/store';
import { markFeedsStale, refreshTopicsMics } from '#/store/entities/community/feeds';
import { getCurrentUser } from '#/store/entities/users/auth';
import { changeCommunityUserName, fetchUserCommunityInfo } from '#/store/entities/users/users';
import { requestFailed, requestOK } from '#/store/results';
import { toList } from '#/store/sources';
import { showDialog } from '#/utils/dialogs';
import { trimSpaces } from '#/utils/text';
import { DEFAULT_COMMUNITY_DISPLAY_NAME } from '../constants';
import { useDisableFlashMsg } from '../useDisableFlashMsg';

const TITLE = 'Change Community Display Name';

export const NAME_PRIVACY_TEXT =
  'Your display name is the only information that’s publicly visible. No other information relating to you or your account will be visible.';

/** Who has no name appears as "Anonymous", too. */
const isAnonymous = (name?: string) =>
  !name || name.toLowerCase() === DEFAULT_COMMUNITY_DISPLAY_NAME.toLowerCase();

type DisplayNameFormProps = {
  initialName?: string;
  onSaved: () => void;
  onFocusChange?: (isFocused: boolean) => void;
  style?: StyleProp<ViewStyle>;
};

/** The name field and its button. A failure shows under the field. */
export function DisplayNameForm({
  initialName = '',
  onSaved,
  onFocusChange,
  style,
}: DisplayNameFormProps) {
  const dispatch = useAppDispatch();
  const [typed, setTyped] = useState<string>();
  const text = typed ?? initialName;
  const [error, setError] = useState<string>();
  const { isBusy, run } = useBusy();
  const communityUserName = trimSpaces(text);

  async function save() {
    const result = await dispatch(changeCommunityUserName({ data: { communityUserName } }));
    if (requestFailed(result, changeCommunityUserName)) {
      return setError(result.payload?.errMsg || 'Error');
    }
    markFeedsStale();
    onSaved();
  }

  /** Asks first if what she has written as "Anonymous" would show her new name. */
  async function submit() {
    setError(undefined);
    if (isAnonymous(communityUserName)) return save();
    // She may have written or changed her name on another device.
    const result = await dispatch(fetchUserCommunityInfo());
    if (requestFailed(result, fetchUserCommunityInfo)) {
      return setError(result.payload?.errMsg || 'Error');
    }
    if (!requestOK(result, fetchUserCommunityInfo)) return;
    const [profile] = toList(result.payload.apiResponseData);
    if (!profile?.hasWritten || !isAnonymous(profile.communityUserName)) return save();
    showDialog(
      'Show this name on your earlier posts?',
      `Everything that you have written as “Anonymous” will show “${communityUserName}” too.`,
      [
        { text: 'Cancel', style: 'cancel' },
        { text: 'Change Name', onPress: () => run(save) },
      ],
    );
  }

  return (
    <Col style={style}>
      <Input
        isBoxed
        aria-label="Display name"
        hint={`At least ${COMMUNITY_DISPLAY_NAME_MIN_CHARS} characters`}
        autoCorrect={false}
        maxLength={COMMUNITY_DISPLAY_NAME_MAX_CHARS}
        errorMessage={error}
        inputStyle={styles.name}
        value={text}
        onChangeText={setTyped}
        onFocus={() => onFocusChange?.(true)}
        onBlur={() => onFocusChange?.(false)}
      />
      <Button
        title="Submit"
        disabled={communityUserName.length < COMMUNITY_DISPLAY_NAME_MIN_CHARS}
        loading={isBusy}
        onPress={() => run(submit)}
        // Below the place of the question's buttons.
        containerStyle={styles.submit}
      />
    </Col>
  );
}

function ChangeDisplayName({ onSaved }: { onSaved?: () => void }) {
  const { communityUserName } = useAppSelector(getCurrentUser);
  const { addMessage } = useNotification();

  function handleSaved() {
    onSaved?.();
    addMessage(MESSAGES.ChangeCommunityName.successChangeName, { type: 'success' });
  }

  return (
    <>
      <Text textAlign="center">
        This is the name that’s visible to others in the Nolu community. You can use your real name,
        choose a nickname, or choose to remain anonymous.
      </Text>
      <Text textAlign="center" text={NAME_PRIVACY_TEXT} />
      <Text textAlign="center" weight="semiBold" text="Choose your display name:" />
      <DisplayNameForm initialName={communityUserName} onSaved={handleSaved} style={styles.form} />
    </>
  );
}

export const CommunityChangeDisplayName = () => (
  <Page preset="scroll" hasFooter py={6} style={styles.page}>
    <Text role="heading" variant="heading" textAlign="center" text={TITLE} />
    <ChangeDisplayName />
  </Page>
);

/** Failures stay out of the flash message while this is mounted. */
export function WithoutFailureFlash() {
  useDisableFlashMsg();
  return null;
}

type ChangeDisplayNameModalProps = { isVisible: boolean; onClose: () => void };

export function ChangeDisplayNameModal({ isVisible, onClose }: ChangeDisplayNameModalProps) {
  const dispatch = useAppDispatch();

  // The topic editor opens over a feed, which never loses its focus.
  function handleSaved() {
    onClose();
    dispatch(refreshTopicsMics());
  }

  return (
    <TitledDialog title={TITLE} isVisible={isVisible} onClose={onClose}>
      <WithoutFailureFlash />
      <ChangeDisplayName onSaved={handleSaved} />
    </TitledDialog>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing[5] },
  form: { flexGrow: 1 },
  submit: { marginTop: 'auto' },
  name: { textAlign: 'center', fontFamily: fontFaces.semiBold },
});
