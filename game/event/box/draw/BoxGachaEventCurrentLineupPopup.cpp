#include "game/event/box/draw/BoxGachaEventCurrentLineupPopup.h"

#include "game/event/box/draw/BoxGachaEventLineupPanel.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(BoxGachaEventCurrentLineupPopup);

void BoxGachaEventCurrentLineupPopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_lineupPanel, _resetButton});
  _resetButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { EventController().ExecuteResetWithConfirm(); });
}

void BoxGachaEventCurrentLineupPopup::Open() {
  constexpr float resetPanelHeight = 417, defaultPanelHeight = 510;
  const BoxLineupRecord& lineup = EventData().GachaDetailResponse.Value()->CurrentLineup;
  bool isResettable = Define::IsResettable(lineup);
  _resetButton->SetVisible(isResettable);
  engine::RectTransform& panel = *_lineupPanel->RectTransform();
  panel.SetSize({panel.Size().x, isResettable ? resetPanelHeight : defaultPanelHeight});
  _lineupPanel->SetData(lineup, true);
  Common::PopUp().Custom(engine::Ref<PopUp>(*this)).Show();
}
