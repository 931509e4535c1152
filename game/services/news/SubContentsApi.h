#pragma once
#include "game/net/ApiBase.h"

// What the player has read of the pages behind the tabs.
class SubContentsApi : public ApiBase {
public:
  ApiCall<CorvaneServer::SubContentsGetSubContentsUnreadCountResponse> GetSubContentsUnreadCount() const;
  ApiCall<> ReadSubContents(const CorvaneServer::SubContentsReadSubContentsRequest& request) const;
};
