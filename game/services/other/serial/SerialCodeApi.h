#pragma once
#include "game/net/ApiBase.h"

class SerialCodeApi : public ApiBase {
public:
  // The answer to a wrong code may hold no record.
  ApiCall<> Entry(const CorvaneServer::SerialCodeCampaignEntryRequest& request) const;
};
