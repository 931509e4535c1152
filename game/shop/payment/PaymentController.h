#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/shop/payment/PaymentApi.h"

// The checks before a purchase for money, all of them the server's. Its template is Prefab/shop/payment_controller.
class PaymentController : public ControllerBase {
public:
  static std::string LimitMessage(const CorvaneServer::PaymentCanUsePaymentResponse& limit);

  engine::Stream<bool> HasRegisteredDayOfBirth() const;
  ApiCall<> SetPaymentRegisterDayOfBirth(int year, int month) const;
  // Whether the price fits the month's limit. If not, the player is told.
  engine::Stream<bool> CanUsePayment(int price);
  ApiCall<CorvaneServer::PaymentCheckPaymentAlertResponse> CheckPaymentAlert(int price, const std::string& productId,
                                                                             int amount) const;

private:
  PaymentApi _paymentApi;
  FIELDS_ON(ControllerBase)
};
