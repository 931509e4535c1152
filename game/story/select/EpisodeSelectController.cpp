#include "game/story/select/EpisodeSelectController.h"

#include "game/boot/AnalyticsUtility.h"
#include "game/core/define/Analytics.h"
#include "game/framework/Common.h"
#include "game/framework/component/CanvasBase.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Common.h"
#include "game/net/records/Episodes.h"
#include "game/services/reward/SingleMoukoPopup.h"

REGISTER(EpisodeSelectController);

void EpisodeSelectController::ReadEpisode(const CorvaneServer::EpisodeReadEpisodeRequest& request,
                                          engine::Callback callback) {
  engine::Start(*this, Report(request, std::move(callback)));
}

engine::Routine EpisodeSelectController::Report(CorvaneServer::EpisodeReadEpisodeRequest request,
                                                engine::Callback callback) {
  auto answer = co_await _episodeApi.ReadEpisode(request);
  auto reward = answer->Episode->EpisodeReward;
  if (reward->Amount <= 0) co_return;
  co_await RootCanvas->IsReadyAsObservable();  // the scene may still be on its way back from the episode
  callback();
  namespace Events = Define::AnalyticsTrackEvent::Story;
  if (request.StoryKind == CorvaneServer::EpisodeStoryKind::Kizuna) AnalyticsUtility::Track(Events::Kizuna);
  if (request.StoryKind == CorvaneServer::EpisodeStoryKind::Card) AnalyticsUtility::Track(Events::Dress);
  Common::PopUp().SingleMouko(reward).SetHeader("読破報酬").Show();
}
