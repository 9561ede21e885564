/*
 * Fills the shared details layout for a deposit by choosing its destination rows. A rial deposit
 * gets a card number, and any other gets a network and an address. The deposit may be undefined,
 * so its fields are read optionally.
 */
import type { ReactNode } from 'react';
import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import { useText } from '#/data/ui/useText';
import type { Deposit } from '#/models/transaction';
import { divideCardNumber } from '#/utils/stringUtils';
import { Address } from './Address';
import { ADDRESS_STYLE, DetailRow, TransactionDetails } from './TransactionDetails';

type DepositDetailsProps = { deposit?: Deposit; children?: ReactNode };

export const DepositDetails = ({ deposit, children }: DepositDetailsProps) => {
  const text = useText();
  // The raw value: it is divided by dashes for display in the rial case, but copied without them.
  const address = deposit?.address ?? '';
  // False without a deposit too, so the network and address rows are rendered then, with empty
  // values.
  const isRial = deposit?.currencyId === RIAL_CURRENCY_ID;
  return (
    <TransactionDetails
      type="deposit"
      transaction={deposit}
      destination={
        isRial ? (
          <DetailRow
            label={text('cardNumber', { ns: 'cards' })}
            valueComponent={
              <Address
                address={divideCardNumber(address, '-')}
                plainAddress={address}
                style={ADDRESS_STYLE}
              />
            }
          />
        ) : (
          <>
            <DetailRow
              label={text('network')}
              value={deposit?.network}
              valueProps={{ forceEn: true }}
            />
            <DetailRow
              label={text('address')}
              valueComponent={<Address address={address} forceEn style={ADDRESS_STYLE} />}
            />
          </>
        )
      }
    >
      {children}
    </TransactionDetails>
  );
};
