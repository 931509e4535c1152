/*
 * Posts the calls about unread pages: the counts need no request record, and marking a tab as read
 * returns no record.
 */
#include "game/services/news/SubContentsApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Information.h"

ApiCall<CorvaneServer::SubContentsGetSubContentsUnreadCountResponse> SubContentsApi::GetSubContentsUnreadCount() const {
  return Server().Post(Define::Api::SubContents::GetSubContentsUnreadCount);
}

ApiCall<> SubContentsApi::ReadSubContents(const CorvaneServer::SubContentsReadSubContentsRequest& request) const {
  return Server().Post(Define::Api::SubContents::ReadSubContents, request);
}
