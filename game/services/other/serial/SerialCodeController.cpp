/*
 * Sends a serial code and reduces the server's answer to a single bool, so the popup needs no
 * knowledge of the records.
 */
#include "game/services/other/serial/SerialCodeController.h"

#include "game/net/records/Campaigns.h"
#include "game/net/records/Response.h"

REGISTER(SerialCodeController);

engine::Stream<bool> SerialCodeController::Entry(const std::string& code) {
  return _api.Entry({code}).AsStream().Select(
      [](const auto& answer) { return answer->SerialCodeCampaignEntryResponse->IsSuccess; });
}
