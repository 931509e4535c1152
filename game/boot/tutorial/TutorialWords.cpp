/*
 * Gives test roads the words "read" and "read until", which tap through a story or a guide. Both
 * rely on TapThrough and differ only in the condition that stops it.
 */
#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "engine/testing/ScreenSearch.h"
#include "game/framework/Common.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/UiManager.h"
#include "game/story/play/EpisodeSelectionCell.h"

namespace {

void TapThrough(engine::Player& player, const std::function<bool()>& isDone) {
  constexpr int mostTaps = 400;
  constexpr engine::Vec2 besideTheWindows{1100, 400};
  constexpr float pace = 0.3f, look = 0.5f;  // a choice that has just come takes no tap
  // The condition is checked before each tap, so nothing is tapped if it already holds. After 400
  // taps in vain the fault describes the screen.
  for (int taps = 0; !isDone(); taps++) {
    if (taps == mostTaps) throw engine::PlayerFault("the reading does not end\n" + engine::Player::DescribeScreen());
    auto controls = engine::detail::ReachableControls();
    // A control inside an EpisodeSelectionCell is a choice. The first one found is tapped, as
    // tapping beside the windows would not answer it.
    auto choice = std::ranges::find_if(controls, [](const engine::detail::Control& control) {
      return control.Component->SceneObject()->GetAbove<EpisodeSelectionCell>() != nullptr;
    });
    if (choice != controls.end()) player.Pass(look);
    player.Tap(choice == controls.end() ? besideTheWindows : engine::Player::PlaceOf(choice->Place));
    player.Pass(pace);
  }
}

void ReadToTheEnd(engine::Player& player) {
  // Read once at the start: a guide that is playing now is done when it stops, while a story is
  // done when the scene changes.
  bool isGuide = Common::Ui().PlayingGuide.Value();
  TapThrough(player,
             [=] { return isGuide ? !Common::Ui().PlayingGuide.Value() : Common::SceneTransition().IsChanging(); });
}

void ReadUntil(engine::Player& player, const std::string& name) {
  TapThrough(player, [&] { return !engine::detail::ObjectsCalled(name).empty(); });
  player.Pass(2);  // the line is typed
}

const engine::RoadWords readingWords{{"read", ReadToTheEnd}, {"read until", ReadUntil}};

}  // namespace
