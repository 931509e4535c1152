/*
 * Moves between the card hub and its windows, and sets up the frame they share. Enter and
 * ReturnToHub each set their own pair of transitions before Transit, so the way in and the way
 * back can differ.
 */
#include "game/card/list/CardNavigation.h"

#include "game/core/define/Card.h"
#include "game/core/define/Transition.h"
#include "game/framework/Common.h"
#include "game/framework/edge/CommonHeaderScreen.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/TransitionCode.h"
#include "game/framework/window/WindowManager.h"

namespace CardNavigation {

void Enter(const std::string& transitionCode) {
  Common::Window()
      .SetTransition(Define::Transition::HorizontalOut, Define::Transition::HorizontalIn)
      .Transit(TransitionCode(transitionCode));
}

void ReturnToHub() {
  Common::Window()
      .SetTransition(Define::Transition::HorizontalLOut, Define::Transition::HorizontalLIn)
      .Transit(TransitionCode(Define::TransitionCode::Root::CardFirst));
}

void ShowEdge(const std::string& title, const std::string& guide, bool hasBoosters) {
  using enum CommonHeaderScreen::ComponentKind;
  EdgeWindow& edge = Common::MainCanvas().Edge()->SetMenu(true).SetTitle(title);
  // The three counts are there either way; hasBoosters only puts Booster in front of them.
  edge.SetHeader(hasBoosters ? std::vector{Booster, Bell, Card, Rune} : std::vector{Bell, Card, Rune});
  if (!guide.empty()) edge.SetInformationButton(guide);
  // Shown last, when menu, title, header and button are set.
  edge.Show();
}

}  // namespace CardNavigation
