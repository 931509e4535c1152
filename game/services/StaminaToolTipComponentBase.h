#pragma once
#include "game/data/fwd.h"
#include "game/framework/tooltip/ToolTipComponentBase.h"
#include "game/widgets/fwd.h"

// Counts down to the next point of a stamina, or says that it is full.
class StaminaToolTipComponentBase : public ToolTipComponentBase {
public:
  StaminaToolTipComponentBase& SetData(const ToolTipDataBase* toolTipData) override;

protected:
  virtual const UserStaminaData& Stamina() const = 0;

private:
  void Draw();

  engine::Ref<engine::TextGraphic> _recoveryTimeText;
  engine::Ref<engine::SceneObject> _nextObject, _fullObject;  // the captions
  engine::SubscriptionSlot _recoveryTimeDisable;
  FIELDS_ON(ToolTipComponentBase, _recoveryTimeText, _nextObject, _fullObject)
};
