/*
 * Fills a list row with one gift and its item. SetData() writes the texts and shows whichever of
 * the two times the layout has a label for; SetClickButton() separately sets up the button, if the
 * row has one.
 */
#include "game/services/gift/GiftCellView.h"

#include "engine/text/TextGraphic.h"
#include "game/core/TimeUtility.h"
#include "game/core/define/Mouko.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/net/records/Items.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/item/ClientMoukoCell.h"

REGISTER(GiftCellView);

namespace {

template <class Format>
void ShowGiftTime(const engine::Ref<engine::TextGraphic>& label, const std::string& timeText, Format format) {
  // The label is missing in a layout that shows the other time.
  if (!label) return;
  std::optional<engine::DateTime> time = engine::DateTime::Parse(timeText);
  // Set both ways: a time that can't be parsed hides the label, and the next valid one brings it
  // back.
  label->SceneObject()->SetActive(time.has_value());
  if (time) label->SetText(format(*time));
}

}  // namespace

std::string GiftCellView::TimeLeftText(engine::TimeSpan left) {
  constexpr double mostHours = 48;
  // 49 hours and 71 hours both give "2日", as the rest of a day is dropped; exactly 48 hours still
  // go to the finer form.
  if (left.TotalHours() > mostHours) return std::to_string(left.Days()) + "日";
  return TimeUtility::ConvertToRemainingTime(left);
}

void GiftCellView::SetData(const CorvaneServer::GiftUserGiftResponse& gift) {
  SetMouko(Define::ToMouko(gift.Item));
  ClientMoukoCell->Show();
  _giftNameText->SetText(gift.Item->Name);
  _amountText->SetText(std::to_string(gift.Item->Amount));
  _giftMessageText->SetText(gift.GiftMessage);
  // Also switched off here, so that a row that had a card before shows no level for another item.
  _level->SetActive(gift.Item->CardDetail.Has());
  _currentLevelText->SetText(std::to_string(gift.Item->CardDetail->Lv->Lv));
  _maxLevelText->SetText(std::to_string(gift.Item->CardDetail->Lv->MaxLv));
  ShowGiftTime(_receiveLimitTimeText, gift.ReceiveLimitTime,
               [](engine::DateTime limit) { return TimeLeftText(limit - Common::Data().Now()); });
  ShowGiftTime(_receiveTimeText, gift.ReceiveTime,
               [](engine::DateTime time) { return time.Format("yyyy/MM/dd HH:mm"); });
}

void GiftCellView::SetClickButton(bool isEnabled, engine::Callback onClick) {
  if (!ReceiveButton) return;
  ReceiveButton->Initialization();
  ReceiveButton->SetInteractable(isEnabled);
  ReceiveButton->Show();
  // The slot takes the place of the row's previous handler; otherwise one tap would also act on
  // the gift shown before.
  _receiveButtonDisposable.Subscribe(ReceiveButton->OnClickAsObservable(), *this, [onClick] { onClick(); });
}
