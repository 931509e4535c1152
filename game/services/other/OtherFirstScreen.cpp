/*
 * Builds the buttons of the first screen from the menu in OtherData. The screen becomes ready when
 * its background has loaded, independently of the menu, and each menu that arrives replaces the
 * buttons of the one before.
 */
#include "game/services/other/OtherFirstScreen.h"

#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/window/MainCanvas.h"
#include "game/services/other/OtherData.h"
#include "game/services/other/OtherFirstScreenButton.h"
#include "game/stage/picture/BackgroundImageLoader.h"

REGISTER(OtherFirstScreen);

void OtherFirstScreen::OnInitialization() {
  _background->LoadAsObservable(Define::Window::WindowKind::Shop).Subscribe(*this, [this] { SetIsReady(true); });
  RootWindow->GetData<OtherData>()->OtherFirstScreenResponse.Subscribe(*this, [this](const auto& data) {
    if (data.Has()) SetButtonListData(*data);
  });
}

void OtherFirstScreen::OnShow() {
  Common::MainCanvas().Edge()->SetTitle(Define::WindowTitle::Other).SetMenu(true).Show();
}

void OtherFirstScreen::SetButtonListData(const CorvaneServer::OtherFirstScreenResponse& data) {
  constexpr int regularKind = 1, bannerKind = 2;
  // The vector is emptied as the old buttons are closed, so a second menu does not add to the
  // first.
  for (auto& button : std::exchange(_buttons, {})) button->Close();
  for (auto& entry : data.OtherInformationList) {
    if (entry->ListKind == regularKind) {
      _buttons.push_back(AddCorvaneBehaviour(_regularButtonPrefab, _regularButtonRoot));
    } else if (entry->ListKind == bannerKind && !Common::Data().IsReview) {
      _buttons.push_back(AddCorvaneBehaviour(_bannerButtonPrefab, _bannerButtonRoot));
    } else {
      // An entry that gets no button must be skipped here, or back() below would overwrite the
      // previous entry's button, or fail on an empty vector.
      continue;
    }
    _buttons.back()->SetData(*entry);
  }
}
