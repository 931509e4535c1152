#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/SimplePanel.h"

// The items that are chosen as the material: two kinds at most.
class ArousalMaterialItemPanel : public SimplePanel {
public:
  engine::Ref<SimpleButton> UnEquipButton;

  void OnInitialization() override;
  void SetData(const ItemRecords& items);

private:
  engine::Ref<ClientMoukoCell> _moukoCell1, _moukoCell2;
  FIELDS_ON(SimplePanel, UnEquipButton, _moukoCell1, _moukoCell2)
};
