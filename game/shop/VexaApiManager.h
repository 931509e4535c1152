#pragma once
#include "game/framework/component/CorvaneSingletonBehaviour.h"
#include "game/shop/InspectionApi.h"
#include "game/shop/VexaPaymentApi.h"

// The bridge to the portal operator's services.
class VexaApiManager : public CorvaneSingletonBehaviour<VexaApiManager> {
public:
  void OnCreate() override;
  InspectionApi& Inspection() { return _inspection; }
  VexaPaymentApi& Payment() { return _payment; }

  // A function of the page's script. The connecting indicator shows until the next message.
  static void CallPage(const std::string& function, const std::string& parameterJson);
  // The script's answers, as JSON.
  void ReceivedMessageFromInspectionCreateApi(const std::string& message);
  void ReceivedMessageFromInspectionFetchApi(const std::string& message);
  void ReceivedMessageFromPaymentApi(const std::string& message);
  // Answers a payment in the next frame, as the page would.
  void ExecuteDummyPayment();

private:
  InspectionApi _inspection;
  VexaPaymentApi _payment;
  FIELDS_ON(SingletonBehaviour, METHOD(ReceivedMessageFromInspectionCreateApi),
            METHOD(ReceivedMessageFromInspectionFetchApi), METHOD(ReceivedMessageFromPaymentApi))
};
