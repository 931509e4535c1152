/*
 * Asks the server for the lists of the story window and puts them into the window's data, where
 * the screens listen for them. Reports of read episodes run as coroutines instead: they wait for
 * the answer, stop if there is no reward, wait for the canvas, and then call back and open the
 * popup. Releasing an episode shows a message and fetches the list of its group again.
 */
#include "game/story/select/EpisodeSelectController.h"

#include "game/boot/AnalyticsUtility.h"
#include "game/core/define/Analytics.h"
#include "game/framework/Common.h"
#include "game/framework/component/CanvasBase.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Common.h"
#include "game/story/select/EpisodeReadAllRewardPopup.h"
#include "game/story/select/EpisodeSelectData.h"
#include "game/story/select/EpisodeSelectScreen.h"
#include "game/story/select/EpisodeSelectWindow.h"

REGISTER(EpisodeSelectController);

static constexpr const char* ReadRewardHeader = "読破報酬";

EpisodeSelectWindow& EpisodeSelectController::Window() const { return *engine::As<EpisodeSelectWindow>(RootWindow); }

EpisodeSelectData& EpisodeSelectController::Data() const { return *Window().EpisodeSelectData(); }

// The lambda holds the list by reference; the list is a member of the same Data() that is passed
// along as the owner. The call is returned so that more can be hung on it, as GetTitleListResponse
// does with OnFailed.
template <class T>
ApiCall<T> EpisodeSelectController::Store(const ApiCall<T>& call, engine::Rx<engine::Rec<T>>& list) {
  return call.OnAnswer(Data(), [&list](const engine::Rec<T>& answer) { list.Set(answer); });
}

void EpisodeSelectController::EpisodeGetCategoryKindListResponse() {
  Store(_api.GetCategoryKindList(), Data().CategoryKindList);
}

void EpisodeSelectController::EpisodeGetChapterListResponse() { Store(_api.GetChapterList(), Data().ChapterList); }

void EpisodeSelectController::GetKizunaListResponse() { Store(_api.GetCharacterList(), Data().KizunaList); }

ApiCall<CorvaneServer::EpisodeGetCardListResponse> EpisodeSelectController::GetDressListResponse() {
  return Store(_api.GetCardList(), Data().DressList);
}

void EpisodeSelectController::GetBannerListResponse() { Store(_api.GetBannerList(), Data().EventList); }

// What is chosen already asks for nothing when it is tapped. After a refusal it must.
ApiCall<CorvaneServer::EpisodeGetEpisodeListResponse> EpisodeSelectController::GetTitleListResponse(
    const std::string& groupId, CorvaneServer::EpisodeStoryKind storyKind) {
  return Store(_api.GetEpisodeList({storyKind, groupId}), Data().TitleList).OnFailed(Data(), [this] {
    Data().ForgetChoice();
  });
}

void EpisodeSelectController::ReadEpisode(const CorvaneServer::EpisodeReadEpisodeRequest& request,
                                          engine::Callback callback) {
  // Report touches neither Window() nor Data(), so it also works in a window that has no episode
  // lists.
  engine::Start(*this, Report(request, std::move(callback)));
}

// The request is taken by value because the coroutine goes on after the caller's object is gone,
// such as the temporary that SetTransitionCode passes.
engine::Routine EpisodeSelectController::Report(CorvaneServer::EpisodeReadEpisodeRequest request,
                                                engine::Callback callback) {
  auto answer = co_await _api.ReadEpisode(request);
  auto reward = answer->Episode->EpisodeReward;
  if (reward->Amount <= 0) co_return;
  co_await RootCanvas->IsReadyAsObservable();  // the scene may still be on its way back from the episode
  callback();
  namespace Events = Define::AnalyticsTrackEvent::Story;
  // A story of another kind shows its popup without being tracked.
  if (request.StoryKind == CorvaneServer::EpisodeStoryKind::Kizuna) AnalyticsUtility::Track(Events::Kizuna);
  if (request.StoryKind == CorvaneServer::EpisodeStoryKind::Card) AnalyticsUtility::Track(Events::Dress);
  Common::PopUp().SingleMouko(reward).SetHeader(ReadRewardHeader).Show();
}

void EpisodeSelectController::ReadAllEpisode(const CorvaneServer::EpisodeBulkReadEpisodeRequest& request,
                                             engine::Callback callback) {
  engine::Start(*Window().EpisodeSelectScreen(), ReportAll(request, std::move(callback)));  // its popup goes with it
}

engine::Routine EpisodeSelectController::ReportAll(CorvaneServer::EpisodeBulkReadEpisodeRequest request,
                                                   engine::Callback callback) {
  auto answer = co_await _api.BulkReadEpisode(request);
  // The amount decides, not the count: three episodes read for an amount of 0 give neither
  // callback nor popup.
  if (answer->EpisodeReward->Amount <= 0) co_return;
  co_await RootCanvas->IsReadyAsObservable();
  callback();
  AnalyticsUtility::Track(Define::AnalyticsTrackEvent::Story::Dress);
  Common::PopUp()
      .Custom(Window().EpisodeSelectScreen()->AllReadRewardPopup)
      .SetReadEpisodeNum(answer->BulkReadCount)
      .SetData(answer->EpisodeReward)
      .SetHeader(ReadRewardHeader)
      .Show();
}

void EpisodeSelectController::ReleaseEpisode(CorvaneServer::EpisodeStoryKind kind, const std::string& chapterId,
                                             const std::string& episodeId) {
  // Copies the kind and both ids, since the ids are references and the answer comes after this
  // method has returned.
  auto tell = [=, this](const auto& answer) {
    Common::PopUp().Info(answer->Episode->Title + "\nを解放しました！").Show();
    // Uses the group of the released episode, not the present selection, and takes the new state
    // of its episodes from the server.
    GetTitleListResponse(chapterId, kind);
  };
  _api.Release({kind, chapterId, episodeId}).Holding(Common::PopUp().HoldDark()).Subscribe(*this, tell);
}
