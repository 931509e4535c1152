/*
 * Asks whether to use a booster item and shows its kind's remaining time before and after.
 * SetPopupData() fills the texts and subscribes the button and the cancel, and both end in
 * Answer(), which calls back and hides the popup.
 */
#include "game/services/booster/ConsumeBoosterConfirmPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/core/TimeUtility.h"
#include "game/net/records/Common.h"
#include "game/net/records/Items.h"
#include "game/services/booster/BoosterList.h"
#include "game/services/booster/BoosterPanel.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(ConsumeBoosterConfirmPopup);

void ConsumeBoosterConfirmPopup::OnInitialization() { InitializationUis({_executeButton, _itemImage}); }

ConsumeBoosterConfirmPopup& ConsumeBoosterConfirmPopup::SetPopupData(
    const engine::Rec<CorvaneServer::CommonItemResponse>& item, engine::Callback okCallBack,
    engine::Callback cancelCallBack) {
  _itemImage->Load(item->IconAssetName);
  _mainText->SetText(item->Name + " を使用します。\nよろしいですか？");
  engine::TimeSpan before = BoosterList::RemainingTimeOfKind(item->BoosterDetail->BoosterKind);
  // The item's hours go on top of what is left: 1:30:00 and an item of 2 hours give 3:30:00. When
  // none runs, before is zero and the item's hours stand alone.
  engine::TimeSpan after = before + engine::TimeSpan(item->BoosterDetail->Hours, 0, 0);
  _beforeTimeText->SetText(before > engine::TimeSpan() ? TimeUtility::ConvertToRemainingTime(before)
                                                       : BoosterPanel::NoTime);
  _afterTimeText->SetText(TimeUtility::ConvertToRemainingTime(after));
  // Ends the answers of an earlier call, which would otherwise fire for the previous item too.
  _answers.Clear();
  _answers.Add(_executeButton->OnClickAsObservable().Subscribe(*this, [=, this] { Answer(okCallBack); }));
  _answers.Add(OnCancelAsObservable().Subscribe(*this, [=, this] { Answer(cancelCallBack); }));
  return *this;
}

void ConsumeBoosterConfirmPopup::Answer(const engine::Callback& callBack) {
  // Comes before the callback, so that a second tap or a cancel can't answer again.
  _answers.Clear();
  callBack();
  Hide();
}
