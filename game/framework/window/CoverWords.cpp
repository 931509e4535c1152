#include "engine/app/Frame.h"
#include "engine/render/Camera.h"
#include "engine/testing/ScreenSearch.h"
#include "game/framework/loading/TransitionLoadingWindow.h"
#include "game/framework/transition/TransitionManager.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/UiManager.h"
#include "game/framework/window/WindowManager.h"

namespace {

struct CoverState {
  bool IsClosed;  // nothing of the scene can be seen
  bool IsOpen;    // all of it
};

CoverState CoverOf(const UiManager& ui) {
  const bool hidesScene =
      ui.Loading().SceneObject()->IsActive() || ui.UiCamera()->Clear() == engine::CameraClear::Color;
  const float coverage = ui.Transition().Coverage();
  return {hidesScene || coverage >= 1, !hidesScene && coverage < 0.5f};
}

bool wasClosed = false;
const engine::App::OnShutdown resetCover([] { wasClosed = false; });

// In each frame of every road and test: while windows or scenes change, a wipe or a page takes the place of what has
// covered the screen.
const engine::detail::FrameStep coversGoByDegrees(engine::detail::Moment::Draw, [] {
  CoverState now{};
  bool isChanging = false;
  for (engine::SceneObject* root : engine::detail::ActiveRoots()) {
    if (auto ui = root->Get<UiManager>(); ui && ui->Initialized) now = CoverOf(*ui);
    if (auto windows = root->Get<WindowManager>()) isChanging |= windows->IsChanging();
    if (auto scenes = root->Get<SceneTransitionManager>()) isChanging |= scenes->IsChanging();
  }
  if (std::exchange(wasClosed, now.IsClosed) && now.IsOpen && isChanging) {
    engine::Log::Error("the cover of the screen has gone at one go");
  }
});

}  // namespace
