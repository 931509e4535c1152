/*
 * Takes an episode from its script to the next scene. PlayEpisode loads the script and starts
 * Play, which creates the engine, waits for LoadResources and runs the commands; the end of the
 * script starts Finish. A script that fails to load goes to GiveUp instead. The start time of the
 * log is set in Play and its end time in Finish, both in the request held by the data manager.
 */
#include "game/story/play/EpisodePlayController.h"

#include "engine/files/DateTime.h"
#include "game/boot/TutorialManager.h"
#include "game/core/LogUtility.h"
#include "game/core/define/Api.h"
#include "game/core/define/Transition.h"
#include "game/data/DataManager.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/episode/EpisodeEngine.h"
#include "game/episode/managers/ResourceManager.h"
#include "game/framework/Common.h"
#include "game/framework/loading/TransitionLoadingWindow.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/UiManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/ApiBase.h"
#include "game/net/records/Episodes.h"
#include "game/story/play/EpisodeWindow.h"

REGISTER(EpisodePlayController);

static std::string PlayLogTime() { return Common::Data().Now().Format("yyyy-MM-dd HH:mm:ss"); }

void EpisodePlayController::PlayEpisode(const std::string& episodeName) {
  _loadDisposable.Subscribe(
      Common::Delvo().TakeAsset<engine::TextAsset>(episodeName), *this,
      [this](const engine::Ref<engine::TextAsset>& script) { engine::Start(*this, Play(script->Text())); },
      [this](std::exception_ptr error) {
        LogUtility::LogWarning("the script is not loaded: " + engine::ErrorText(error));
        engine::Start(*this, GiveUp());
      });
}

void EpisodePlayController::OnClose() {
  // There is no engine yet if the script failed or is still loading.
  if (_episodeEngine) engine::Destroy(_episodeEngine->SceneObject());
}

// Needs the engine, so it may be called only after Play has created it; the same holds for OnSkip.
void EpisodePlayController::OnToggleAuto(bool isAuto) { _episodeEngine->OnToggleAuto(isAuto); }

void EpisodePlayController::OnSkip() { _episodeEngine->OnSkip(); }

engine::Routine EpisodePlayController::Play(std::string script) {
  _onEpisodePlay.Next();
  _episodeEngine = engine::Clone(_episodeEngineTemplate);
  _episodeEngine->SceneObject()->SetName("episode_engine(Clone)");
  _episodeEngine->SetWindow(engine::As<EpisodeWindow>(RootWindow));
  _episodeEngine->LoadScript(script);
  // Comes after LoadScript and before the start time is taken, so the time spent loading does not
  // count as playing.
  co_await LoadResources();
  RootWindow->SetIsReady(true);
  _hasStarted = true;

  // Before it plays: a script that never waits ends inside Play.
  Common::Data().EpisodeAddLogRequest = engine::Rec<CorvaneServer::EpisodeAddLogRequest>::New(
      {.EpisodeAssetName = Common::Data().EpisodeName, .StartTime = PlayLogTime()});
  // First lets Finish run once, however often the end is reported.
  _episodeEngine->OnScriptEnd().First().Subscribe(*this, [this] { engine::Start(*this, Finish()); });
  // A script without commands has nothing to play and is ended at once.
  _episodeEngine->CommandCount() > 0 ? _episodeEngine->Play() : _episodeEngine->End();
}

engine::Routine EpisodePlayController::LoadResources() {
  Corvane::EpisodeEngine::ResourceManager& resources = _episodeEngine->Resource();
  if (Common::Tutorial().InProgress) {
    // In the tutorial the voices are added without the download step, so there is nothing to wait
    // for.
    resources.AddVoiceFilesToResourceList();
  } else {
    engine::ResultSubject<bool> decided;
    resources.DownloadResourceFiles({*this, [decided]() mutable { decided.Set(true); }});
    co_await decided.AsStream();
  }
  const size_t count = resources.ResourceList().size();
  // Shared, because the load callbacks and the wait below each hold a copy of the pointer and must
  // see one count.
  auto loaded = std::make_shared<size_t>(0);
  for (const auto& file : resources.ResourceList()) {
    // The cast comes before the division, so 3 of 12 files give 0.25; whole numbers would give 0
    // until the last file.
    resources.Load(file,
                   {*this, [=] { Common::Ui().Loading().UpdateProgressValue(static_cast<float>(++*loaded) / count); }});
  }
  // With an empty list 0 >= 0 holds and the wait is over at once.
  co_await engine::Until([=] { return *loaded >= count; });
  Common::Ui().Loading().SetActiveProgressBar(false);
}

engine::Routine EpisodePlayController::Finish() {
  // From here on HasStarted is false again, though the engine still exists.
  RootWindow->EnableBackKey = _hasStarted = false;
  Common::PopUp().HideAll();
  // Listeners hear of the end before the log is posted, so the screen is covered during the wait.
  _onEpisodeEnd.Next();
  CorvaneServer::EpisodeAddLogRequest& log = Common::Data().EpisodeAddLogRequest.Edit();
  log.EndTime = PlayLogTime();
  co_await ApiCall<>(Server::Instance().Post(Define::Api::EpisodeAction::AddLog, log)).IsAccepted();
  // Without a transition code the way leads home. A code with a tutorial hands over to the
  // tutorial instead of being followed.
  TransitionCode code = Common::Window().TransitionCodeRaw.value_or(TransitionCode(Define::TransitionCode::Root::Home));
  code.HasTutorial ? Common::Tutorial().Next() : Common::SceneTransition().Transit(code);
}

engine::Routine EpisodePlayController::GiveUp() {
  constexpr std::string_view readReport = "/read";
  // Play never ran, so the window has to be made ready here; HasStarted stays false.
  RootWindow->SetIsReady(true);
  _onEpisodeEnd.Next();
  co_await Common::PopUp().Info("エピソードの読み込みに失敗しました。").ShowAndWait();
  // A tutorial cannot go on without its episode and returns to the title.
  if (Common::Tutorial().InProgress) co_return Server::Instance().GoToTitle();
  // "episode/10/1/2/read" and "quest/1/1/read/7" both lead back to their list without it.
  const std::string& code = Common::Window().TransitionCode();
  // A code without "/read" is kept whole, as find then gives npos; an empty one leads home.
  Common::SceneTransition().Transit(
      TransitionCode(code.empty() ? Define::TransitionCode::Root::Home : code.substr(0, code.find(readReport))));
}
