/*
 * Fills the booster tooltip with one panel for each running booster, or with a text when there are
 * none. Each call rebuilds the whole list.
 */
#include "game/services/BoosterToolTipComponent.h"

#include "game/services/BoosterElementPanel.h"

REGISTER(BoosterToolTipComponent);

BoosterToolTipComponent& BoosterToolTipComponent::SetData(const ToolTipDataBase* toolTipData) {
  // Data of another kind, or null, leaves the tooltip as it is.
  auto data = dynamic_cast<const BoosterToolTipData*>(toolTipData);
  return data ? SetData(data->BoosterList) : *this;
}

BoosterToolTipComponent& BoosterToolTipComponent::SetData(const BoosterList::Boosters& boosterList) {
  // The exchange empties the member first, so closed panels are not kept beside the new ones.
  for (auto& panel : std::exchange(_elementPanels, {})) panel->Close();
  BoosterList::Boosters running = BoosterList::Running(boosterList);
  _emptyText->SetActive(running.empty());
  for (auto& booster : running) {
    _elementPanels.push_back(AddCorvaneBehaviour(_elementPanelPrefab, Transform()));
    _elementPanels.back()->SetData(booster);
    _elementPanels.back()->Show();
  }
  return *this;
}
