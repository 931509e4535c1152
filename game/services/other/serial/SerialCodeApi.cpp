/*
 * Posts a serial code to the server and returns the call with the common answer type.
 */
#include "game/services/other/serial/SerialCodeApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Campaigns.h"

ApiCall<> SerialCodeApi::Entry(const CorvaneServer::SerialCodeCampaignEntryRequest& request) const {
  return Server().Post(Define::Api::SerialCodeCampaignAction::Entry, request);
}
