/*
 * Builds the portal's payment request from the game server's item and sends it to the page, one
 * payment at a time.
 */
#include "game/shop/VexaPaymentApi.h"

#include "engine/files/Json.h"
#include "game/core/define/Api.h"
#include "game/net/records/Shops.h"
#include "game/shop/VexaApiManager.h"

VexaPaymentApi::VexaPaymentRequest VexaPaymentApi::CreatePaymentRequest(
    const CorvaneServer::PaymentApiResponse& payment, int count) {
  return {payment.ItemName, payment.ItemId, payment.UnitPrice, count, payment.ImageUrl, payment.Description};
}

engine::Stream<VexaPaymentApi::VexaPaymentResponse> VexaPaymentApi::ExecutePayment(const VexaPaymentRequest& request) {
  // A fresh subject cuts off earlier listeners, so they cannot mistake the next answer for theirs.
  CompletePaymentSubject = {};
  VexaApiManager::CallPage(Define::Api::Vexa::Action::Payment::ExecutePayment, engine::Json::Write(request));
  return CompletePaymentObservable().First();
}
