/*
 * Links a button that selects all categories with the toggles of the single ones.
 */
#include "game/card/filter/PassiveSkillCategoryFilterPopup.h"

#include "game/widgets/button/ToggleButton.h"

REGISTER(PassiveSkillCategoryFilterPopup);

void PassiveSkillCategoryFilterPopup::OnInitialization() {
  FilterPopupBase::OnInitialization();
  AllSelectButton->OnChangedSelectedAsObservable().Subscribe(*this, [this] {
    for (auto& button : CategoryButtons) button->SetState(ToggleButtonState::Selected);
  });
  for (auto& button : CategoryButtons) {
    button->OnStateChangedAsObservable().Subscribe(*this, [this](ToggleButtonState state) {
      // One category set back to Default means that no longer all are chosen.
      if (state == ToggleButtonState::Default) AllSelectButton->SetState(state);
    });
  }
}

void PassiveSkillCategoryFilterPopup::Cancel() {
  // Must come before the base's Cancel: an undo then puts back the present choice, not the one at
  // opening.
  BackUpButtonState();
  FilterPopupBase::Cancel();
}
