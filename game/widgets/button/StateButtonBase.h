#pragma once
#include "game/widgets/button/ButtonElementBase.h"
#include "game/widgets/button/ScalableButton.h"

namespace Corvane::Framework {

// A button whose parts are painted by what the pointer does, also while it is not interactable.
class StateButtonBase : public ScalableButton {
public:
  using PointerState = ButtonElementBase::PointerState;
  engine::Rx<PointerState> Pointer;

  void Refresh() override;

  // Beside the button; none without one.
  engine::Ref<::LongTapGaugeUiRect> LongTapGaugeUiRect();
  // Nothing happens on a button without a gauge.
  void SetLongTapAction(engine::Callback callBack);

  void OnDeactivate() override;
  void OnPointerExit(const engine::PointerEvent* eventData) override;
  void OnPointerEnter(const engine::PointerEvent* eventData) override;
  void OnPointerUp(const engine::PointerEvent* eventData) override;
  void OnPointerDown(const engine::PointerEvent* eventData) override;

private:
  static constexpr PointerState _pfHoverState = PointerState::Default;  // a resting pointer changes no colours
  engine::Ref<::LongTapGaugeUiRect> _longTapGaugeUiRect;
  FIELDS_ON(ScalableButton)
};

}  // namespace Corvane::Framework
