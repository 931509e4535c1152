/*
 * Posts the two help requests and returns the calls for the controller to subscribe to; the
 * categories need no parameters, the items need a request that names their category.
 */
#include "game/services/help/HelpApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Information.h"

ApiCall<CorvaneServer::HelpGetCategoryListResponse> HelpApi::GetCategoryList() const {
  return Server().Post(Define::Api::HelpAction::GetCategoryList);
}

ApiCall<CorvaneServer::HelpGetItemListResponse> HelpApi::GetItemList(
    const CorvaneServer::HelpGetItemListRequest& request) const {
  return Server().Post(Define::Api::HelpAction::GetItemList, request);
}
