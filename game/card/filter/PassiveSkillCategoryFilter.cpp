/*
 * Opens a popup of categories and passes its OK on as a change of the filter.
 */
#include "game/card/filter/PassiveSkillCategoryFilter.h"

#include "game/card/filter/PassiveSkillCategoryFilterPopup.h"
#include "game/framework/window/WindowBase.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(PassiveSkillCategoryFilter);

void PassiveSkillCategoryFilter::OnInitialization() {
  _openPopupButton->Initialization();
  // Without a prefab the button is initialised but opens no popup.
  if (!_popupPrefab) return;
  AddCorvaneBehaviour(_popupPrefab, RootWindow->Transform())->Serve(*this, _openPopupButton, [this] {
    _filterChanged.Next();
  });
}
