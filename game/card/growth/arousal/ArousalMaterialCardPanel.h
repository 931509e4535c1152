/*
 * Declares a panel for one card with a button to take it back. The button is public because the
 * panel itself attaches no action to it.
 */
#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/SimplePanel.h"

// The copy that is chosen as the material.
class ArousalMaterialCardPanel : public SimplePanel {
public:
  engine::Ref<SimpleButton> UnEquipButton;

  void OnInitialization() override;
  void SetData(const CardRecord& card);

private:
  engine::Ref<CardDetailNamePanel> _namePanel;
  engine::Ref<CardSubStatusPanel> _statusPanel;
  FIELDS_ON(SimplePanel, UnEquipButton, _namePanel, _statusPanel)
};
