#pragma once
#include "game/widgets/choice/ChoiceList.h"

// Opens below the button. Disabled options can be seen but not chosen.
class CorvaneComboBoxList : public ChoiceList {
public:
  void Initialization() override;
  void SetComboBoxListButtons() { SetRowStates(); }

protected:
  int OptionCount() const override;
  const std::string& OptionText(int index) const override;
  engine::Stream<> ClicksOf(const ToggleButton& row) const override;
  void SetRowStates() override;
  void SetViewportPosition() override;

private:
  engine::Ref<CorvaneComboBox> _corvaneComboBox;
  float _listOffset = 10;
  FIELDS_ON(ChoiceList, _corvaneComboBox, _listOffset)
};
