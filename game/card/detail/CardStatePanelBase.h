#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/SimplePanel.h"

// What a window adds to the details of the selected card: in the exchange, whether it may go.
class CardStatePanelBase : public SimplePanel {
public:
  virtual void SetData(const CardRecord& card) = 0;
  virtual void SetViewMode(bool is3D) = 0;
  FIELDS_ON(SimplePanel)
};
