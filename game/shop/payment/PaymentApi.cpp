/*
 * Posts each payment request to the server under its own action and returns the call, to which the
 * caller attaches its handlers. It keeps no state and treats no failure itself. The response
 * record is named only in each return type, so that type must match what the action answers.
 */
#include "game/shop/payment/PaymentApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Shops.h"

namespace PaymentAction = Define::Api::PaymentAction;

ApiCall<CorvaneServer::PaymentCheckPaymentAlertResponse> PaymentApi::CheckPaymentAlert(
    const CorvaneServer::PaymentCheckPaymentAlertRequest& request) const {
  return Server().Post(PaymentAction::CheckPaymentAlert, request);
}

ApiCall<CorvaneServer::PaymentCanUsePaymentResponse> PaymentApi::CanUsePayment(
    const CorvaneServer::PaymentCanUsePaymentRequest& request) const {
  return Server().Post(PaymentAction::CanUsePayment, request);
}

ApiCall<> PaymentApi::RegisterDayOfBirth(const CorvaneServer::PaymentRegisterDayOfBirthRequest& request) const {
  return Server().Post(PaymentAction::RegisterDayOfBirth, request);
}

ApiCall<CorvaneServer::PaymentVerifyReceiptListResponse> PaymentApi::VerifyReceipt(
    const CorvaneServer::PaymentVerifyReceiptRequest& request) const {
  return Server().Post(PaymentAction::VerifyReceipt, request);
}

// The only action here that is posted without a request record.
ApiCall<CorvaneServer::PaymentHasRegisteredDayOfBirthResponse> PaymentApi::HasRegisteredDayOfBirth() const {
  return Server().Post(PaymentAction::HasRegisteredDayOfBirth);
}
