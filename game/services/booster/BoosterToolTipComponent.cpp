/*
 * Fills the tooltip with a panel for each running booster, or a text when none runs.
 */
#include "game/services/booster/BoosterToolTipComponent.h"

#include "game/services/booster/BoosterElementPanel.h"

REGISTER(BoosterToolTipComponent);

BoosterToolTipComponent& BoosterToolTipComponent::SetData(const ToolTipDataBase* toolTipData) {
  auto data = dynamic_cast<const BoosterToolTipData*>(toolTipData);
  // Null or data of another type fails the cast and leaves the content as it was.
  return data ? SetData(data->BoosterList) : *this;
}

BoosterToolTipComponent& BoosterToolTipComponent::SetData(const BoosterList::Boosters& boosterList) {
  // Judged at the time of filling, not when the data was packed.
  BoosterList::Boosters running = BoosterList::Running(boosterList);
  _emptyText->SetActive(running.empty());
  _elementPanelPrefab->ReplacePanels(*this, _elementPanels, running);
  return *this;
}
