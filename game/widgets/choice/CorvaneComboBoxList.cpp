/*
 * Feeds the combo box's options to ChoiceList, hangs the list under the button and raises it when
 * it would pass the lower edge of the window. The look of a row follows from the box's value and
 * the option's Enable flag.
 */
#include "game/widgets/choice/CorvaneComboBoxList.h"

#include "engine/ui/Canvas.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/choice/CorvaneComboBox.h"

void CorvaneComboBoxList::Initialization() {
  if (Initialized) return;
  ChoiceList::Initialization();
  engine::Vec3 place = Transform()->LocalPosition();
  // This move is relative, so a second run would lower the list again; the Initialized check
  // prevents that. A button 44 high and the offset of 10 give 54.
  place.y -= _corvaneComboBox->ComboBoxButtonRect()->Rect().Height + _listOffset;
  Transform()->SetLocalPosition(place);
}

// Below the button, but never out of the window.
void CorvaneComboBoxList::SetViewportPosition() {
  constexpr float margin = 8;
  const engine::RectTransform& screen = *ScreenCanvas().RectTransform();
  engine::RectTransform& list = *_viewportRectTransform;
  // Back to the starting place first, or the raise of an earlier show would remain.
  list.SetAnchoredPosition({0, 0});
  float bottom = screen.ToLocal(list.ToWorld(engine::Vec3(list.Rect().Min()))).y;
  float lowest = screen.Rect().Y + margin;
  if (bottom >= lowest) return;
  engine::Vec3 place = screen.ToLocal(list.Position());
  // With the lower edge at -444 and the limit at -312 the list goes up by 132.
  place.y += lowest - bottom;
  list.SetPosition(screen.ToWorld(place));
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
