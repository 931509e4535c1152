#pragma once
#include <memory>

#include "game/framework/tooltip/PointerPositionUiRectBase.h"

// What a tooltip says.
struct ToolTipDataBase {
  virtual ~ToolTipDataBase() = default;
};

// Shows a tooltip while the pointer rests on the element. New contents count from the next time on. When the element
// appears below a resting mouse, the tooltip waits until that moves.
class ToolTipBase : public PointerPositionUiRectBase {
public:
  virtual const std::shared_ptr<ToolTipDataBase>& ToolTipData() const { return _toolTipData; }
  virtual void SetToolTipData(std::shared_ptr<ToolTipDataBase> data) { _toolTipData = std::move(data); }

  void OnPointerEnter(const engine::PointerEvent* eventData) override;
  void OnPointerExit(const engine::PointerEvent* eventData) override;
  void HideComponent(bool forceHide = false) override;
  void Rent() override;

private:
  std::shared_ptr<ToolTipDataBase> _toolTipData;
  engine::SubscriptionSlot _awaitsMove;
  FIELDS_ON(PointerPositionUiRectBase)
};
