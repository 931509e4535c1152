/*
 * Fills the panel for the current box from one detail response and links its two lineup buttons to
 * their popups. The buttons are wired in OnInitialization, apart from SetData, so fresh details
 * add no further subscriptions. SetData leaves the draws, the picture and the ticket amount to
 * ShowDraws and sets the lineup label and the reset badge itself. The popups are handed no data
 * from here.
 */
#include "game/event/box/draw/BoxGachaEventItemGachaPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/core/LogUtility.h"
#include "game/event/box/draw/BoxGachaEventAllLineupPopup.h"
#include "game/event/box/draw/BoxGachaEventCurrentLineupPopup.h"
#include "game/event/box/draw/BoxGachaEventGachaExecuteButtonPanel.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Gacha.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(BoxGachaEventItemGachaPanel);

void BoxGachaEventItemGachaPanel::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this,
                                       {_detailImage, _executeButtonPanel, _currentLineupButton, _allLineupButton});
  // The holder is not among the uis listed above, so it needs its own call.
  _defaultAmountHolder.Initialization();
  _currentLineupButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { Common::PopUp().Custom(EventPopups().BoxGachaEventCurrentLineupPopup).Show(); });
  _allLineupButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { Common::PopUp().Custom(EventPopups().BoxGachaEventAllLineupPopup).Show(); });
}

void BoxGachaEventItemGachaPanel::OnShow() { ShowUis({_executeButtonPanel, _currentLineupButton, _allLineupButton}); }

void BoxGachaEventItemGachaPanel::SetData(const CorvaneServer::BoxGachaEventGetGachaDetailResponse& detail) {
  ShowDraws(detail);
  _currentLineupText->SetText(detail.CurrentLineup->BoxName + "ラインナップ");
  _resetBadgeObject->SetActive(Define::IsResettable(detail.CurrentLineup));
}

void BoxGachaEventItemGachaPanel::ShowDraws(const CorvaneServer::BoxGachaEventGetGachaDetailResponse& detail) {
  // Without draws the error is logged and the rest is skipped, so picture, buttons and tickets
  // stay as they were; SetData still goes on to the label and the badge.
  if (detail.GachaButtonList.empty()) return LogUtility::LogError("GachaButtonGroupList is null or empty");
  _executeButtonPanel->SetData(detail);
  _detailImage->Load(detail.GachaDetailAssetName);
  const CorvaneServer::GachaOwnItemResponse& tickets = *detail.OwnConsumeItem;
  // An empty asset name leaves no ticket to picture, so the amount is hidden instead of filled.
  if (tickets.MoukoAssetName.empty()) return _defaultAmountHolder.SetVisible(false);
  _defaultAmountHolder.SetData(tickets.MoukoAssetName, tickets.OwnAmount);
}
