#pragma once
#include "game/event/rune/RuneEventData.h"
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"

// One kind of fragments, with the number that a generation would leave. A tap puts it into the next slot.
class RuneEventFragmentPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void SetData(const RuneFragmentRecord& fragment);
  void UpdateButtonState();

private:
  engine::Ref<ClientMoukoCell> _moukoCell;
  engine::Ref<engine::TextGraphic> _amountText, _nameText, _effectText;
  engine::Ref<SimpleButton> _selectButton;
  RuneFragmentRecord _defaultFragmentData;  // with the amount that is owned

  FIELDS_ON(SimplePanel, _moukoCell, _amountText, _nameText, _effectText, _selectButton)
};

// What a kind of fragments gives, such as "攻撃", and "%" if it does so by ratio.
std::pair<std::string, std::string> FragmentEffectOf(const std::string& effectKind);
