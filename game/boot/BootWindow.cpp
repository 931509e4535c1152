/*
 * Runs the boot as one routine, Boot, from the completed login through downloads and services to
 * the next scene. Each stage is awaited before the next begins: the tutorial and Delvo must be
 * ready before missing files are looked up, and the services start only when DownloadFile has
 * ended. A failed start throws, so none of the later stages runs. Once the services are up, the
 * steps that ask the player something lift the loading window first and show it again afterwards.
 */
#include "game/boot/BootWindow.h"

#include <set>
#include "engine/files/Log.h"
#include "engine/object/Scene.h"
#include "engine/stream/Sources.h"
#include "engine/ui/QuickTaps.h"
#include "game/audio/MovieManager.h"
#include "game/audio/SoundManager.h"
#include "game/boot/AttributionUtility.h"
#include "game/boot/BootScreen.h"
#include "game/boot/LoginManager.h"
#include "game/boot/ReadableSize.h"
#include "game/boot/TutorialAssetResources.h"
#include "game/boot/TutorialManager.h"
#include "game/boot/UpdateLoadingController.h"
#include "game/boot/WebAgreementPopup.h"
#include "game/core/CorvaneTransformUtility.h"
#include "game/core/EnumExtension.h"
#include "game/core/StringExtensions.h"
#include "game/core/TextManager.h"
#include "game/core/define/PopUp.h"
#include "game/core/define/Transition.h"
#include "game/core/define/Window.h"
#include "game/data/DataManager.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/data/MasterManager.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"
#include "game/framework/loading/TransitionLoadingWindow.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/framework/toast/ToastManager.h"
#include "game/framework/transition/FirstTransition.h"
#include "game/framework/transition/TransitionManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/UiManager.h"
#include "game/net/records/Account.h"
#include "game/net/records/Arena.h"
#include "game/net/records/Quests.h"
#include "game/net/records/Response.h"
#include "game/puppet/assets/PuppetManager.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(BootWindow);

namespace {

constexpr const char* DownloadText =
    "追加データのダウンロードをします。\n( 約 {0} )\n\nダウンロードサイズが50MBを超える場合、\n"
    "Wi-Fi環境でのダウンロードを推奨します。";
constexpr const char* ContinueText =
    "途中の{0}があります。\n再開しますか？\n<color=red><size=16>\n※再開しない場合、途中の{1}データはなくなり\n"
    "消費したスタミナは戻りません。</size></color>";
constexpr float MovieZoom = 0.5f;
constexpr float FullBarTime = 0.3f;  // seconds in which the full bar can be seen
constexpr float LongestStart = 60;   // seconds that the services may take after the downloads

// Until then the main canvas is that of the old scene, and popups would go with it.
bool HasArrived(const engine::Ref<CanvasBase>& canvas) {
  SceneTransitionManager& transition = Common::SceneTransition();
  return transition.CurrentSceneName() == Define::Scene::Boot && !transition.IsChanging() && Common::HasMainCanvas() &&
         canvas == &Common::MainCanvas();
}

// Popups of the scene lie beneath the loading window.
Hold LiftLoadingWindow() {
  Common::Ui().Loading().SetInteraction(true).Hide();
  // Interaction stays on as long as the caller keeps this Hold, so it must live until the popup is
  // answered. Releasing it doesn't bring the window back; callers call Show themselves.
  return Hold([] { Common::Ui().Loading().SetInteraction(false); });
}

}  // namespace

void BootWindow::OnInitialization() {
  engine::Log::SetFilter(engine::LogLevel::Error);
  Common::Ui().FirstTransition().ForceHide();
  Common::Delvo().Initialization();
  Common::Movie().Initialization();
  Common::Movie().IsReadyAsObservable().Subscribe(*this, [] { Common::Movie().Hide(); });
  engine::Start(*this, Boot());
}

void BootWindow::OnShow() { BootScreen()->Show(); }
void BootWindow::OnClose() { TextManager::Release("Loading"); }
engine::Ref<::BootScreen> BootWindow::BootScreen() { return GetScreen<::BootScreen>(); }

engine::Routine BootWindow::Boot() {
  co_await Common::Login().IsReadyAsObservable();
  Common::Ui().GetGuideList();
  Common::Tutorial().Initialization();
  co_await Common::Tutorial().IsReadyAsObservable();
  co_await Common::Delvo().IsReadyAsObservable();

  // IsAdult comes with the answer to the login, so this choice can't move above the first wait.
  Common::Movie().PreloadLocalMovie(Common::Data().IsAdult ? "opening_long_r.mp4" : "opening_long.mp4");
  Common::Movie().Hide();
  co_await DownloadFile();
  co_await StartServices();
  co_await engine::Until([this] { return HasArrived(RootCanvas); });
  Common::PopUp().SetUpBackgroundButton();

  // The tutorial takes over from here: messages and unfinished battles aren't asked for.
  if (Common::Tutorial().InProgress) {
    co_await engine::Seconds(1);
    Common::Tutorial().Execute();
  } else {
    co_await CheckDirectMessage();
    co_await GetNotFinishedBattle();
  }
}

engine::Routine BootWindow::DownloadFile() {
  MissingFiles files = *co_await FindMissingFiles();
  // Comes before the size is tested, so that the tutorial's files count in the question and in the
  // decision whether to ask at all.
  if (Common::Tutorial().InProgress) AddTutorialFiles(files);
  if (files.Size == 0) {
    // Also set at the end of DownloadBehindMovie, which is skipped when nothing is missing.
    Common::Sound().SetUseStreamingAssets(false);
    co_return;
  }
  std::string text = StringExtensions::Replace(DownloadText, "{0}", ReadableSize(files.Size));
  // An error may take the front popup over meanwhile.
  PopUpAnswer answer;
  // The result is dropped, because the popup is given a Yes alone and its close button is hidden:
  // there is no refusal to handle.
  co_await answer.From(Common::Ui()
                           .FrontPopup(text, answer.Yes(), true)
                           .SetHeader(Define::PopUp::Header::Download)
                           .HideCloseButton()
                           .SetBgAlpha(0.6f));
  co_await DownloadBehindMovie(files);
}

engine::Stream<BootWindow::MissingFiles> BootWindow::FindMissingFiles() {
  engine::ResultSubject<MissingFiles> found;
  // The copy in the lambda and the returned stream share one result, so the wait in DownloadFile
  // ends when Delvo's callback sets it.
  auto take = [found](Names bundles, Names resources, int64_t size) mutable { found.Set({bundles, resources, size}); };
  Common::Delvo().GetDownloadFileList({"episode"}, {"episode_engine", "episodeEngine"}, {*this, take});
  return found;
}

void BootWindow::AddTutorialFiles(MissingFiles& files) {
  auto add = [](Names& names, const Names& more) {
    names.insert(names.end(), more.begin(), more.end());
    // The set sorts the names and drops duplicates for the sum: {b, a} with the tutorial's {a, c}
    // is returned as {a, b, c}, so a counts once. The list in files, changed through the
    // reference, keeps the plain order b, a, a, c.
    std::set<std::string> distinct(names.begin(), names.end());
    return Names(distinct.begin(), distinct.end());
  };
  const TutorialAssetResources& assets = *Common::Tutorial().AssetResources();
  files.Size = Common::Delvo().GetTotalDownloadSize(add(files.Bundles, assets.AssetBundleList()),
                                                    add(files.Resources, assets.ResourcesList()));
}

// Takes the files by value, so that the routine owns them across its waits.
engine::Routine BootWindow::DownloadBehindMovie(MissingFiles files) {
  TransitionLoadingWindow& loading = Common::Ui().Loading();
  // The button over the movie lies beneath the loading window.
  loading.SetInteraction(true).UpdateProgressValue(0).SetActiveProgressBar(true);
  loading.SetActiveIsanaWindow(false).SetActiveBg(false);
  BootScreen()->SetLoadingTextVisible(false);
  PlayMovie();

  engine::Subject<float> progress;
  progress.Subscribe(*this, [](float share) {
    // True for every report above one half, not at exactly 0.5. The flag in the preferences makes
    // the repeated calls return early, and a refused event is sent again at the next report.
    if (share > 0.5f) AttributionUtility::FirstAssetsDownloadHalf();
    Common::Ui().Loading().UpdateProgressValue(share);
  });
  co_await Common::Delvo().DownloadByFileList(files.Bundles, files.Resources, progress);
  AttributionUtility::FirstAssetsDownloadComplete();
  co_await engine::Seconds(FullBarTime);

  Common::Sound().SetUseStreamingAssets(false);
  loading.SetActiveSkipText(true);
  // The files are there by now, but the movie loops until the player presses its button, so the
  // end of the download doesn't cut it short.
  co_await Common::Movie().NextButtonClickAsObservable();

  loading.SetActiveProgressBar(false);
  Common::Transition().Out(Define::Transition::VerticalOut, Define::Transition::DefaultTime);
  co_await Common::Transition().FinishTransitionAsObservable();
  // The loading window is back before the movie is hidden, so the bare scene isn't seen between
  // the two.
  loading.SetInteraction(false).Show();
  Common::Movie().Hide();
  BootScreen()->SetLoadingTextVisible(true);
}

void BootWindow::PlayMovie() {
  MovieManager& movie = Common::Movie();
  FollowScreen(*this, [movie = engine::Ref(&movie)] {
    if (!movie) return;  // the game is returning to the title
    // Reset comes first: landscape keeps this position, and portrait then fits the movie to the
    // width of the canvas without building on an earlier fit.
    movie->ResetCameraPosition();
    if (!CorvaneTransformUtility::IsPortrait()) return;
    movie->SetScreenWidthAndCameraDistance(Common::MainCanvas().RectTransform()->Rect().Width, MovieZoom);
  });
  movie.SetVolume(Common::Sound().Bgm().MasterVolume());  // the title has turned it down
  movie.SetActiveNextButton(true).SetLoop(true).Play();
}

engine::Routine BootWindow::StartServices() {
  Common::Puppet().Initialization();
  Common::Puppet().StartUp();
  GetController<UpdateLoadingController>()->PreDownload();
  // Follows PreDownload, because the gauge takes PreDownloadCount as it stands at this moment.
  BootScreen()->InitializeLoadingGauge();
  // The window itself counts as ready from here on, while the routine still waits for the services
  // below.
  SetIsReady(true);

  // The first of three streams to speak decides. This one gives true when all five sources are
  // ready; the other two give false, on a failed puppet start or after 60 seconds of unscaled
  // time. If the sound never gets ready, this stream stays silent and the timer ends the wait.
  engine::Stream<bool> started =
      engine::WhenAll<bool>({DataManager::StartingAppAsObservable(), Common::Sound().IsReadyAsObservable(),
                             Common::Puppet().IsReadyAsObservable(), Common::Master().IsReadyAsObservable(),
                             Common::Ui().IsReadyAsObservable()})
          .Select([](const auto&) { return true; });
  engine::Stream<bool> failed = Common::Puppet().StartUpFailedAsObservable().Select([](const auto&) { return false; });
  // The others never get ready when they fail.
  engine::Stream<bool> tooLate =
      engine::Timer(LongestStart, engine::Clock::Unscaled).Select([](const auto&) { return false; });
  if (*co_await engine::Merge(started, failed, tooLate)) co_return;
  Common::Server().ShowErrorPage(_serviceErrorText);
  // Leaves Boot as well, which is waiting for this routine, so no scene is loaded behind the error
  // page.
  throw engine::Abandoned();
}

engine::Routine BootWindow::CheckDirectMessage() {
  auto unread = co_await _titleApi.GetDirectMessage();
  if (unread->DirectMessageList.empty()) co_return;
  Hold lifted = LiftLoadingWindow();
  co_await ShowDirectMessageList(unread->DirectMessageList);
  Common::Ui().Loading().Show();
}

// Takes the list by value, since a reference might not outlast the waits for the player.
engine::Routine BootWindow::ShowDirectMessageList(DirectMessageList list) {
  Hold dark = Common::PopUp().HoldDark();
  for (const auto& message : list) {
    PopUpAnswer answer;
    WebAgreementPopup& popUp = Common::PopUp().WebAgreementWithHtml(message->Message, answer.Yes(), answer.No());
    // One popup at a time: the loop goes on when it is answered. Only a Yes reports the message as
    // read; after a No the next one follows without a report.
    if (co_await answer.From(popUp.SetHeader(message->Title))) co_await ReadDirectMessage(message->DirectMessageId);
  }
}

ApiCall<> BootWindow::ReadDirectMessage(int messageId) { return _titleApi.ReadDirectMessage({messageId}); }

engine::Routine BootWindow::GetNotFinishedBattle() {
  if (Common::PlayerPrefs().IsDirectStartBattle()) {
    LoadStartScene();  // the debug title has just opened that battle
  } else if ((co_await _questSelectApi.GetNotFinished())->Exists) {
    // A quest goes first: the Sabbath is asked about only if no quest is unfinished, so at most
    // one question appears.
    co_await RequestContinue(BattleKind::Quest);
  } else if ((co_await _sabbathApi.GetNotFinished())->Exists) {
    co_await RequestContinue(BattleKind::Sabbath);
  } else {
    LoadStartScene();
  }
}

engine::Routine BootWindow::RequestContinue(BattleKind battleKind) {
  Hold lifted = LiftLoadingWindow();
  co_await engine::Seconds(1);
  const std::string& label = EnumExtension::GetAlias(battleKind);
  std::string text = StringExtensions::Replace(StringExtensions::Replace(ContinueText, "{0}", label), "{1}", label);
  SelectPopUp& question = Common::PopUp().Select(text, {}, {}, true).RequireAnswer();
  PopUpAnswer answer = question.Ask();
  engine::QuickTaps::WaitsForPause(question.SceneObject());  // who taps on through the wait may do so on its buttons
  bool continues = co_await answer;
  // Released before Show, so that the loading window returns with its interaction already off.
  lifted.Release();
  Common::Ui().Loading().Show();

  if (continues) {
    Common::Data().BattleKind = battleKind;
    // Written for both kinds, so continuing a quest also clears a true left by an earlier Sabbath.
    Common::Data().IsContinueSabbath = battleKind == BattleKind::Sabbath;
    Common::Toast().Playable = false;  // until the result has been shown
    Common::SceneTransition().LoadSceneDirect(Define::Scene::Battle);
  } else {
    bool isQuest = battleKind == BattleKind::Quest;
    // Awaited, so that the start scene is loaded only after the server has answered the
    // retirement.
    co_await (isQuest ? _questSelectApi.QuestBattleRetire() : _sabbathApi.SabbathBattleRetire());
    LoadStartScene();
  }
}

void BootWindow::LoadStartScene() {
  // Without a code: it would open its window there, in place of the battle.
  if (Common::PlayerPrefs().IsDirectStartBattle())
    return Common::SceneTransition().LoadSceneDirect(Define::Scene::Battle);
  Common::SceneTransition().LoadSceneDirect(Define::Scene::Home, TransitionCode(Define::TransitionCode::Root::Home));
}
