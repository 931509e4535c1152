/*
 * Each factory switches something on at once and returns a Hold whose action switches it off
 * again. The actions keep references and test them before use.
 */
#include "game/framework/component/Hold.h"

#include "engine/app/App.h"
#include "engine/object/SceneObject.h"
#include "game/framework/Common.h"
#include "game/framework/loading/ConnectingUi.h"
#include "game/framework/window/UiManager.h"
#include "game/widgets/button/ScalableButton.h"

Hold::Hold(Hold&& other) noexcept : _release(std::exchange(other._release, {})) {}

Hold& Hold::operator=(Hold&& other) noexcept {
  // The new action is in place before the old one runs as this local dies. A second hold on the
  // same button thus counts 1, 2, 1 and never touches 0.
  Hold old(std::exchange(_release, std::exchange(other._release, {})));
  return *this;
}

void Hold::Release() {
  // Emptied first, so that a repeated Release does nothing.
  engine::Action release = std::exchange(_release, {});
  if (!release || engine::App::IsQuitting()) return;
  try {
    release();
  } catch (...) {
    // The destructor comes through here, and an exception leaving it would end the program.
    engine::detail::ReportException(nullptr);
  }
}

Hold Hold::Button(const engine::Ref<ScalableButton>& button) {
  button->HoldCount++;
  return Hold([button] {
    if (button) button->HoldCount--;
  });
}

Hold Hold::Indicator() {
  engine::Ref<ConnectingUi> indicator = Common::Ui().Connecting();
  indicator->AddHolds(1);
  return Hold([indicator] {
    if (indicator) indicator->AddHolds(-1);
  });
}

Hold Hold::Active(const engine::Ref<engine::SceneObject>& object) {
  object->SetActive(true);
  return Hold([object] {
    if (object) object->SetActive(false);
  });
}

Hold Hold::Flag(engine::Component& owner, bool& flag) {
  flag = true;
  return Hold([owner = engine::Ref<engine::Component>(owner), &flag] {
    if (owner) flag = false;
  });
}
