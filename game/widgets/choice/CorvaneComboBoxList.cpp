#include "game/widgets/choice/CorvaneComboBoxList.h"

#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/choice/CorvaneComboBox.h"

void CorvaneComboBoxList::Initialization() {
  if (Initialized) return;
  ChoiceList::Initialization();
  engine::Vec3 place = Transform()->LocalPosition();
  place.y -= _corvaneComboBox->ComboBoxButtonRect()->Rect().Height + _listOffset;
  Transform()->SetLocalPosition(place);
}

int CorvaneComboBoxList::OptionCount() const { return static_cast<int>(_corvaneComboBox->OptionList.size()); }

const std::string& CorvaneComboBoxList::OptionText(int index) const {
  return _corvaneComboBox->OptionList[index].ItemText;
}

engine::Stream<> CorvaneComboBoxList::ClicksOf(const ToggleButton& row) const {
  return row.OnEnabledClickAsObservable();
}

void CorvaneComboBoxList::SetRowStates() {
  using enum ToggleButtonState;
  for (int i = 0; i < static_cast<int>(_rows.size()); i++) {
    bool isChosen = i == _corvaneComboBox->OriginValue();
    _rows[i]->SetState(isChosen ? Selected : _corvaneComboBox->OptionList[i].Enable ? Default : DefaultDisabled);
  }
}

REGISTER(CorvaneComboBoxList);
