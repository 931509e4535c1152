#pragma once
#include "game/widgets/choice/ChoiceList.h"

// Opens over the button, with the chosen row in its place.
class CorvaneDropdownList : public ChoiceList {
public:
  void SetDropdownListButtons() { SetRowStates(); }
  // Pixels from the bottom of the screen to the upper edge of the open list.
  float ComputeViewportPositionY() const;
  // The same edge, moved by whole rows so that the list stays on the screen.
  static float ComputeNewViewportPosY(float viewportTopPosY, float itemHeight, float viewportBottomPosY);

protected:
  int OptionCount() const override;
  const std::string& OptionText(int index) const override;
  engine::Stream<> ClicksOf(const ToggleButton& row) const override;
  void SetRowStates() override;
  void SetViewportPosition() override;

private:
  engine::Ref<CorvaneDropdown> _corvaneDropdown;
  FIELDS_ON(ChoiceList, _corvaneDropdown)
};
