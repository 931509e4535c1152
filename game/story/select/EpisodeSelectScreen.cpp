/*
 * Prepares all four panels but shows just the one for the selected kind. Readiness depends on two
 * signals, the background and the first drawn list, and the second comes from the panel that
 * OnShow opens. The selected kind must therefore be in the window's data before the screen is
 * shown. Closing the screen resets what its panels have displayed.
 */
#include "game/story/select/EpisodeSelectScreen.h"

#include "engine/stream/Sources.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/window/MainCanvas.h"
#include "game/stage/picture/BackgroundImageLoader.h"
#include "game/story/select/EpisodeReadAllRewardPopup.h"
#include "game/story/select/EpisodeSelectPanelBase.h"

REGISTER(EpisodeSelectScreen);

void EpisodeSelectScreen::OnInitialization() {
  for (const auto& panel : {_mainPanel, _kizunaPanel, _dressPanel, _extraPanel}) {
    // Every panel is prepared, also those that this visit does not show, and each gets its parent
    // before it is initialised.
    AddTask({*this, [this, panel] { panel->SetParentAndRoot(*this); }});
    AddTask({*this, [panel] { panel->Initialization(); }});
  }
  AddTask({*this, [this] { AllReadRewardPopup = AddComponentUi(AllReadRewardPopup, Transform()); }});
  std::vector<engine::Stream<bool>> signals{_background->LoadAsObservable(Define::Window::WindowKind::EpisodeSelect),
                                            DataSetSubject};
  engine::WhenAll(signals).Subscribe(*this, [this] { SetIsReady(true); });
}

void EpisodeSelectScreen::OnShow() {
  engine::Ref<EpisodeSelectPanelBase> panel = PanelOf(Data().SelectedStoryKind);
  std::vector<CommonHeaderScreen::ComponentKind> header;
  // Only the extras show the count of release keys; for the other panels the empty list clears the
  // header.
  if (panel == _extraPanel) header.push_back(CommonHeaderScreen::ComponentKind::EpisodeReleaseKey);
  Common::MainCanvas().Edge()->HideInformationButton().SetHeader(header);
  panel->Show();
}

void EpisodeSelectScreen::OnClose() { Data().ResetData(); }

engine::Ref<EpisodeSelectPanelBase> EpisodeSelectScreen::PanelOf(CorvaneServer::EpisodeStoryKind kind) const {
  switch (kind) {
    case CorvaneServer::EpisodeStoryKind::Story:
      return _mainPanel;
    case CorvaneServer::EpisodeStoryKind::Kizuna:
      return _kizunaPanel;
    case CorvaneServer::EpisodeStoryKind::Card:
      return _dressPanel;
    default:
      // Takes every kind without a panel of its own, such as 80 and 99, and also a number from a
      // code that has no enumerator.
      return _extraPanel;
  }
}
