/*
 * Builds one tab for each box whenever a new gacha detail arrives and shows the chosen box in a
 * shared lineup panel. The old tabs are closed first, then new ones are made from the template and
 * joined in one toggle group.
 */
#include "game/event/box/draw/BoxGachaEventAllLineupPopup.h"

#include "game/event/box/draw/BoxGachaEventLineupPanel.h"
#include "game/widgets/button/TextToggle.h"
#include "game/widgets/button/ToggleButtonGroup.h"

class BoxGachaEventLineupToggleButton : public TextToggle {
  FIELDS_ON(TextToggle)
};

REGISTER(BoxGachaEventLineupToggleButton);
REGISTER(BoxGachaEventAllLineupPopup);

void BoxGachaEventAllLineupPopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_lineupPanel, _toggleGroup});
  EventData().GachaDetailResponse.Changes().Subscribe(*this,
                                                      [this](const auto& detail) { SetData(detail->AllLineup); });
}

void BoxGachaEventAllLineupPopup::SetData(const std::vector<BoxLineupRecord>& lineups) {
  for (auto& tab : std::exchange(_buttonList, {})) tab->Close();
  for (const BoxLineupRecord& lineup : lineups) {
    auto tab = _buttonList.emplace_back(AddCorvaneBehaviour(_tabButtonTemplate, _tabButtonRoot));
    tab->SetText(lineup->BoxName);
    tab->Body().SetToggleGroup(_toggleGroup);
    // Bound to the tab, not the popup, and holding its own lineup, so it does not depend on the
    // list passed in.
    tab->Body().OnEnabledClickAsObservable().Subscribe(*tab, [this, lineup] { _lineupPanel->SetData(lineup, false); });
    tab->Show();
  }
  // There is no first tab to select then, and the panel keeps its last lineup.
  if (lineups.empty()) return;
  _buttonList.front()->Body().SetState(ToggleButton::ToggleButtonState::Selected);
  _lineupPanel->SetData(lineups.front(), false);
}
