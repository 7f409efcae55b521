import { ShopView } from '#/components/shared/webView/ShopView';
import { useParams } from '#/hooks/useParams';
import { useAppDispatch, useAppSelector } from '#/store';
import { clearQuestionnaires } from '#/store/entities/medical/medicalQuestionnaires';
import { checkCurrentUser } from '#/store/entities/users/users';
import { withWebToken } from '#/store/webAccess';

/** The checkout page that a booking returns. */
export function MDQWebview() {
  const dispatch = useAppDispatch();
  const url = useParams<'SCREEN_MDQ_WEBVIEW'>()?.url;
  const wpToken = useAppSelector((state) => state.auth.wpToken);
  if (!url) return null;
  return (
    <ShopView
      sourceUri={withWebToken(url, wpToken)}
      onOrdered={() => {
        dispatch(clearQuestionnaires());
        dispatch(checkCurrentUser);
      }}
    />
  );
}
