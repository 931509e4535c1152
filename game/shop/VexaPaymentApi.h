#pragma once
#include <string>

#include "game/net/records/fwd.h"

// The portal's own payment, for the edition that runs in its page.
class VexaPaymentApi {
public:
  struct VexaPaymentRequest {
    std::string Name, SkuId;
    int Price = 0, Count = 0;
    std::string ImageUrl, Description;
    FIELDS(Name, SkuId, Price, Count, ImageUrl, Description)
  };
  struct VexaPaymentResponse {
    std::string PaymentId;
    std::string ResponseCode;  // "ok": it went through
    FIELDS(PaymentId, ResponseCode)
  };

  engine::Subject<VexaPaymentResponse> CompletePaymentSubject;
  engine::Stream<VexaPaymentResponse> CompletePaymentObservable() const { return CompletePaymentSubject; }

  static VexaPaymentRequest CreatePaymentRequest(const CorvaneServer::PaymentApiResponse& payment, int count);
  // One that is still under way is forgotten.
  engine::Stream<VexaPaymentResponse> ExecutePayment(const VexaPaymentRequest& request);
};
