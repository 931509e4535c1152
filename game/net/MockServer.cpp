/*
 * Turns a call into a request for a local JSON file named after its action, and ends the call's
 * ticket with what the file holds. A call with a Read of its own gets what that returns; for
 * others the text is parsed as an envelope.
 */
#include "game/net/MockServer.h"

#include "engine/app/App.h"
#include "engine/files/Paths.h"
#include "engine/net/WebRequest.h"
#include "game/core/LogUtility.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/net/ApiRequest.h"
#include "game/net/JsonSerializer.h"
#include "game/net/records/Response.h"

namespace {

constexpr const char* Mock = "/Mock/";
constexpr const char* JsonExtension = ".json";

std::shared_ptr<CorvaneServer::Response> ReadEnvelope(const std::string& json) {
  auto envelope = std::make_shared<CorvaneServer::Response>(engine::Json::Read<CorvaneServer::Response>(json));
  engine::Rec<CorvaneServer::Response> response;
  response.Adopt(envelope);
  Common::Data().Response.Set(response);
  return envelope;
}

}  // namespace

void MockServer::Enqueue(Call call) {
  auto apiRequest = call.ApiRequest ? call.ApiRequest : std::make_shared<ApiRequest>();
  // Captures the call by value, because the answer can come after Enqueue has returned.
  auto read = [call](const engine::Ref<engine::WebRequest>& file) {
    LogUtility::LogWarning("using local data at" + call.ActionName, " local request");
    if (call.Read) return call.Ticket->Finish({ApiEnd::Kind::Answered, call.Read(JsonSerializer(), file->Text())});
    call.Ticket->Accept(ReadEnvelope(file->Text()));
  };
  // An action "Login" reads Mock/Login.json below the streaming folder.
  apiRequest->GetObservable(engine::Paths::Streaming() + Mock + call.ActionName + JsonExtension)
      .Finally([call] { call.Ticket->Finish({ApiEnd::Kind::Unusable}); })
      .Subscribe(engine::App::Owner(), read);
}
