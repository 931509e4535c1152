#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/net/records/Kinds.h"
#include "game/story/select/EpisodeSelectApi.h"
#include "game/story/select/fwd.h"

// Talks to the server about episodes. Every window to which an episode returns has one, for ReadEpisode; all else needs
// the story window, whose data gets the lists.
class EpisodeSelectController : public ControllerBase {
public:
  void EpisodeGetCategoryKindListResponse();
  void EpisodeGetChapterListResponse();
  void GetKizunaListResponse();
  ApiCall<CorvaneServer::EpisodeGetCardListResponse> GetDressListResponse();
  void GetBannerListResponse();
  ApiCall<CorvaneServer::EpisodeGetEpisodeListResponse> GetTitleListResponse(const std::string& groupId,
                                                                             CorvaneServer::EpisodeStoryKind storyKind);

  // Both report the reading and show its reward. Without a reward the callback is not called either.
  void ReadEpisode(const CorvaneServer::EpisodeReadEpisodeRequest& request, engine::Callback callback = {});
  void ReadAllEpisode(const CorvaneServer::EpisodeBulkReadEpisodeRequest& request, engine::Callback callback = {});
  // Spends keys, says so, and asks for the episodes of that group again.
  void ReleaseEpisode(CorvaneServer::EpisodeStoryKind kind, const std::string& chapterId, const std::string& episodeId);

private:
  engine::Routine Report(CorvaneServer::EpisodeReadEpisodeRequest request, engine::Callback callback);
  engine::Routine ReportAll(CorvaneServer::EpisodeBulkReadEpisodeRequest request, engine::Callback callback);
  template <class T>
  ApiCall<T> Store(const ApiCall<T>& call, engine::Rx<engine::Rec<T>>& list);
  EpisodeSelectWindow& Window() const;
  EpisodeSelectData& Data() const;

  EpisodeSelectApi _api;
  FIELDS_ON(ControllerBase)
};
