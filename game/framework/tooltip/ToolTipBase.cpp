#include "game/framework/tooltip/ToolTipBase.h"

#include "game/framework/tooltip/ToolTipComponentBase.h"

void ToolTipBase::OnPointerEnter(const engine::PointerEvent*) { ShowComponent(); }
void ToolTipBase::OnPointerExit(const engine::PointerEvent*) { HideComponent(); }

void ToolTipBase::Rent() {
  PointerPositionUiRectBase::Rent();
  if (auto body = engine::As<ToolTipComponentBase>(Component)) body->SetData(ToolTipData().get());
}

REGISTER(ToolTipBase);
