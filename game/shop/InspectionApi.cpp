/*
 * Asks the portal's page for a text by its id; the answer comes back through a subject, not from
 * the call itself.
 */
#include "game/shop/InspectionApi.h"

#include "engine/files/Json.h"
#include "game/core/define/Api.h"
#include "game/shop/VexaApiManager.h"

engine::Stream<InspectionApi::InspectionApiResponse> InspectionApi::Fetch(const std::string& textId) const {
  VexaApiManager::CallPage(Define::Api::Vexa::Action::Inspection::Fetch, engine::Json::Write(FetchRequest{textId}));
  // Fetches share one subject, so the id picks out this one's answer, and First ends the stream
  // with it.
  return CompleteFetchTextObservable()
      .Where([textId](const InspectionApiResponse& response) { return response.TextId == textId; })
      .First();
}
