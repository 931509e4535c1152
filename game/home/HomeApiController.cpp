/*
 * Brings the server's answers about home into data objects that the rest of the window reads.
 * OnInitialization sends the first request, and Store spreads its answer before the controller
 * reports ready. Talk runs in a loop of its own: GetSpeakAction asks, TakeSpeakAction checks the
 * lines, and a failure or an empty line leads through GetSpeakActionAfter to another request.
 */
#include "game/home/HomeApiController.h"

#include "game/core/GenericUtility.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/home/HomeData.h"
#include "game/home/HomeWindow.h"
#include "game/net/Server.h"
#include "game/net/records/Campaigns.h"
#include "game/net/records/Common.h"
#include "game/net/records/Home.h"
#include "game/services/login/LoginBonusData.h"

REGISTER(HomeApiController);

namespace {

// Seconds
constexpr float RetryAfterFailedTalk = 9;
// For a talk that did arrive but has a line without text.
constexpr float RetryAfterEmptyLine = 3;

}  // namespace

void HomeApiController::OnInitialization() {
  auto window = engine::As<HomeWindow>(RootWindow);
  // Under any other window nothing is requested, and the controller does not set itself ready
  // here.
  if (!window) return;
  _homeData = window->HomeData();
  _loginBonusData = window->LoginBonusData();
  GetInitializationInformation();
}

void HomeApiController::GetInitializationInformation() {
  _homeApi.GetInformation().Subscribe(*this, [this](const auto& home) {
    // Leaves before SetIsReady, so the arrival sequence that waits for this controller does not
    // start without a scene.
    if (!home->Scene.Has()) return Common::Server().ShowServerError();
    Store(*home);
    SetIsReady(true);
  });
}

void HomeApiController::Store(const CorvaneServer::HomeResponse& home) {
  _homeData->Scene.Set(home.Scene);
  Common::Data().HomeButtons.Set(home.Buttons);
  _homeData->AllBanners = _homeData->AppealBanners = home.BannerList;
  // Only banners that are both appealing and new stay in this list; one that was already seen
  // remains in AllBanners alone.
  std::erase_if(_homeData->AppealBanners, [](auto& banner) { return !banner->IsAppeal || !banner->IsNew; });
  // While there is something to appeal, the board gets just that. HomeController puts in the full
  // list when the appeal is over.
  _homeData->Banners.Set(_homeData->HasBannerApeal() ? _homeData->AppealBanners : _homeData->AllBanners);
  _homeData->SabbathWeeklyReward.Set(home.SabbathWeeklyReward);
  Common::Data().SelectableCharacters.Set(home.Scene->SelectableCharacters);
}

void HomeApiController::GetInformationForButtons() {
  _homeApi.GetInformationFetchUpdate().Subscribe(
      *this, [](const auto& home) { Common::Data().HomeButtons.Set(GenericUtility::DeepCopy(home->Buttons)); });
}

engine::Stream<engine::Rec<CorvaneServer::HomeSceneResponse>> HomeApiController::SetCharacter(
    const LineUp& characters) {
  CorvaneServer::HomeSetCharacterRequest request;
  for (auto& character : characters) {
    request.Characters.emplace_back().Edit() = {character->Position, character->CharacterKind};
  }
  return _homeApi.SetCharacter(request)
      .AsStream()
      .Then([this](const auto&) { return _homeApi.GetInformationFetchUpdate().AsStream(); })
      .Select([](const auto& home) { return home->Scene; });
}

void HomeApiController::GetSpeakAction() {
  // Drops a waiting retry, so that a direct call is not followed by a second request when the
  // timer runs out.
  _speakRetry.Clear();
  _homeApi.GetAction()
      .OnFailed(*this, [this] { GetSpeakActionAfter(RetryAfterFailedTalk); })
      .Subscribe(*this, [this](const auto& talk) { TakeSpeakAction(*talk); });
}

void HomeApiController::TakeSpeakAction(const CorvaneServer::HomeGetActionResponse& talk) {
  if (std::ranges::none_of(talk.Sequence, [](auto& line) { return line->Voice->Text.empty(); })) {
    // Set before Sequence, so that whoever reacts to the new sequence already finds its count. An
    // empty sequence passes the check too and gives 0.
    _homeData->SequenceCount = static_cast<int>(talk.Sequence.size());
    return _homeData->Sequence.Set(GenericUtility::DeepCopy(talk.Sequence));
  }
  // Logs every line of the rejected talk, including those that do have text.
  for (auto& line : talk.Sequence) {
    const CorvaneServer::CommonVoiceResponse& voice = *line->Voice;
    LogUtility::LogError("(CSVの問題の可能性が高い)ホーム会話にEmptyの文字列が存在します：" +
                         engine::NameOf(line->Character->CharacterKind) + "  Text: " + voice.Text +
                         " Cue :" + voice.CueSheetAssetName + " " + voice.CueName);
  }
  GetSpeakActionAfter(RetryAfterEmptyLine);
}

void HomeApiController::GetSpeakActionAfter(float seconds) {
  _speakRetry.Subscribe(engine::Timer(seconds), *this, [this] { GetSpeakAction(); });
}

ApiCall<CorvaneServer::LoginBonusExecuteResponse> HomeApiController::GetLoginBonus() {
  // Notes whether there is a bonus as the answer comes in, and still returns the call, so that the
  // caller can subscribe as well.
  return _homeApi.GetLoginBonus().OnAnswer(
      *this, [this](const auto& bonus) { _loginBonusData->HasLoginBonusData = !bonus->LoginBonusList.empty(); });
}
