import { AccountType } from '#/constants/enums';
import { silently } from '#/services/chapar/silently';
import { MarginChapar } from '#/services/margin/marginChapar';
import { UserChapar } from '#/services/user/userChapar';
import { dispatch, getState } from '#/state/access';
import { AccountSelectors } from '#/state/account';
import { UserSelectors } from '#/state/user';
import { UserActions } from '#/state/userActions';
import { AppUtils } from '#/utils/appUtils';
import { usePostRequest } from '../requests/usePostRequest';

const {
  isMarginUserSelector,
  isSubAccountUserSelector,
  mainAccountIdSelector,
  marginAccountIdSelector,
} = AccountSelectors;

const isMarginProduct = (product: string) =>
  product === 'cross-margin' || product === 'isolated-margin';

/**
 * The account id for a request, fetched if it is unknown. Returns null after showing a message if
 * there is none: the request must not be sent then, since it would use another account.
 */
export const requireAccountId = async (type: `${AccountType}`): Promise<number | null> => {
  const idSelector = type === AccountType.MAIN ? mainAccountIdSelector : marginAccountIdSelector;
  const known = idSelector(getState());
  if (known) return known;

  const { payload: isAnswered } = await AppUtils.withOverlay(async () =>
    dispatch(UserActions.getAccountsAction()),
  );

  const found = idSelector(getState());
  if (!found) {
    AppUtils.showSnackbar(
      isAnswered
        ? { variant: 'warning', nsKey: 'MARGIN', messageKey: 'wallet.transfer.noMarginAccount' }
        : { variant: 'error', messageKey: 'messages.requestFailed' },
    );
  }
  return found || null;
};

interface AccountOptions {
  /** For requests that the user did not start: shows no overlay and no error message. */
  inBackground?: boolean;
}

/** Opens the cross-margin account of a user who has none. */
export const useMarginAccount = () => {
  const { createMarginAccountService: create } = MarginChapar;
  const { onSendPostRequest } = usePostRequest({ service: create });

  const onCreateMarginAccount = async ({ inBackground }: AccountOptions = {}) => {
    if (isMarginUserSelector(getState())) return;
    const { success } = await (inBackground ? silently(create) : onSendPostRequest());
    if (success) await dispatch(UserActions.getAccountsAction.afterChange());
  };
  return { onCreateMarginAccount };
};

/** Creates the wallet accounts that a product needs, if the user lacks them. */
export const useSubAccountUser = (product: string) => {
  const { onCreateMarginAccount } = useMarginAccount();
  const { createSubAccountService: create } = UserChapar;
  const { onSendPostRequest } = usePostRequest({ service: create });

  const loadServices = async () => {
    const sId = getState().User.user?.sId;
    if (sId) await dispatch(UserActions.getBetaServiceAction.afterChange(sId));
  };

  const onCreateSubAccountUser = async (options: AccountOptions = {}) => {
    if (!UserSelectors.userIsLoggedInSelector(getState())) return;
    if (!AccountSelectors.betaService(getState())) await loadServices();

    if (isSubAccountUserSelector(getState())) {
      if (!isMarginProduct(product) || isMarginUserSelector(getState())) return;
      // `isMarginUser` is false until the accounts are loaded.
      await dispatch(UserActions.getAccountsAction());
      if (mainAccountIdSelector(getState()) !== null) await onCreateMarginAccount(options);
      return;
    }

    const { success } = await (options.inBackground ? silently(create) : onSendPostRequest());
    if (!success) return;
    if (isMarginProduct(product)) await onCreateMarginAccount(options);
    await loadServices();
  };
  return { onCreateSubAccountUser };
};
