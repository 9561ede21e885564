/**
 * English tutorial texts: shared labels first, then one section per product under a slug-like key.
 * Sections number their `intro`, `notes` and `terms` from 1, but the counts differ (three or four
 * intro steps, four to eight notes), `videos` is missing from some, and just note 8 of
 * 'isolated-margin' has `items`, so a reader must allow for gaps. `<0>` is the only tag used and
 * may occur several times in a text, so `RichText` needs one component: "<0>Market:</0> the pair"
 * draws "Market:" with `components[0]` and the rest plainly. `\n` separates lines within a text.
 */
export default {
  t: 'Tutorial',
  video: {
    t: 'Video Tutorial',
    d: 'Short video full of key tips for quick learning of {{product}}',
  },
  text: {
    t: 'Step-by-Step Tutorial',
    d: 'Step-by-step tutorial for {{product}} + website images',
  },
  player: 'Play Video',
  seek: 'Position in the Video',
  notes: 'Important Notes',
  terms: 'Terms',
  terms2: 'Terms and Disclaimer',
  videoDuration: '{{min}} minutes and {{sec}} seconds',
  'spot-grid': {
    t: 'Spot Grid',
    intro: {
      1: {
        t: 'What is the Spot Grid bot?',
        d: 'The Spot Grid bot trades for you in the spot market, day and night. It spreads buy and sell orders over a price range, so that it buys when the price drops a little and sells when it rises a little.',
      },
      2: {
        t: 'Bot settings',
        d: '<0>Market:</0> the pair in which the bot trades.\n<0>Price range:</0> the lowest and the highest price at which the bot places orders.\n<0>Number of orders:</0> how many steps the price range is divided into.\n<0>Investment:</0> the amount you hand over to the bot.\nIn automatic mode, the bot suggests the price range and the number of orders itself.',
      },
      3: {
        t: 'How does the bot work?',
        d: 'The bot places buy orders below the current price and sell orders above it. Each time a buy order is filled, it places a sell order one step higher, and each time a sell order is filled, a buy order one step lower. The gap between the two, less the fees, is your profit.',
      },
      4: {
        t: 'How do I stop the bot?',
        d: 'Open the bot in the list of active bots and press “Stop Bot”. Its open orders are cancelled, and everything it holds at that moment goes back to your spot wallet.',
      },
    },
    notes: {
      1: {
        t: 'When does the bot do best?',
        d: 'The bot earns from small, repeated price moves. It does best in a market that swings up and down inside the range you have chosen, without a strong trend.',
      },
      2: {
        t: 'Profit and loss:',
        d: 'The result depends on <0>how much the price swings</0> and on <0>the settings you choose</0>. A wider range keeps the bot working for longer, while a narrower one brings more trades.',
      },
      3: {
        t: 'When can the bot lose money?',
        d: 'If the price falls below your range, the bot is left holding a currency that is worth less than when it was bought. If you stop the bot at that point, the loss is yours.',
      },
      4: {
        t: 'Where does the money come from?',
        d: 'The investment is <0>taken from your spot wallet</0> when the bot is created. When the bot stops, its assets are <0>returned to your spot wallet</0>.',
      },
      5: {
        t: 'Price tracking:',
        d: 'With price tracking on, the bot does not stand idle after the price has left the range. Once the price has moved as far away as you have allowed, the bot restarts around the new price.',
      },
      6: {
        t: 'Starting with both currencies',
        d: 'Your starting capital can combine both currencies of the market. If you already hold some of the currency you want to trade, you need not sell it first.',
      },
    },
    terms: {
      1: 'You choose the market, the price range and the other settings of the Spot Grid bot yourself, after weighing up their risks.',
      2: 'The bot only carries out your settings. Sorvena bears no responsibility for the profit or loss that results from them.',
      3: 'By creating a Spot Grid bot, you accept the risks of automated trading and of price changes.',
    },
    videos: {
      1: {
        t: 'Getting to know the Spot Grid bot',
        d: 'What the bot does and which market it suits',
      },
      2: { t: 'Creating a Spot Grid bot', d: 'From choosing the market to starting the bot' },
    },
  },
  martingale: {
    t: 'Martingale',
    intro: {
      1: {
        t: 'What is the Martingale bot?',
        d: 'The Martingale bot buys in several steps instead of all at once. Each time the price drops, it buys more, which brings the average price of your purchases down. A smaller rise is then enough to sell at a profit.',
      },
      2: {
        t: 'Bot settings',
        d: '<0>Investment:</0> the whole amount the bot may spend on its purchases.\n<0>Number of investments:</0> the number of steps in which the bot buys.\n<0>Take-profit:</0> the profit at which the bot sells what it has bought.\n<0>Stop-loss:</0> the loss at which the bot sells, so that you lose no more.',
      },
      3: {
        t: 'How does the bot work?',
        d: 'The bot makes its first purchase at the start. If the price falls, it makes the next one at a lower price, and so on until its investments are used up. When the price has risen far enough above the average purchase price, it sells everything and begins again.',
      },
      4: {
        t: 'How do I stop the bot?',
        d: 'You can stop the bot at any time from its details page. Whatever it holds then is moved to your spot wallet, even if it is worth less than you paid for it.',
      },
    },
    notes: {
      1: {
        t: 'This bot can lose money',
        d: 'If the price keeps falling and does not recover, each purchase adds to the amount at risk. Only use money whose loss you can bear.',
      },
      2: {
        t: 'The number of investments matters',
        d: 'More steps let the bot endure a deeper fall, but leave less money for each purchase. With few steps, the money is spent early and the bot can no longer lower its average price.',
      },
      3: {
        t: 'When the price leaves the range',
        d: 'If the price moves out of the range of the bot, no new purchases are made. The bot becomes active again as soon as the price is back within the range.',
      },
      4: {
        t: 'Selling at the stop-loss:',
        d: 'When the price reaches the stop-loss, the bot sells all it has bought. In a fast market the sale may take place at a slightly lower price than the one you set.',
      },
      5: {
        t: 'Money in the bot',
        d: 'The money you give to the bot is set aside for its purchases. Until the bot stops, you cannot trade with it or withdraw it.',
      },
    },
    terms: {
      1: 'The number of investments, the take-profit and the stop-loss are your own decisions, made after you have looked into the risks of the Martingale strategy.',
      2: 'Sorvena provides the tool and is not responsible for the profit or loss of your Martingale bot.',
      3: 'Starting the bot means that you know and accept the risk of buying in a falling market.',
    },
    videos: {
      1: {
        t: 'Creating a Martingale bot',
        d: 'The settings one by one, up to the start of the bot',
      },
    },
  },
  'cross-margin': {
    t: 'Cross Margin',
    intro: {
      1: {
        t: 'What is cross-margin trading?',
        d: 'You receive credit against all the assets in your margin wallet and trade with more than you own.\n<0>Long:</0> you buy with the credit, because you expect the price to rise.\n<0>Short:</0> you sell a borrowed currency, because you expect to buy it back for less.',
      },
      2: {
        t: 'Starting a trade',
        d: '<0>Transfer:</0> move assets from your spot wallet to your margin wallet.\n<0>Credit:</0> switch on trading with credit in the order form.\n<0>Order:</0> enter the price and the amount, then place your buy or sell order.',
      },
      3: {
        t: 'Managing a trade',
        d: '<0>Security index:</0> keep an eye on the ratio of your assets to your debt; the lower it is, the closer you are to liquidation.\n<0>Collateral:</0> if the index drops, move more assets to your margin wallet or repay part of your debt.',
      },
      4: {
        t: 'Closing a trade',
        d: 'To close a long trade, sell what you have bought; to close a short one, buy back what you have sold.\nYour debt and its fee are repaid from the result.\nYou can then move what remains to your spot wallet.',
      },
    },
    notes: {
      1: {
        t: 'First fill your margin wallet',
        d: 'Cross-margin trades use the assets in your margin wallet only. Before you begin, transfer the amount you need from your spot wallet.',
      },
      2: {
        t: 'Combined collateral:',
        d: 'All the assets in your margin wallet together secure all your cross-margin trades.\nA profit in one trade can make up for the loss in another.\nA heavy loss in one trade, though, puts all your assets in this wallet at risk.',
      },
      3: {
        t: 'What leverage does',
        d: 'Leverage enlarges your profit and your loss alike.\nWith three times your own money, a 5% rise brings you about 15%.\nA 5% fall costs you just as much.',
      },
      4: {
        t: 'Credit and the holding fee',
        d: 'What you borrow is recorded as your debt in the same currency.\nFor as long as you have the debt, a position holding fee is added to it.\nThe sooner you repay, the less you pay.',
      },
      5: {
        t: 'Liquidation:',
        d: 'If the ratio of your assets to your debt falls to 1.10 or below, your assets are sold to repay the debt. To prevent this, add collateral or repay part of the debt in good time.',
      },
    },
    terms: {
      1: 'You decide on the size of your trades and of your credit yourself, after you have considered the risk of liquidation.',
      2: 'Sorvena bears no responsibility for the profit or loss of your cross-margin trades, nor for assets sold in a liquidation.',
      3: 'By trading on cross margin, you accept that you may lose all the assets in your margin wallet.',
    },
    videos: {
      1: {
        t: 'Getting to know cross margin',
        d: 'Credit, collateral and liquidation in plain words',
      },
      2: { t: 'Taking a long position', d: 'From transferring assets to buying with credit' },
    },
  },
  'isolated-margin': {
    t: 'Isolated Margin',
    intro: {
      1: {
        t: 'What is isolated margin?',
        d: 'With isolated margin you open a long or short position that is larger than your own money. Each position has its own margin, kept apart from your other assets, so a loss in one position does not touch the others.',
      },
      2: {
        t: 'Creating a position',
        d: '<0>Direction:</0> choose long if you expect the price to rise, and short if you expect it to fall.\n<0>Margin:</0> enter the amount that you put into the position from your spot balance.\n<0>Leverage:</0> choose how many times your margin the position should be worth.',
      },
      3: {
        t: 'Managing a position',
        d: '<0>Safety index:</0> shows how far the position is from liquidation; keep it above the maintenance level, at which the position is liquidated (see “Important Notes”).\n<0>Increase margin:</0> if the index drops, add to the margin from your spot balance.',
      },
      4: {
        t: 'Closing a position',
        d: '<0>By yourself:</0> press “Close Position” whenever you want to end it.\n<0>Automatically:</0> set a take-profit or a stop-loss, and the position closes when the market reaches that price.',
      },
    },
    notes: {
      1: {
        t: 'Opening and closing take a while',
        d: 'It may take 5 to 15 minutes until a position is fully opened or closed. During this time the price may change, so the final price can differ from the estimate.',
      },
      2: {
        t: 'Optional settings:',
        d: 'You can set a <0>take-profit and a stop-loss</0> as well as a <0>limit for the buy or sell price</0>. All of them are optional, and you can change them while the position is open.',
      },
      3: {
        t: 'Debt of the position',
        d: 'The part of the order that goes beyond your margin is lent to the position and counts as its debt. The debt is repaid when the position closes.',
      },
      4: {
        t: 'Stop-loss and take-profit',
        d: 'When the market reaches one of these prices, the position begins to close. In a volatile market the closing price may be better or worse than the one you set.',
      },
      5: {
        t: 'When do I get my margin back?',
        d: 'After the position has closed and its debt and fees have been paid, what is left of your margin returns to your spot wallet, together with any profit.',
      },
      6: {
        t: 'Position holding fee:',
        d: 'Holding a position costs a fee <0>for as long as it is open</0>. The fee is <0>taken from the assets of the position</0>, so a position held for long needs a larger profit to pay off.',
      },
      7: {
        t: 'Total order amount',
        d: 'The total value of the order is your margin multiplied by the leverage. A margin of 100 Tether with 5X leverage, for example, opens a position worth 500 Tether.',
      },
      8: {
        t: 'Liquidation and the safety index',
        d: 'When the safety index falls to the following value, the position is liquidated. The value depends on the leverage label of the market:',
        items: {
          1: { t: 'For 5X Label', d: '1.11' },
          2: { t: 'For 7X Label', d: '1.09' },
          3: { t: 'For 8X Label', d: '1.08' },
          4: { t: 'For 10X Label', d: '1.05' },
          5: { t: 'For 20X Label', d: '1.02' },
        },
      },
    },
    terms: {
      1: 'The direction, the margin and the leverage of each position are your own choice, made with its risks in mind.',
      2: 'Sorvena bears no responsibility for the profit or loss of your positions, nor for their liquidation.',
      3: 'By opening a position, you accept that you may lose the whole margin you have put into it.',
    },
    videos: {
      1: { t: 'Taking a position', d: 'Direction, margin and leverage in a real example' },
    },
  },
  rebalance: {
    t: 'Rebalance',
    intro: {
      1: {
        t: 'What is the Rebalance bot?',
        d: 'The Rebalance bot looks after a basket of several currencies and keeps the share of each as you have set it. It sells a little of what has grown and buys a little of what has fallen behind.',
      },
      2: {
        t: 'Bot settings',
        d: '<0>Currencies and shares:</0> the currencies in your basket and the percentage of each.\n<0>Rebalancing method:</0> by the change in the shares or at fixed times.\n<0>Investment:</0> the amount with which the basket is bought.',
      },
      3: {
        t: 'How does the bot work?',
        d: 'Prices change, and with them the share of each currency in the basket. The bot compares the shares with your settings and trades just enough to bring them back into balance.',
      },
      4: {
        t: 'How do I stop the bot?',
        d: 'Stop the bot from its details page whenever you like. The currencies in the basket are then moved to your spot wallet as they are.',
      },
    },
    notes: {
      1: {
        t: 'Automatic rebalancing:',
        d: '<0>By ratio:</0> the bot acts when the share of a currency has moved away from its target by the percentage you set.\n<0>By time:</0> the bot acts at regular intervals, for example every 12 hours.',
      },
      2: {
        t: 'Creating the bot takes time',
        d: 'The bot <0>has to buy every currency</0> in the basket first. Depending on the market, this <0>may take a few minutes</0>.',
      },
      3: {
        t: 'Where does the money go?',
        d: 'At the start, your investment moves <0>from the spot wallet to the bot</0>. After the stop, your assets move <0>from the bot to the spot wallet</0>.',
      },
      4: {
        t: 'Fees and holding costs',
        d: 'Each trade of the bot carries the usual trading fee, so very frequent rebalancing can use up part of your profit. The bot borrows nothing, so there is no fee for holding the currencies.',
      },
      5: {
        t: 'Making use of every opportunity',
        d: 'The bot watches the market around the clock. It takes profit from rising currencies and buys others while they are cheap, even when you are asleep.',
      },
    },
    terms: {
      1: 'You choose the currencies, their shares and the rebalancing method yourself, after examining the risks.',
      2: 'The value of the basket may rise or fall, and <0>Sorvena bears no responsibility for your profit or loss</0>.',
      3: 'By using the Rebalance bot, you accept the risks of holding and trading the currencies in your basket.',
    },
  },
  'spot-trade': {
    t: 'Professional Trading (Spot)',
    intro: {
      1: {
        t: 'What is professional spot trading?',
        d: 'In the spot market you buy and sell cryptocurrencies directly with other users, with your own money and without leverage. You see the order book and the chart, and you decide on the price and the amount.',
      },
      2: {
        t: 'Creating an order',
        d: '<0>Limit order:</0> you set the price, and the order waits until the market reaches it.\n<0>Market order:</0> you buy or sell at once, at the best available price.\n<0>Stop-limit order:</0> your limit order is placed only after the market has reached the stop price.',
      },
      3: {
        t: 'Managing your orders',
        d: '<0>Open orders:</0> here you see the orders that are still waiting and how much of each has been filled.\n<0>Cancelling:</0> you can cancel an order for as long as it has not been filled completely.\nThe money of an open order is set aside until the order is filled or cancelled.',
      },
      4: {
        t: 'Completing a trade',
        d: 'As soon as your order meets a matching one, the trade is done. What you have bought or earned, less the fee, is in your spot wallet immediately.',
      },
    },
    notes: {
      1: {
        t: 'Spot wallet:',
        d: 'Spot trades use the balance of your spot wallet. Assets in a bot or in your margin wallet have to be moved there first.',
      },
      2: {
        t: 'Limit orders:',
        d: 'A limit order is filled at your price or a better one. If the market does not reach your price, the order stays open and may never be filled.',
      },
      3: {
        t: 'Market orders:',
        d: 'A market order takes the best orders in the book one after the other. If the amount is large or the market is thin, the average price can differ noticeably from the last price.',
      },
      4: {
        t: 'Fees:',
        d: 'A fee is taken from every trade. Its rate depends on your trading volume in the past month and on whether your order was already in the book or filled the order of another user.',
      },
      5: {
        t: 'Which order comes first?',
        d: 'The best price goes first: the highest among the buy orders, the lowest among the sell orders. Of orders at the same price, the one placed earlier is filled first.',
      },
      6: {
        t: 'Rial, not Toman',
        d: 'Prices and amounts in Rial markets are given in Rials. One Toman is 10 Rials, so check the number of zeros before you place an order.',
      },
    },
    terms: {
      1: 'What you buy or sell, when, and at what price is your own decision, made after you have considered the risks of the market.',
      2: 'Sorvena only brings buyers and sellers together and <0>is not responsible for your profit or loss</0>.',
      3: 'By placing an order, you accept the risk of price changes. A trade that has been done cannot be reversed.',
    },
  },
  'crypto-deposit-withdraw': {
    t: 'Crypto Deposit & Withdrawal',
    intro: {
      1: {
        t: 'What are crypto deposits and withdrawals?',
        d: 'With a deposit you bring cryptocurrency from another wallet or exchange to Sorvena. With a withdrawal you send it from Sorvena to an address of your choice. Both travel over a blockchain network.',
      },
      2: {
        t: 'How do I deposit?',
        d: '1. Choose the cryptocurrency on the deposit page.\n2. Choose the network from which you are sending.\n3. Copy the address and, if there is one, the memo.\n4. Enter them in the source wallet and send the amount.',
      },
      3: {
        t: 'How do I withdraw?',
        d: '1. Choose the cryptocurrency on the withdrawal page and enter the amount.\n2. Enter the destination address and choose its network.\n3. Check the fee and the amount that will be received.\n4. Confirm the request with the codes you are asked for.',
      },
    },
    notes: {
      1: {
        t: 'Spot wallet:',
        d: 'Deposits arrive in your spot wallet, and withdrawals are made from it. Assets in another wallet have to be moved there first.',
      },
      2: {
        t: 'Destination address:',
        d: 'Copy the address instead of typing it, and compare its first and last characters before you confirm. A transfer to a wrong address cannot be reversed.',
      },
      3: {
        t: 'Source and destination networks:',
        d: 'The network must be the same on both sides. If you send over a network that the other side does not support, your assets may be lost.',
      },
      4: {
        t: 'Memo and tag:',
        d: 'Some cryptocurrencies need a memo or a tag besides the address. If one is given, be sure to enter it; without it, the receiver cannot tell whose transfer it is.',
      },
      5: {
        t: 'Your first withdrawal',
        d: 'You can withdraw cryptocurrency once you have reached Pro Verification and your Google Authenticator has been active for 24 hours. To protect you from fraud, we may first show you a short safety video, and the withdrawal may take longer than usual.',
      },
      6: {
        t: 'Network fee:',
        d: 'Each withdrawal costs a fee that depends on the network you choose. It is taken from the amount you withdraw, and you see it before you confirm.',
      },
      7: {
        t: 'How long does a withdrawal take?',
        d: 'After it has been reviewed, your withdrawal is sent to the network. How soon it arrives then depends on how busy the network is.',
      },
    },
    terms: {
      1: 'You alone are responsible for entering the destination address, the network and the memo correctly. A transfer with wrong details cannot be recovered.',
      2: 'By depositing or withdrawing cryptocurrency, you accept the rules of Sorvena for this service.',
    },
  },
  'rial-deposit-withdraw': {
    t: 'Rial Deposit & Withdrawal',
    intro: {
      1: {
        t: 'What are Rial deposits and withdrawals?',
        d: 'With a deposit you top up your Rial balance at Sorvena from your bank account, in order to buy cryptocurrency. With a withdrawal you move your Rial balance back to your bank account.',
      },
      2: {
        t: 'How do I deposit?',
        d: '1. Choose Rial on the deposit page.\n2. Choose a deposit method that suits the amount.\n3. Choose one of your registered cards or accounts.\n4. Enter the amount and complete the payment.',
      },
      3: {
        t: 'How do I withdraw?',
        d: '1. Open the Rial tab of the withdrawal page.\n2. Choose the destination Sheba number.\n3. Enter the amount and check the fee.\n4. Confirm the request with the codes you are asked for.',
      },
    },
    notes: {
      1: {
        t: 'Bank cards:',
        d: 'You can deposit and withdraw only with cards and accounts in your own name. Register your card before the first payment.',
      },
      2: {
        t: 'Verification:',
        d: 'Before you can deposit or withdraw Rials, you need to verify your identity. It is done once, and you can do it in your profile.',
      },
      3: {
        t: 'Daily withdrawal limit:',
        d: 'There is a limit to the total you can withdraw within 24 hours. The withdrawal page shows how much of it you have already used.',
      },
      4: {
        t: 'Public holidays',
        d: 'On public holidays, banks may not carry out Paya transfers. Your request is registered, and the money arrives in one of the next working cycles.',
      },
      5: {
        t: 'Identified deposits',
        d: 'For larger amounts, create a deposit ID and enter it with your bank transfer. Enter it exactly as shown; otherwise the deposit cannot be credited to you automatically.',
      },
    },
    terms: {
      1: 'Sorvena sends your withdrawal to the bank in the next Paya cycle.\nIf it takes longer than one cycle, the delay lies with the banking system and Sorvena is not responsible for it.',
      2: 'By depositing or withdrawing Rials, you accept the rules of Sorvena and of the banking system.',
    },
  },
};
