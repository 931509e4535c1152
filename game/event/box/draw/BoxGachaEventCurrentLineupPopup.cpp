/*
 * Keeps the popup of the current box up to date: a gacha detail and a draw both carry a current
 * lineup, and either one fills the panel and decides whether the reset button is there.
 */
#include "game/event/box/draw/BoxGachaEventCurrentLineupPopup.h"

#include "game/event/box/draw/BoxGachaEventLineupPanel.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(BoxGachaEventCurrentLineupPopup);

void BoxGachaEventCurrentLineupPopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_lineupPanel, _resetButton});
  _resetButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { EventController().ExecuteResetWithConfirm(); });
  auto show = [this](const auto& answer) { SetData(answer->CurrentLineup); };
  EventData().GachaDetailResponse.Changes().Subscribe(*this, show);
  EventData().ExecuteGachaResponse.Changes().Subscribe(*this, show);
}

void BoxGachaEventCurrentLineupPopup::SetData(const BoxLineupRecord& lineup) {
  constexpr float resetPanelHeight = 417, defaultPanelHeight = 510;
  bool isResettable = Define::IsResettable(lineup);
  _resetButton->SetVisible(isResettable);
  engine::RectTransform& panel = *_lineupPanel->RectTransform();
  // The panel is 417 high with the reset button and 510 without, which frees 93 for the button.
  // Its width stays.
  panel.SetSize({panel.Size().x, isResettable ? resetPanelHeight : defaultPanelHeight});
  _lineupPanel->SetData(lineup, true);
}
