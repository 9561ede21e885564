import { useCallback, useMemo } from 'react';
import { shallowEqual } from 'react-redux';
import { TextLang } from '#/models/textLang';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { type UserCommissionLevel as CommissionRecord, UserSelectors } from '#/state/user';
import { UserActions } from '#/state/userActions';
import { MathLib } from '#/utils/mathLib';
import { addComma } from '#/utils/numberUtils';

/** The user's trading-fee level and the turnover needed for the next one. */
export class UserCommissionLevel {
  readonly current: CommissionRecord['current'];
  readonly next: CommissionRecord['next'];
  readonly turnOver: CommissionRecord['turnOver'];
  readonly isLastLevel: boolean;

  constructor({ current, next, turnOver, isLastLevel }: CommissionRecord) {
    this.current = current;
    this.next = next;
    this.turnOver = turnOver;
    this.isLastLevel = isLastLevel;
  }

  /** As a fraction; the server sends a percentage. */
  makerFee() {
    return MathLib.div(this.current.maker, 100);
  }

  currentName(): string {
    return new TextLang(this.current.name ?? { en: '', fa: '' }).text;
  }

  /**
   * The turnover still missing for the next level, or its whole threshold if that has been passed.
   */
  nextLevelStr(): string {
    const { nextLevelTurnover, ninetyDayTurnover } = this.turnOver;
    return addComma(
      nextLevelTurnover > ninetyDayTurnover
        ? nextLevelTurnover - ninetyDayTurnover
        : nextLevelTurnover,
    );
  }

  ninetyDayTurnoverStr(): string {
    return addComma(this.turnOver.ninetyDayTurnover);
  }
}

export const useUserCommissionLevel = () => {
  const dispatch = useAppDispatch();
  const record = useAppSelector(UserSelectors.userCommissionLevelSelector, shallowEqual);
  return {
    userCommissionLevel: useMemo(() => (record ? new UserCommissionLevel(record) : null), [record]),
    refetch: useCallback(() => dispatch(UserActions.getUserCommissionLevelAction()), [dispatch]),
  };
};
