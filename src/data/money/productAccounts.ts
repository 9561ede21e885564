import { AccountType } from '#/constants/enums';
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
 * The account that a call names. While none is known the exchange is asked again; when that brings
 * none either, the person is told, and nothing may be sent: it would go to another account.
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
  /** Nobody has pressed anything, so nothing covers the screen and a lost answer needs no word. */
  inBackground?: boolean;
}

/** Opens the cross-margin account of a user who has none. */
export const useMarginAccount = () => {
  const { createMarginAccountService: create } = MarginChapar;
  const { onSendPostRequest } = usePostRequest({ service: create });

  const onCreateMarginAccount = async ({ inBackground }: AccountOptions = {}) => {
    if (isMarginUserSelector(getState())) return;
    const { success } = await (inBackground ? create() : onSendPostRequest());
    if (success) await dispatch(UserActions.getAccountsAction());
  };
  return { onCreateMarginAccount };
};

/** Sees to it that the wallet accounts exist which a product needs. */
export const useSubAccountUser = (product: string) => {
  const { onCreateMarginAccount } = useMarginAccount();
  const { createSubAccountService: create } = UserChapar;
  const { onSendPostRequest } = usePostRequest({ service: create });

  const loadServices = async () => {
    const sId = getState().User.user?.sId;
    if (sId) await dispatch(UserActions.getBetaServiceAction(sId));
  };

  const onCreateSubAccountUser = async (options: AccountOptions = {}) => {
    if (!UserSelectors.userIsLoggedInSelector(getState())) return;
    if (!AccountSelectors.betaService(getState())) await loadServices();

    if (isSubAccountUserSelector(getState())) {
      if (!isMarginProduct(product) || isMarginUserSelector(getState())) return;
      // Before the list of accounts is there, nobody looks like a margin user.
      await dispatch(UserActions.getAccountsAction());
      if (mainAccountIdSelector(getState()) !== null) await onCreateMarginAccount(options);
      return;
    }

    const { success } = await (options.inBackground ? create() : onSendPostRequest());
    if (!success) return;
    if (isMarginProduct(product)) await onCreateMarginAccount(options);
    await loadServices();
  };
  return { onCreateSubAccountUser };
};
