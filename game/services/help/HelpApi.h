/*
 * Declares the typed server calls for the help categories and for the items of one category.
 */
#pragma once
#include "game/net/ApiBase.h"

class HelpApi : public ApiBase {
public:
  ApiCall<CorvaneServer::HelpGetCategoryListResponse> GetCategoryList() const;
  ApiCall<CorvaneServer::HelpGetItemListResponse> GetItemList(
      const CorvaneServer::HelpGetItemListRequest& request) const;
};
