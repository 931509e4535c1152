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

std::shared_ptr<void> ReadEnvelope(const std::string& json) {
  auto envelope = std::make_shared<CorvaneServer::Response>(engine::Json::Read<CorvaneServer::Response>(json));
  engine::Rec<CorvaneServer::Response> response;
  response.Adopt(envelope);
  Common::Data().Response.Set(response);
  return envelope;
}

}  // namespace

engine::Stream<std::shared_ptr<void>> MockServer::Enqueue(Call call) {
  engine::Subject<std::shared_ptr<void>> result;
  auto apiRequest = call.ApiRequest ? call.ApiRequest : std::make_shared<ApiRequest>();
  auto read = [=](const engine::Ref<engine::WebRequest>& file) mutable {
    LogUtility::LogWarning("using local data at" + call.ActionName, " local request");
    result.Next(call.Read ? call.Read(JsonSerializer(), file->Text()) : ReadEnvelope(file->Text()));
  };
  apiRequest->GetObservable(engine::Paths::Streaming() + Mock + call.ActionName + JsonExtension)
      .Subscribe(engine::App::Owner(), read);
  return result;
}
