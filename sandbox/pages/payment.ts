/*
 * Shows one payment with a button for each outcome. Each button posts to a route of its own, which
 * ends the payment through `endPayment` and redirects to the app; loading the page ends nothing,
 * so it can be reloaded.
 */
import type { FastifyInstance } from 'fastify';
import { fields } from '../envelope';
import { endPayment, findPayment } from '../payments';
import { htmlPage, lookOf } from './layout';

/** The payment gateway's page: completes a payment without a bank and redirects to the app. */
export const registerPayment = (app: FastifyInstance) => {
  const { state } = app.sandbox;
  // `findPayment` throws a 404 refusal for an unknown id, so the three handlers need no check.
  const paymentOf = (params: unknown) => findPayment(state, fields(params).text('payment'));

  app.get('/app/pay/:payment', async (request, reply) => {
    const payment = paymentOf(request.params);
    const look = lookOf(request);
    const [title, amount, pay, leave, ended] =
      look.language === 'en'
        ? ['Sandbox bank', 'Amount', 'Pay', 'Cancel', 'This payment has ended already.']
        : ['درگاه آزمایشی', 'مبلغ', 'پرداخت', 'انصراف', 'این پرداخت پیش‌تر پایان یافته است.'];
    // The form has no action; `formaction` on the tapped button chooses the outcome.
    const buttons = `<button formaction="/app/pay/${payment.id}/paid">${pay}</button>
<button class="plain" formaction="/app/pay/${payment.id}/refused">${leave}</button>`;
    return reply.type('text/html; charset=utf-8').send(
      htmlPage(
        look,
        title,
        `<main><h1>${title}</h1><form class="card" method="post">
<p class="row"><span class="soft">${amount}</span><b dir="ltr">${payment.amount.toLocaleString('en')} IRR</b></p>
${payment.state === 'waiting' ? buttons : `<p>${ended}</p>`}</form></main>`,
      ),
    );
  });

  app.post('/app/pay/:payment/paid', async (request, reply) => {
    endPayment(state, paymentOf(request.params), true);
    // 303 makes the browser load the target with GET after this POST.
    return reply.redirect('/?deposit-success', 303);
  });
  app.post('/app/pay/:payment/refused', async (request, reply) => {
    endPayment(state, paymentOf(request.params), false);
    return reply.redirect('/', 303);
  });
};
