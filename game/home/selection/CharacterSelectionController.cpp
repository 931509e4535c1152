/*
 * Runs the flow behind the campaign's button. It asks the server for the campaign: an end time
 * still ahead leads to the popup for choosing, an empty one to the offer of an episode. Answers
 * are stored in the home window's data as they come in. The popup calls back into SetCharacter to
 * send the choice, and accepting the episode leaves home for another scene.
 */
#include "game/home/selection/CharacterSelectionController.h"

#include "engine/files/DateTime.h"
#include "game/core/define/DisplayName.h"
#include "game/core/define/Name.h"
#include "game/core/define/Transition.h"
#include "game/core/define/Window.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/home/HomeData.h"
#include "game/home/HomePopupScreen.h"
#include "game/home/HomeWindow.h"
#include "game/home/selection/HomeCharacterSelectionPopup.h"
#include "game/net/records/Characters.h"
#include "game/net/records/Episodes.h"
#include "game/stage/CameraManager.h"

REGISTER(CharacterSelectionController);

void CharacterSelectionController::OnInitialization() {
  _homeWindow = engine::As<HomeWindow>(RootWindow);
  _homeData = _homeWindow->HomeData();
  SetIsReady(true);
}

void CharacterSelectionController::OnClickCharacterSelectionButton() {
  // A click while the flow still runs does nothing, so a double click does not ask the server
  // twice.
  if (!_flow.IsRunning()) _flow = engine::Start(*this, SelectCharacter());
}

ApiCall<CorvaneServer::CharacterSelectionGetDataResponse> CharacterSelectionController::GetData() {
  // The answer is stored and the call itself returned, so that the flow can still wait for it with
  // co_await.
  return _api.GetData().OnAnswer(*this,
                                 [this](const auto& data) { _homeData->CharacterSelectionGetDataResponse.Set(data); });
}

ApiCall<CorvaneServer::CharacterSelectionGetEpisodeResponse> CharacterSelectionController::GetEpisodeData() {
  return _api.GetEpisode().OnAnswer(
      *this, [this](const auto& episode) { _homeData->CharacterSelectionGetEpisodeResponse.Set(episode); });
}

// The period may end while the answer is on its way: then the server is asked once more.
engine::Routine CharacterSelectionController::SelectCharacter() {
  // With an end of 12:00:00 and an answer read at 12:00:01 the loop asks again. If the second
  // answer has an empty end it leads to the episode; if its end is past as well, the loop runs out
  // and the error is logged.
  constexpr int tries = 2;
  for (int i = 0; i < tries; i++) {
    auto campaign = co_await GetData();
    if (campaign->SelectionEndTime.empty()) {
      co_await OfferEpisode();
      co_return;
    }
    std::optional<engine::DateTime> end = engine::DateTime::Parse(campaign->SelectionEndTime);
    // Asking again is meant for an end that has passed, not for a text that is no date, so this
    // stops at once.
    if (!end) break;
    // At the very moment of the end the selection already counts as over.
    if (Common::Data().Now() < *end) {
      co_return Common::PopUp()
          .Custom(_homeWindow->HomePopupScreen()->HomeCharacterSelectionPopup)
          .SetData(*campaign)
          .Show();
    }
  }
  // Each answer overwrites the stored one, so the text logged is that of the last try.
  LogUtility::LogError("the selection's end is past or no date: " +
                       _homeData->CharacterSelectionGetDataResponse.Value()->SelectionEndTime);
}

engine::Routine CharacterSelectionController::OfferEpisode() {
  auto offer = co_await GetEpisodeData();
  std::string question =
      offer->CharacterName +
      "があなたの事を\n呼んでいるようです\n\n今すぐ会いに行きますか?\n<size=16>※エピソードが再生されます</size>";
  // A refusal ends the flow here, and the player stays at home.
  if (!co_await Common::PopUp().Select(question).Ask()) co_return;
  GoToEpisode(CorvaneServer::EpisodeStoryKind::CharacterSelection, offer->ChapterId, *offer->CharacterSelectionEpisode);
}

void CharacterSelectionController::SetCharacter(CorvaneServer::CharacterKind character, engine::Callback callback) {
  // The character travels as its number. The notice is put up before the callback runs.
  _api.SetCharacter({static_cast<int>(character)}).Subscribe(*this, [character, callback] {
    Common::PopUp().Info(Define::DisplayName(character) + std::string("を選択しました")).Show();
    callback();
  });
}

// The transition code and the asset name are left behind before LoadScene is called. For chapter
// c1 and episode e2 the code ends in /c1/e2/read.
void CharacterSelectionController::GoToEpisode(CorvaneServer::EpisodeStoryKind storyKind, const std::string& chapterId,
                                               const CorvaneServer::EpisodeEpisodeResponse& episode) {
  // The window of stories, to which the episode returns, reports it as read.
  Common::Window().SetTransitionCode(std::string(Define::TransitionCode::Root::Episode) + "/" +
                                     engine::NameOf(storyKind) + "/" + chapterId + "/" + episode.EpisodeId + "/read");
  Common::Data().EpisodeName = episode.EpisodeAssetName;
  Common::Camera().DeleteCamera(Define::Name::Camera::Main);
  Common::SceneTransition()
      .SetTransition(Define::Transition::CenterOut, Define::Transition::CenterIn)
      .LoadScene(Define::Scene::Episode);
}
