/*
 * Decides when a tooltip appears and fills it with its data. Entering shows it at once or starts a
 * wait for the mouse to move, and hiding ends that wait.
 */
#include "game/framework/tooltip/ToolTipBase.h"

#include "engine/ui/EventSystem.h"
#include "game/framework/tooltip/ToolTipComponentBase.h"

void ToolTipBase::OnPointerEnter(const engine::PointerEvent* eventData) {
  if (!eventData || !engine::EventSystem::IsMouseAtRest()) return ShowComponent();
  _awaitsMove.Subscribe(engine::EveryFrame(), *this, [this] {
    if (engine::EventSystem::IsMouseAtRest()) return;
    _awaitsMove.Clear();
    ShowComponent();
  });
}

void ToolTipBase::OnPointerExit(const engine::PointerEvent*) { HideComponent(); }

void ToolTipBase::HideComponent(bool forceHide) {
  // Otherwise a wait begun on entering could still show the tooltip after the pointer has left.
  _awaitsMove.Clear();
  PointerPositionUiRectBase::HideComponent(forceHide);
}

void ToolTipBase::Rent() {
  PointerPositionUiRectBase::Rent();
  if (auto body = engine::As<ToolTipComponentBase>(Component)) body->SetData(ToolTipData().get());
}

REGISTER(ToolTipBase);
