/*
 * Offers typed server calls for the article list and for one article by its id; answers come
 * through the returned ApiCall.
 */
#pragma once
#include "game/net/ApiBase.h"

class InformationApi : public ApiBase {
public:
  ApiCall<CorvaneServer::InformationGetInformationListResponse> GetInformationList(
      const CorvaneServer::InformationGetInformationListRequest& request) const;
  ApiCall<CorvaneServer::InformationGetInformationDescriptionByIdResponse> GetDescriptionById(
      const CorvaneServer::InformationGetInformationDescriptionByIdRequest& request) const;
};
