#pragma once
#include "game/framework/window/WindowBase.h"
#include "game/widgets/fwd.h"

// Says that a place is still being built, and leads back. It stands in for every window without a template.
class PlaceholderWindow : public WindowBase {
public:
  void OnInitialization() override;
  void OnShow() override;
  void Return() override;

private:
  engine::Ref<SimpleButton> _returnButton;
  FIELDS_ON(WindowBase, _returnButton)
};
