#pragma once
#include "game/framework/window/ScreenBase.h"

// The team chat inside the panel that opens it.
class ChatScreen : public ScreenBase {
public:
  void OnHide() override;
  void ShowPanel(const engine::Ref<engine::RectTransform>& parent);
  FIELDS_ON(ScreenBase)
};
