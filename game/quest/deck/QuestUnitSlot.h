#pragma once
#include "game/card/deck/fwd.h"
#include "game/framework/component/ComponentUiBase.h"

class SpecialEffectCardIconPanel;

// One unit of the deck view: its cards, skills and totals. It has its main card put on the stage.
class QuestUnitSlot : public ComponentUiBase {
public:
  int UnitNumber = 0;

  void OnInitialization() override;
  void OnShow() override;
  void SetData(const UnitRecord& unit);

private:
  void ShowMainCard(const CardRecord& card);

  engine::Ref<UnitEditParameterPanel> _unitParameter;
  std::vector<engine::Ref<UnitCardThumbnail>> _cardThumbnailButtons;
  engine::Ref<UnitSlotSkillPanel> _skillPanel;
  engine::Ref<engine::SceneObject> _teamRaidUsedText;
  engine::Ref<SpecialEffectCardIconPanel> _specialEffectPanel;
  engine::Ref<SimpleButton> _editUnitButton;
  engine::Ref<IDeckWindow> _deckWindow;
  FIELDS_ON(ComponentUiBase, _unitParameter, _cardThumbnailButtons, _skillPanel, _teamRaidUsedText, _specialEffectPanel,
            _editUnitButton)
};
