#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"

// The button that hides the interface, and the one that brings it back, which lies outside of this panel.
class RoomFooterPanel : public SimplePanel {
public:
  using SimplePanel::Hide;
  void OnInitialization() override;
  void OnShow() override;
  void Hide() override;

private:
  engine::Ref<SimpleButton> _uiHideButton, _uiShowButton;

  FIELDS_ON(SimplePanel, _uiHideButton, _uiShowButton)
};
