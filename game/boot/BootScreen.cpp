/*
 * Shows tips and download progress during the boot. The tips wait until both the login and the
 * tips manager are ready and then go to the shared loading window, which this screen shows on
 * entry and hides on removal. The gauge and the percentage follow the UpdateLoadingData of
 * BootWindow, which calls InitializeLoadingGauge after it has started the predownload.
 */
#include "game/boot/BootScreen.h"

#include "engine/app/App.h"
#include "engine/stream/Sources.h"
#include "engine/text/Label.h"
#include "game/boot/BootWindow.h"
#include "game/boot/FirstQualityPopup.h"
#include "game/boot/LoginManager.h"
#include "game/boot/UpdateLoadingData.h"
#include "game/boot/download/DownloadGauge.h"
#include "game/core/define/Window.h"
#include "game/framework/Common.h"
#include "game/framework/loading/TransitionLoadingWindow.h"
#include "game/framework/tooltip/TipsManager.h"
#include "game/framework/window/UiManager.h"
#include "game/widgets/gauge/SimpleGauge.h"

REGISTER(BootScreen);

void BootScreen::OnInitialization() {
  _alertText->SceneObject()->SetActive(false);
  SetParentAndRootAndInitializationUis(*this, {FirstQualityPopup});
}

void BootScreen::OnShow() {
  Common::Ui().Loading().Show();
  engine::WhenAll<bool>({Common::Login().IsReadyAsObservable(), Common::Tips().IsReadyAsObservable()})
      .Subscribe(*this, [this] { ShowTips(); });
}

void BootScreen::ShowTips() {
  TipsManager::Tips tips = Common::Tips().GetTips({}, Define::Scene::Boot);
  if (tips.empty()) return;
  TransitionLoadingWindow& loading = Common::Ui().Loading().SetTips(tips);
  // Shown again it lets the tip appear; not over a popup or the movie, which need the touches.
  if (!loading.Interaction()) loading.Show();
}

void BootScreen::OnRemove() {
  // The loading window is shared and has to be hidden by hand; while the app quits it isn't
  // touched.
  if (!engine::App::IsQuitting()) Common::Ui().Loading().Hide();
}

void BootScreen::SetLoadingTextVisible(bool visible) { _loadingText->SetActive(visible); }

void BootScreen::InitializeLoadingGauge() {
  engine::Ref<BootWindow> window = engine::As<BootWindow>(RootWindow);
  // Under any other root the gauge and the text stay as they are.
  if (!window) return;
  engine::Ref<UpdateLoadingData> data = window->GetData<UpdateLoadingData>();
  DownloadGauge::Follow(*_loadingGauge, data->Progress.AsStream(), data->PreDownloadCount);
  data->Progress.Changes().Subscribe(*this, [this, data](int progress) {
    // The count is read again at each change, whereas the gauge was handed the count as it stood
    // when it began to follow.
    _progressText->SetText(DownloadGauge::Percentage(progress, data->PreDownloadCount));
  });
}
