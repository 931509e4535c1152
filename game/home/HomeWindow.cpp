#include "game/home/HomeWindow.h"

#include "engine/app/App.h"
#include "game/audio/SoundManager.h"
#include "game/audio/SoundMaster.h"
#include "game/core/define/Name.h"
#include "game/data/MasterManager.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/WindowManager.h"
#include "game/shop/JewelPanel.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(HomeWindow);

void HomeWindow::OnInitialization() {
  for (Destination& destination : _destinations) {
    destination.Button->Initialization();
    destination.Button->OnEnabledClickAsObservable().Subscribe(
        *this, [code = destination.TransitionCode] { Common::Window().Transit(::TransitionCode(code)); });
  }
  SetAndroidBackKey();
  SetIsReady(true);
}

void HomeWindow::OnShow() {
  for (Destination& destination : _destinations) destination.Button->Show();
  if (engine::Ref<SoundMaster> music = Common::Master().Sound()) {
    Common::Sound().PlayBgm(music->GetResourceName(Define::Name::Bgm::Home));
  }
  // A canvas that is still being set up shows the frame itself at the end.
  Common::MainCanvas().Finish().First().Subscribe(*this, [this] { ShowEdge(); });
}

void HomeWindow::Return() {
  Common::PopUp()
      .Select("アプリケーションを終了します。\nよろしいですか？", {*this, [] { engine::App::Quit(); }})
      .Show();
}

void HomeWindow::ShowEdge() {
  EdgeWindow& edge = *Common::MainCanvas().Edge();
  edge.CommonHeaderScreen()->SetIsHome();
  edge.SetHeaderDefault().SetMenu(true).Show();
  edge.CommonHeaderScreen()->JewelPanel->SetVisiblePlusButton(true);
}
