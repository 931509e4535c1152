/*
 * Carries requests to the script of the web page and its JSON answers back into streams. CallPage
 * shows the connecting indicator and names the object that the script is to call back. Each
 * Received method then hides the indicator and passes the parsed answer to the subject of its API,
 * where the waiting caller hears it.
 */
#include "game/shop/VexaApiManager.h"

#include "engine/files/Json.h"
#include "engine/stream/Sources.h"
#include "game/core/LogUtility.h"
#include "game/core/define/Api.h"
#include "game/framework/Common.h"
#include "game/framework/loading/ConnectingUi.h"
#include "game/framework/window/UiManager.h"
#include "game/shop/NativeJavaScript.h"

REGISTER(VexaApiManager);

namespace {

template <class Response>
void ReceiveFromPage(engine::Subject<Response>& completion, const std::string& message) {
  // Hidden before parsing, so that an unreadable answer does not leave the indicator standing.
  Common::Ui().Connecting().SetVisible(false);
  try {
    completion.Next(engine::Json::Read<Response>(message));
  } catch (const engine::ParseError& error) {
    // Nothing reaches the subject here, so a waiting request goes on waiting for a readable
    // message.
    LogUtility::LogError(std::string("the page's answer cannot be read: ") + error.what());
  }
}

}  // namespace

void VexaApiManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  Initialization();
  SetIsReady(true);
}

void VexaApiManager::CallPage(const std::string& function, const std::string& parameterJson) {
  namespace Vexa = Define::Api::Vexa;
  Common::Ui().Connecting().SetVisible(true);
  NativeJavaScript::Execute(Vexa::JavaScriptId, function, parameterJson, Vexa::JavaScriptCallBackObjectName);
}

void VexaApiManager::ReceivedMessageFromInspectionCreateApi(const std::string& message) {
  ReceiveFromPage(_inspection.CompleteCreateTextSubject, message);
}

void VexaApiManager::ReceivedMessageFromInspectionFetchApi(const std::string& message) {
  ReceiveFromPage(_inspection.CompleteFetchTextSubject, message);
}

void VexaApiManager::ReceivedMessageFromPaymentApi(const std::string& message) {
  ReceiveFromPage(_payment.CompletePaymentSubject, message);
}

void VexaApiManager::ExecuteDummyPayment() {
  Common::Ui().Connecting().SetVisible(false);
  // The delay lets the caller subscribe first. The answer is written as JSON to take the same path
  // as one from the page.
  engine::NextFrame().Subscribe(*this, [this] {
    VexaPaymentApi::VexaPaymentResponse response{"dummy", Define::Api::Vexa::PaymentResponseCode::Ok};
    ReceivedMessageFromPaymentApi(engine::Json::Write(response));
  });
}
