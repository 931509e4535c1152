/*
 * Puts the payment checks of the server into the form that the shop uses: plain yes or no streams,
 * or the call itself. Only CanUsePayment speaks to the player, with a message that LimitMessage
 * builds from the age range in the answer. No result is kept, so each check asks the server anew.
 */
#include "game/shop/payment/PaymentController.h"

#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Shops.h"

REGISTER(PaymentController);

std::string PaymentController::LimitMessage(const CorvaneServer::PaymentCanUsePaymentResponse& limit) {
  auto message = [](const std::string& ageLine, int yen) {
    return "<size=18>今月の購入限度額に達するため、購入できません。\n\nあなたの購入限度額\n<color=red>" + ageLine +
           "1ヶ月 " + std::to_string(yen) + "円(税込)まで</color></size>";
  };
  // The two younger ranges show fixed sums, 5500 and 11000 yen, whatever MonthlyLimitPrice says.
  // Others see the server's figure and no age line: 30000 gives "1ヶ月 30000円(税込)まで".
  switch (limit.AgeRangeKind) {
    case CorvaneServer::PaymentAgeRangeKind::UNDER_15:
      return message("15歳以下\n", 5500);
    case CorvaneServer::PaymentAgeRangeKind::BETWEEN_16_AND_19:
      return message("16歳以上 19歳以下\n", 11000);
    default:
      return message("", limit.MonthlyLimitPrice);
  }
}

engine::Stream<bool> PaymentController::HasRegisteredDayOfBirth() const {
  return _paymentApi.HasRegisteredDayOfBirth().AsStream().Select(
      [](const auto& birth) { return birth->HasRegistered; });
}

ApiCall<> PaymentController::SetPaymentRegisterDayOfBirth(int year, int month) const {
  return _paymentApi.RegisterDayOfBirth({year, month});
}

// The popup comes from the answer handler and the stream still delivers false, so a caller only
// has to stop and need not explain.
engine::Stream<bool> PaymentController::CanUsePayment(int price) {
  auto tell = [](const auto& limit) {
    if (!limit->CanUsePayment) Common::PopUp().Info(LimitMessage(*limit)).Show();
  };
  return _paymentApi.CanUsePayment({price}).OnAnswer(*this, tell).AsStream().Select([](const auto& limit) {
    return limit->CanUsePayment;
  });
}

ApiCall<CorvaneServer::PaymentCheckPaymentAlertResponse> PaymentController::CheckPaymentAlert(
    int price, const std::string& productId, int amount) const {
  return _paymentApi.CheckPaymentAlert({price, productId, amount});
}
