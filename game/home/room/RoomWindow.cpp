/*
 * Starts the music of the room and takes over readiness from the room's controller. Showing and
 * hiding work on two things together: the window's own screen and the edge that the main canvas
 * shares out. Returning goes back to home by a transition code rather than by closing the window
 * directly.
 */
#include "game/home/room/RoomWindow.h"

#include "game/audio/SoundManager.h"
#include "game/audio/SoundMaster.h"
#include "game/core/define/Name.h"
#include "game/core/define/Path.h"
#include "game/core/define/Transition.h"
#include "game/core/define/Window.h"
#include "game/data/MasterManager.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/TransitionCode.h"
#include "game/framework/window/WindowManager.h"
#include "game/home/room/RoomCameraController.h"
#include "game/home/room/RoomController.h"
#include "game/home/room/RoomData.h"
#include "game/home/room/RoomScreen.h"

REGISTER(RoomWindow);

void RoomWindow::OnInitialization() {
  auto playMusic = [] {
    // Without the sound master the task does nothing, and the window opens without starting music.
    if (auto music = Common::Master().Sound())
      Common::Sound().PlayBgm(music->GetResourceName(Define::Name::Bgm::Focus));
  };
  // The window sets itself ready from here, so it waits as long as the controller does.
  auto awaitRoom = [this] { RoomController()->IsReadyAsObservable().Subscribe(*this, [this] { SetIsReady(true); }); };
  AddTask({*this, playMusic}, {*this, awaitRoom});
  SetReturn();
}

void RoomWindow::OnShow() {
  RoomScreen()->Show();
  Common::MainCanvas()
      .Edge()
      ->SetMenu(true)
      .SetTitle(Define::WindowTitle::Room)
      .SetInformationButton(Define::GuidePass::Room)
      .Show();
}

void RoomWindow::Hide() {
  RoomScreen()->Hide();
  Common::MainCanvas().Edge()->Hide();
}

void RoomWindow::Return() { Common::Window().Transit(TransitionCode(Define::TransitionCode::Root::Home)); }

// The leading :: is needed in these getters: inside the class the bare name means the method, not
// the type.
engine::Ref<RoomController> RoomWindow::RoomController() { return GetController<::RoomController>(); }
engine::Ref<RoomCameraController> RoomWindow::RoomCameraController() { return GetController<::RoomCameraController>(); }
engine::Ref<RoomData> RoomWindow::RoomData() { return GetData<::RoomData>(); }
engine::Ref<RoomScreen> RoomWindow::RoomScreen() { return GetScreen<::RoomScreen>(); }
