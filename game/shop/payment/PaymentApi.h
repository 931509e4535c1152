/*
 * Declares the server calls around a purchase for money: the checks before it, the month of birth
 * that is registered for it, and the check of the store's receipt after it.
 */
#pragma once
#include "game/net/ApiBase.h"

class PaymentApi : public ApiBase {
public:
  ApiCall<CorvaneServer::PaymentCheckPaymentAlertResponse> CheckPaymentAlert(
      const CorvaneServer::PaymentCheckPaymentAlertRequest& request) const;
  ApiCall<CorvaneServer::PaymentCanUsePaymentResponse> CanUsePayment(
      const CorvaneServer::PaymentCanUsePaymentRequest& request) const;
  ApiCall<> RegisterDayOfBirth(const CorvaneServer::PaymentRegisterDayOfBirthRequest& request) const;
  ApiCall<CorvaneServer::PaymentVerifyReceiptListResponse> VerifyReceipt(
      const CorvaneServer::PaymentVerifyReceiptRequest& request) const;
  ApiCall<CorvaneServer::PaymentHasRegisteredDayOfBirthResponse> HasRegisteredDayOfBirth() const;
};
