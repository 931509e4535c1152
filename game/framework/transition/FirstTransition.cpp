/*
 * Runs the cover of the first screen until a tap removes it. The tap leads through Hide to
 * FadeOut, which lets TransitionManager uncover the screen and then calls ForceHide. The static
 * _shown is shared by all instances and must still be false at initialization, or no tap is
 * watched.
 */
#include "game/framework/transition/FirstTransition.h"

#include "engine/app/App.h"
#include "engine/input/Input.h"
#include "engine/render/Screen.h"
#include "engine/ui/Image.h"
#include "game/core/TapUtility.h"
#include "game/core/define/Transition.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/transition/TransitionManager.h"

REGISTER(FirstTransition);

// A static outlives the app's shutdown within one process, so the next run would otherwise find
// the cover already used.
const engine::App::OnShutdown FirstTransition::_reset([] { _shown = false; });

void FirstTransition::OnInitialization() {
  if (_shown) return;
  auto isTapped = [this] { return TapUtility::GetTouch() == TapUtility::TouchInfo::Begin && IsClickInsideScreen(); };
  constexpr float period = 1;  // seconds
  engine::Interval(period).Where([isTapped](int64_t) { return isTapped(); }).First().Subscribe(*this, [this] {
    Hide();
  });
}

bool FirstTransition::IsClickInsideScreen() const {
  engine::Vec2 pointer = engine::Input::PointerPosition();
  // The borders do not count: at a width of 1920, x must lie above 0 and below 1920.
  return pointer.x > 0 && pointer.y > 0 && pointer.x < static_cast<float>(engine::Screen::Width()) &&
         pointer.y < static_cast<float>(engine::Screen::Height());
}

void FirstTransition::Show() {
  if (_shown) return DataManager::SetStartingApp(true);
  CorvaneBehaviour::Show();
  _shown = true;
}

void FirstTransition::Hide() {
  FadeOut({*this, [this] { ForceHide(); }});
}

void FirstTransition::FadeOut(engine::Callback callback) {
  // The picture goes first, so that the opening transition uncovers the screen and not this image.
  _transitionImage->SceneObject()->SetActive(false);
  auto finish = [callback] {
    DataManager::SetStartingApp(true);
    callback();
  };
  Common::Transition().In(Define::Transition::VerticalIn, Define::Transition::DefaultTime, {*this, finish});
}

void FirstTransition::ForceHide() {
  // Set here as well, because ForceHide can be called without a FadeOut before it.
  DataManager::SetStartingApp(true);
  CorvaneBehaviour::Hide();
}

void FirstTransition::Disable() {
  DataManager::SetStartingApp(true);
  _shown = true;
}
