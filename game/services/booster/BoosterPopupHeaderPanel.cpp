/*
 * Keeps one panel per booster in step with the player's list between OnShow() and OnHide(). Each
 * list that arrives replaces all panels through the template.
 */
#include "game/services/booster/BoosterPopupHeaderPanel.h"

#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/services/booster/BoosterElementPanel.h"

REGISTER(BoosterPopupHeaderPanel);

void BoosterPopupHeaderPanel::OnShow() {
  _listDisposable.Subscribe(Common::Data().User().BoosterList, *this,
                            [this](const auto& list) { SetBoosters(list->BoosterList); });
}

void BoosterPopupHeaderPanel::OnHide() {
  // Unsubscribed first, so that no later list can bring back the panels that the next line
  // removes.
  _listDisposable.Clear();
  SetBoosters({});
}

void BoosterPopupHeaderPanel::SetBoosters(const BoosterList::Boosters& boosters) {
  _emptyText->SetActive(boosters.empty());
  _elementPanelPrefab->ReplacePanels(*this, _elementPanels, boosters);
}
