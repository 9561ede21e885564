/*
 * Sends the portfolio requests with `setToken` on and hands each answer to its transformer.
 */
import { chapar } from '#/services/chapar/chapar';
import { ACCOUNTS_DATA_EP, GET_PORTFOLIO_EP, OVERVIEW_DATA_EP } from './endpoints';
import { getChartsGeneralDTO, getPortfolioDTO } from './transformers';
import type { ChartRequest } from './types';

export const PortfolioChapar = {
  getPortfolio: ({ days = 0 }: { days?: number }) =>
    chapar.sendChapar(GET_PORTFOLIO_EP(days), {
      method: 'get',
      setToken: true,
      dto: getPortfolioDTO,
    }),

  // Any type but "overview" needs an `accountId`, which becomes part of the path. An empty `from`
  // or `to` becomes undefined and so stays out of the query.
  getChartsGeneral: ({ type, accountId, duration }: ChartRequest) =>
    chapar.sendChapar(
      {
        url: type === 'overview' ? OVERVIEW_DATA_EP : ACCOUNTS_DATA_EP(accountId),
        queries: { from: duration.from || undefined, to: duration.to || undefined },
      },
      { method: 'get', baseUrlType: 'API_URL_V2', setToken: true, dto: getChartsGeneralDTO },
    ),
};
