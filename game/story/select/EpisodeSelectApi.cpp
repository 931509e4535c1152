/*
 * Sends the requests of the story selection, each as one Post of its own action. The six calls
 * that fetch lists switch on SetForceInteraction first; reading, bulk reading and releasing go
 * without it. Nothing is kept here, so calling again asks the server again.
 */
#include "game/story/select/EpisodeSelectApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Episodes.h"

namespace EpisodeAction = Define::Api::EpisodeAction;

ApiCall<CorvaneServer::EpisodeGetCategoryKindListResponse> EpisodeSelectApi::GetCategoryKindList() const {
  // The setting has to come before Post, which ends the chain with the call to return.
  return Server().SetForceInteraction(true).Post(EpisodeAction::GetCategoryKindList);
}

ApiCall<CorvaneServer::EpisodeGetChapterListResponse> EpisodeSelectApi::GetChapterList() const {
  return Server().SetForceInteraction(true).Post(EpisodeAction::GetChapterList);
}

ApiCall<CorvaneServer::EpisodeGetEpisodeListResponse> EpisodeSelectApi::GetEpisodeList(
    const CorvaneServer::EpisodeGetEpisodeListRequest& request) const {
  // Of the lists, only this one sends a request record along.
  return Server().SetForceInteraction(true).Post(EpisodeAction::GetEpisodeList, request);
}

ApiCall<CorvaneServer::EpisodeGetCharacterListResponse> EpisodeSelectApi::GetCharacterList() const {
  return Server().SetForceInteraction(true).Post(EpisodeAction::GetCharacterList);
}

ApiCall<CorvaneServer::EpisodeGetCardListResponse> EpisodeSelectApi::GetCardList() const {
  return Server().SetForceInteraction(true).Post(EpisodeAction::GetCardList);
}

ApiCall<CorvaneServer::EpisodeGetBannerListResponse> EpisodeSelectApi::GetBannerList() const {
  return Server().SetForceInteraction(true).Post(EpisodeAction::GetBannerList);
}

ApiCall<CorvaneServer::EpisodeReadEpisodeResponse> EpisodeSelectApi::ReadEpisode(
    const CorvaneServer::EpisodeReadEpisodeRequest& request) const {
  // Leaves out SetForceInteraction, unlike the lists above.
  return Server().Post(EpisodeAction::ReadEpisode, request);
}

ApiCall<CorvaneServer::EpisodeBulkReadEpisodeResponse> EpisodeSelectApi::BulkReadEpisode(
    const CorvaneServer::EpisodeBulkReadEpisodeRequest& request) const {
  constexpr int timeOut = 30;  // seconds
  // The only call here with a time limit of its own; the others leave it to Post.
  return Server().Post(EpisodeAction::BulkReadEpisode, request, timeOut);
}

ApiCall<CorvaneServer::EpisodeReleaseResponse> EpisodeSelectApi::Release(
    const CorvaneServer::EpisodeReleaseRequest& request) const {
  return Server().Post(EpisodeAction::Release, request);
}
