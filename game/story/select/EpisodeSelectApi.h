/*
 * Declares six requests that fetch lists and three that act on episodes. Each returns an ApiCall
 * typed with its response, and being const they change nothing in the object.
 */
#pragma once
#include "game/net/ApiBase.h"

// The screen stays usable while a list is on its way.
class EpisodeSelectApi : public ApiBase {
public:
  ApiCall<CorvaneServer::EpisodeGetCategoryKindListResponse> GetCategoryKindList() const;
  ApiCall<CorvaneServer::EpisodeGetChapterListResponse> GetChapterList() const;
  ApiCall<CorvaneServer::EpisodeGetEpisodeListResponse> GetEpisodeList(
      const CorvaneServer::EpisodeGetEpisodeListRequest& request) const;
  ApiCall<CorvaneServer::EpisodeGetCharacterListResponse> GetCharacterList() const;
  ApiCall<CorvaneServer::EpisodeGetCardListResponse> GetCardList() const;
  ApiCall<CorvaneServer::EpisodeGetBannerListResponse> GetBannerList() const;

  // Posts the same action as EpisodeApi::ReadEpisode, so a change to its records concerns both.
  ApiCall<CorvaneServer::EpisodeReadEpisodeResponse> ReadEpisode(
      const CorvaneServer::EpisodeReadEpisodeRequest& request) const;
  // Takes its episodes in one request and has its own time limit.
  ApiCall<CorvaneServer::EpisodeBulkReadEpisodeResponse> BulkReadEpisode(
      const CorvaneServer::EpisodeBulkReadEpisodeRequest& request) const;
  ApiCall<CorvaneServer::EpisodeReleaseResponse> Release(const CorvaneServer::EpisodeReleaseRequest& request) const;
};
