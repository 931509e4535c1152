/*
 * Posts the requests for the article list and for one article's description, each to its own
 * action in Define::Api. The ApiCall goes back to the caller, who subscribes to it for the answer.
 */
#include "game/services/news/InformationApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Information.h"

ApiCall<CorvaneServer::InformationGetInformationListResponse> InformationApi::GetInformationList(
    const CorvaneServer::InformationGetInformationListRequest& request) const {
  return Server().Post(Define::Api::InformationAction::GetInformationList, request);
}

ApiCall<CorvaneServer::InformationGetInformationDescriptionByIdResponse> InformationApi::GetDescriptionById(
    const CorvaneServer::InformationGetInformationDescriptionByIdRequest& request) const {
  return Server().Post(Define::Api::InformationAction::GetInformationDescriptionById, request);
}
