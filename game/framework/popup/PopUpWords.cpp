#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "engine/testing/ScreenSearch.h"
#include "engine/ui/Canvas.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/loading/ConnectingUi.h"
#include "game/framework/popup/CommonPopUpScreen.h"
#include "game/framework/popup/PopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/UiManager.h"
#include "game/net/Server.h"
#include "game/net/records/Response.h"
#include "game/widgets/button/SimpleButton.h"

namespace {

// Of the scene. The game's own messages over it come at any moment and by themselves.
std::string OpenPopUps() {
  std::string names;
  for (auto& popUp : engine::FindAll<PopUp>()) {
    if (popUp->SceneObject()->IsActive() && !popUp->Transform()->IsBelow(*Common::Ui().Transform()))
      names += engine::detail::PathFor(*popUp->SceneObject()) + " ";
  }
  return names;
}

constexpr float Animation = 0.4f;  // seconds

void PressBackAndTapBeside(engine::Player& player) {
  constexpr engine::Vec2 beside{1130, 320};
  player.PressKey("back");
  player.Pass(Animation);
  player.Tap(beside);
  player.Pass(Animation);
}

[[noreturn]] void FailOver(const std::string& before, const std::string& after) {
  throw engine::PlayerFault("before the answer there was " + before + "and then " + after);
}

// Taps it while the server takes its time, then presses the back key and taps beside the popup. Neither may act, since
// nothing can be touched until the answer has come.
void TapImpatiently(engine::Player& player, const std::string& name) {
  Common::Server().Pause();
  player.Tap(name);
  player.Pass(Animation);  // a question goes with its answer
  std::string before = OpenPopUps();
  PressBackAndTapBeside(player);
  std::string after = OpenPopUps();
  Common::Server().Resume();
  player.Pass(Animation);
  if (after != before) FailOver(before, after);
}

// The same at any moment. It judges only what has happened while one call held the screen.
void TapInVain(engine::Player& player) {
  auto isHeld = [] { return Common::Ui().Connecting().Raycaster->Enabled(); };
  if (!isHeld()) return;
  player.Pass(Animation);
  std::string before = OpenPopUps();
  engine::Rec<CorvaneServer::Response> answer = Common::Data().Response.Value();  // its place is not given to another
  if (!isHeld()) return;
  PressBackAndTapBeside(player);
  std::string after = OpenPopUps();
  if (after != before && isHeld() && answer == Common::Data().Response.Value()) FailOver(before, after);
}

// Whether the mask lies over that popup, or at least over the scene when there is none.
bool IsDark(const engine::Ref<PopUp>& popUp) {
  engine::Ref<CommonPopUpScreen> screen = Common::PopUp().CommonPopUp();
  if (!screen->BackGroundMask()->SceneObject()->IsActive()) return false;
  return !popUp || !popUp->SceneObject()->IsActive() || popUp->PopUpCanvas->Order() < screen->MaskCanvas->Order();
}

void StayDark(engine::Player& player, const std::string& name) {
  constexpr float longest = 10;  // seconds
  std::vector<engine::Ref<PopUp>> dark = engine::FindAll<PopUp>();
  std::erase_if(dark, [](auto& popUp) { return !popUp->SceneObject()->IsActive() || !IsDark(popUp); });
  dark.emplace_back();  // the scene
  for (float passed = 0; engine::detail::VisibleObjectsCalled(name).empty(); passed += 1 / player.FrameRate()) {
    if (passed > longest) throw engine::PlayerFault(name + " has not come");
    player.Pass(1 / player.FrameRate());
    if (!std::ranges::all_of(dark, IsDark)) throw engine::PlayerFault("all flashed up bright before " + name + " came");
  }
}

const engine::RoadWords popUpWords{{"impatient", TapImpatiently}, {"tap in vain", TapInVain}, {"dark until", StayDark}};

}  // namespace
