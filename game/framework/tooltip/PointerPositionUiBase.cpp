/*
 * Placing the component marks it visible and hiding it clears the mark, on which IsFollow depends.
 */
#include "game/framework/tooltip/PointerPositionUiBase.h"

void PointerPositionUiBase::Hide() {
  ComponentUiBase::Hide();
  Visible = false;
}

void PointerPositionUiBase::SetPosition(engine::Vec3 position) {
  Transform()->SetPosition(position);
  Visible = true;
}
