#pragma once
#include "game/data/fwd.h"
#include "game/framework/component/SimplePanel.h"
#include "game/services/item/ItemData.h"
#include "game/widgets/fwd.h"

// A stamina in the header, as the present value of the maximum.
class StaminaPanelBase : public SimplePanel {
public:
  void OnInitialization() override;

protected:
  virtual ItemData::StaminaKind Kind() const = 0;

private:
  const UserStaminaData& Stamina() const { return ItemData::StaminaOf(Kind()); }
  void Draw();

  engine::Ref<engine::TextGraphic> _text;
  engine::Ref<SimpleButton> _plusButton;
  engine::Ref<ToolTipBase> _staminaToolTip;
  FIELDS_ON(SimplePanel, _text, _plusButton, _staminaToolTip)
};
