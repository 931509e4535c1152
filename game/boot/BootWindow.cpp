#include "game/boot/BootWindow.h"

#include "engine/files/Log.h"
#include "engine/object/Scene.h"
#include "engine/stream/Sources.h"
#include "game/audio/MovieManager.h"
#include "game/audio/SoundManager.h"
#include "game/boot/AttributionUtility.h"
#include "game/boot/BootScreen.h"
#include "game/boot/LoginManager.h"
#include "game/boot/ReadableSize.h"
#include "game/boot/TutorialAssetResources.h"
#include "game/boot/TutorialManager.h"
#include "game/boot/WebAgreementPopup.h"
#include "game/core/CorvaneTransformUtility.h"
#include "game/core/EnumExtension.h"
#include "game/core/StringExtensions.h"
#include "game/core/TextManager.h"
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

REGISTER(BootWindow);

namespace {

constexpr const char* DownloadText =
    "追加データのダウンロードをします。\n( 約 {0} )\n\nダウンロードサイズが50MBを超える場合、\n"
    "Wi-Fi環境でのダウンロードを推奨します。";
constexpr const char* ContinueText =
    "途中の{0}があります。\n再開しますか？\n<color=red><size=16>\n※再開しない場合、途中の{1}データはなくなり\n"
    "消費したスタミナは戻りません。</size></color>";
constexpr float MovieZoom = 0.5f;
constexpr float LongestStart = 60;  // seconds that the services may take after the downloads

// Until then the main canvas is that of the old scene, and popups would go with it.
bool HasArrived(const engine::Ref<CanvasBase>& canvas) {
  SceneTransitionManager& transition = Common::SceneTransition();
  return transition.CurrentSceneName() == Define::Scene::Boot && !transition.IsChanging() && Common::HasMainCanvas() &&
         canvas == &Common::MainCanvas();
}

// Popups of the scene lie beneath the loading window.
void ShowPopUps() { Common::Ui().Loading().SetInteraction(true).Hide(); }
void CoverPopUps() { Common::Ui().Loading().SetInteraction(false).Show(); }

}  // namespace

void BootWindow::OnInitialization() {
  engine::Log::SetFilter(engine::LogLevel::Error);
  Common::Ui().FirstTransition().ForceHide();
  Common::Delvo().Initialization();
  Common::Movie().Initialization();
  Common::Movie().IsReadyAsObservable().Subscribe(*this, [] { Common::Movie().Hide(); });
  engine::WhenAll<bool>({Common::Delvo().IsReadyAsObservable(), Common::Tutorial().IsReadyAsObservable(),
                         Common::Login().IsReadyAsObservable()})
      .Subscribe(*this, [this] { PrepareDownload(); });
  Common::Login().IsReadyAsObservable().Subscribe(*this, [this] { AwaitServices(); });
}

void BootWindow::OnShow() { BootScreen()->Show(); }
void BootWindow::OnClose() { TextManager::Release("Loading"); }
engine::Ref<::BootScreen> BootWindow::BootScreen() { return GetScreen<::BootScreen>(); }

void BootWindow::PrepareDownload() {
  Common::Movie().PreloadLocalMovie(Common::Data().IsAdult ? "opening_long_r.mp4" : "opening_long.mp4");
  Common::Movie().Hide();
  DownloadFile({*this, [this] { StartServices(); }});
}

void BootWindow::DownloadFile(engine::Callback endCallBack) {
  auto takeList = [=, this](Names bundles, Names resources, int64_t size) {
    if (Common::Tutorial().InProgress) {
      const TutorialAssetResources& assets = *Common::Tutorial().AssetResources();
      bundles.insert(bundles.end(), assets.AssetBundleList().begin(), assets.AssetBundleList().end());
      resources.insert(resources.end(), assets.ResourcesList().begin(), assets.ResourcesList().end());
      auto distinct = [](const Names& names) {
        std::set<std::string> all(names.begin(), names.end());
        return Names(all.begin(), all.end());
      };
      size = Common::Delvo().GetTotalDownloadSize(distinct(bundles), distinct(resources));
    }
    if (size > 0) return AskToDownload(bundles, resources, size, endCallBack);
    Common::Sound().SetUseStreamingAssets(false);
    endCallBack();
  };
  Common::Delvo().GetDownloadFileList({"episode"}, {"episode_engine", "episodeEngine"}, {*this, takeList});
}

void BootWindow::AskToDownload(const Names& bundles, const Names& resources, int64_t size,
                               engine::Callback endCallBack) {
  std::string text = StringExtensions::Replace(DownloadText, "{0}", ReadableSize(size));
  Common::Ui()
      .FrontPopup(text, {*this, [=, this] { Download(bundles, resources, endCallBack); }}, true)
      .SetHeader("ダウンロード確認")
      .HideCloseButton()
      .SetBgAlpha(0.6f)
      .Show();
}

void BootWindow::Download(const Names& bundles, const Names& resources, engine::Callback endCallBack) {
  // The button over the movie lies beneath the loading window.
  TransitionLoadingWindow& loading = Common::Ui().Loading();
  loading.SetInteraction(true).UpdateProgressValue(0).SetActiveProgressBar(true);
  loading.SetActiveIsanaWindow(false).SetActiveBg(false);
  BootScreen()->SetLoadingTextVisible(false);
  MovieManager& movie = Common::Movie().ResetCameraPosition();
  if (CorvaneTransformUtility::IsPortrait()) {
    movie.SetScreenWidthAndCameraDistance(Common::MainCanvas().RectTransform()->Rect().Width, MovieZoom);
  }
  movie.SetActiveNextButton(true).SetLoop(true).Play();

  engine::Subject<float> progress;
  auto report = [](float share) {
    if (share > 0.5f) AttributionUtility::FirstAssetsDownloadHalf();
    Common::Ui().Loading().UpdateProgressValue(share);
  };
  progress.Subscribe(*this, report, {}, [=, this] { FinishDownload(endCallBack); });
  engine::Start(*this, Common::Delvo().DownloadByFileList(bundles, resources, progress));
}

void BootWindow::FinishDownload(engine::Callback endCallBack) {
  constexpr float pause = 0.3f;  // seconds in which the full bar can be seen
  AttributionUtility::FirstAssetsDownloadComplete();
  engine::Timer(pause).Subscribe(*this, [=, this] {
    Common::Sound().SetUseStreamingAssets(false);
    Common::Ui().Loading().SetActiveSkipText(true);
    Common::Movie().NextButtonClickAsObservable().First().Subscribe(*this, [=, this] { LeaveMovie(endCallBack); });
  });
}

void BootWindow::LeaveMovie(engine::Callback endCallBack) {
  Common::Ui().Loading().SetActiveProgressBar(false);
  auto cover = [=, this] {
    CoverPopUps();
    Common::Movie().Hide();
    BootScreen()->SetLoadingTextVisible(true);
    endCallBack();
  };
  Common::Transition().Out(Define::Transition::VerticalOut, Define::Transition::DefaultTime, {*this, cover});
}

void BootWindow::StartServices() {
  Common::Puppet().Initialization();
  Common::Puppet().StartUp();
  BootScreen()->InitializeLoadingGauge();
  WatchServices();
  SetIsReady(true);  // may be the last that the branch waits for
}

void BootWindow::AwaitServices() {
  Common::Ui().GetGuideList();
  Common::Tutorial().Initialization();
  engine::WhenAll<bool>({DataManager::StartingAppAsObservable(), Common::Delvo().IsReadyAsObservable(),
                         Common::Sound().IsReadyAsObservable(), Common::Puppet().IsReadyAsObservable(),
                         Common::Master().IsReadyAsObservable(), Common::Tutorial().IsReadyAsObservable(),
                         Common::Ui().IsReadyAsObservable(), IsReadyAsObservable()})
      .Subscribe(*this, [this] {
        _watch.Clear();
        engine::EveryFrame().Where([this] { return HasArrived(RootCanvas); }).First().Subscribe(*this, [this] {
          Branch();
        });
      });
}

// One that failed never gets ready.
void BootWindow::WatchServices() {
  _watch.Subscribe(engine::Timer(LongestStart, engine::Clock::Unscaled), *this,
                   [this] { Server::Instance().ShowErrorPage(_serviceErrorText); });
}

void BootWindow::Branch() {
  Common::PopUp().SetUpBackgroundButton();
  if (!Common::Tutorial().InProgress) return CheckDirectMessage({*this, [this] { GetNotFinishedBattle(); }});
  engine::Timer(1).Subscribe(*this, [] { Common::Tutorial().Execute(); });
}

void BootWindow::CheckDirectMessage(engine::Callback onConfirmed) {
  _titleApi.GetDirectMessage().Subscribe(*this, [=, this](const ApiResult<>& result) {
    const DirectMessageList& list = result.Response->DirectMessageGetResponse->DirectMessageList;
    if (list.empty()) return onConfirmed();
    ShowPopUps();
    ShowDirectMessageList(list, {*this, [onConfirmed] {
                                   CoverPopUps();
                                   onConfirmed();
                                 }});
  });
}

void BootWindow::ShowDirectMessageList(DirectMessageList list, engine::Callback onConfirmed) {
  if (list.empty()) return onConfirmed();
  engine::Rec<CorvaneServer::DirectMessageResponse> message = list.front();
  list.erase(list.begin());
  engine::Callback next{*this, [=, this] { ShowDirectMessageList(list, onConfirmed); }};
  engine::Callback read{*this, [=, this] { ReadDirectMessage(message->DirectMessageId, next); }};
  Common::PopUp().WebAgreementWithHtml(message->Message, read, next).SetHeader(message->Title).Show();
}

void BootWindow::ReadDirectMessage(int messageId, engine::Callback callback) {
  _titleApi.ReadDirectMessage({messageId}).Subscribe(*this, [callback] { callback(); });
}

void BootWindow::GetNotFinishedBattle() {
  _questSelectApi.GetNotFinished().Subscribe(*this, [this](const ApiResult<>& quest) {
    if (quest.Response->QuestSelectorGetNotFinishedResponse->Exists) return RequestContinue(BattleKind::Quest);
    _sabbathApi.GetNotFinished().Subscribe(*this, [this](const ApiResult<>& sabbath) {
      if (sabbath.Response->SabbathGetNotFinishedResponse->Exists) return RequestContinue(BattleKind::Sabbath);
      LoadStartScene();
    });
  });
}

void BootWindow::RequestContinue(BattleKind battleKind) {
  ShowPopUps();
  engine::Timer(1).Subscribe(*this, [=, this] { AskToContinue(battleKind); });
}

void BootWindow::AskToContinue(BattleKind battleKind) {
  const std::string& label = EnumExtension::GetAlias(battleKind);
  std::string text = StringExtensions::Replace(ContinueText, "{0}", label);
  Common::PopUp()
      .Select(StringExtensions::Replace(text, "{1}", label), {*this, [=, this] { Continue(battleKind); }},
              {*this, [=, this] { GiveUp(battleKind); }}, true)
      .HideCloseButton()
      .Show();
}

void BootWindow::Continue(BattleKind battleKind) {
  CoverPopUps();
  Common::Data().BattleKind = battleKind;
  Common::Data().IsContinueSabbath = battleKind == BattleKind::Sabbath;
  Common::SceneTransition().LoadSceneDirect(Define::Scene::Battle);
}

void BootWindow::GiveUp(BattleKind battleKind) {
  CoverPopUps();
  auto retire =
      battleKind == BattleKind::Quest ? _questSelectApi.QuestBattleRetire() : _sabbathApi.SabbathBattleRetire();
  retire.Subscribe(*this, [this] { LoadStartScene(); });
}

void BootWindow::LoadStartScene() {
  bool startsBattle = Common::PlayerPrefs().IsDirectStartBattle();
  Common::SceneTransition().LoadSceneDirect(startsBattle ? Define::Scene::Battle : Define::Scene::Home,
                                            TransitionCode(Define::TransitionCode::Root::Home));
}
