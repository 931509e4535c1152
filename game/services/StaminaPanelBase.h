#pragma once
#include "game/data/fwd.h"
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"

// A stamina in the header, as the present value of the maximum.
class StaminaPanelBase : public SimplePanel {
public:
  void OnInitialization() override;

protected:
  virtual const UserStaminaData& Stamina() const = 0;

private:
  void Draw();

  engine::Ref<engine::TextGraphic> _text;
  engine::Ref<SimpleButton> _plusButton;
  engine::Ref<ToolTipBase> _staminaToolTip;
  FIELDS_ON(SimplePanel, _text, _plusButton, _staminaToolTip)
};
