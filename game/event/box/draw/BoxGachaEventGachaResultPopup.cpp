/*
 * Shows what a draw has given, first covered and then opened, and offers another draw. Each draw
 * answer fills the popup through SetData, OnShow lays the dark fade and the covered cells, and
 * PlayGachaOpenSequence uncovers them. Leave then either moves on from an empty box or asks for a
 * fresh detail. The sequence relies on the reset positions and _canReset that SetData has stored.
 */
#include "game/event/box/draw/BoxGachaEventGachaResultPopup.h"

#include <algorithm>

#include "engine/text/TextGraphic.h"
#include "game/core/define/Mouko.h"
#include "game/event/box/draw/BoxGachaEventCurrentLineupPopup.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Common.h"
#include "game/shop/consume/Currency.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/item/ClientMoukoCell.h"
#include "game/widgets/item/ClientMoukoListPanel.h"
#include "game/widgets/picture/GraphicAlphaFader.h"
#include "game/widgets/picture/ImageLoader.h"

// With its name.
class BoxGachaEventResultCell : public ClientMoukoCell {
public:
  void OnShow() override { _nameText->SetText(Mouko.Name); }

private:
  engine::Ref<engine::TextGraphic> _nameText;

  FIELDS_ON(ClientMoukoCell, _nameText)
};

REGISTER(BoxGachaEventResultCell);
REGISTER(BoxGachaEventGachaResultPopup);

namespace {

// Used twice: above this number results are summed up, and a repeated draw never asks for more.
constexpr int MostSingleResults = 10;
constexpr float SecondsBeforeOpening = 0.5f;

std::vector<ClientMouko> SumUp(const std::vector<engine::Rec<CorvaneServer::BoxGachaEventItemResponse>>& results) {
  std::vector<ClientMouko> sums;
  for (const auto& result : results) {
    const auto& item = result->BoxItem;
    // Both id and kind must match. Two results of the same item with amounts 1 and 3 become one
    // entry of 4.
    auto same = std::ranges::find_if(
        sums, [&](const ClientMouko& sum) { return sum.MoukoId == item->MoukoId && sum.MoukoKind == item->MoukoKind; });
    if (same == sums.end()) {
      sums.push_back(Define::ToMouko(item));
    } else {
      same->Amount += item->Amount;
    }
  }
  // Being stable, the sort leaves entries with the same id but different kinds in the order in
  // which they were drawn.
  std::ranges::stable_sort(sums, {}, &ClientMouko::MoukoId);
  return sums;
}

engine::Rec<CorvaneServer::CommonItemResponse> DrawTicket() {
  return BoxGachaEventData::Ticket(Define::BoxGachaEvent::EventItemMoukoKind::ItemGachaTicket);
}

}  // namespace

void BoxGachaEventGachaResultPopup::OnInitialization() {
  InitializationUis({_executeButton, _currentLineupButton, _resultMoukoListPanel, _costIcon, _blackFade});
  EventData().ExecuteGachaResponse.Changes().Subscribe(*this, [this](const auto& result) { SetData(*result); });
  OnCancelAsObservable().Subscribe(*this, [this] { Leave(); });
  _executeButton->OnEnabledClickAsObservable().Subscribe(*this,
                                                         [this] { EventController().ExecuteGacha(AgainCount()); });
  _currentLineupButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { Common::PopUp().Custom(EventPopups().BoxGachaEventCurrentLineupPopup).Show(); });
}

void BoxGachaEventGachaResultPopup::SetData(const CorvaneServer::BoxGachaEventExecuteGachaResponse& result) {
  // Ten results are still shown one by one, eleven are summed up.
  bool isOneBoxDrawResult = std::ssize(result.ResultList) > MostSingleResults;
  std::vector<ClientMouko> things;
  _resetTargetItemIndexList.clear();
  if (isOneBoxDrawResult) {
    things = SumUp(result.ResultList);
  } else {
    for (const auto& item : result.ResultList) {
      // Taken before the item is added, so the size is the item's own position: the third gets 2.
      // Summed results have no such positions, and the list stays empty for them.
      if (item->CanResetItem) _resetTargetItemIndexList.push_back(static_cast<int>(things.size()));
      things.push_back(Define::ToMouko(item->BoxItem));
    }
  }
  _resultMoukoListPanel->SetMoukoList(things);
  _resultMoukoListPanel->MoveTop();
  _drawOneBoxInfo->SetActive(isOneBoxDrawResult);
  // Hidden until the opening is over, so that it does not give the result away.
  _resetBadgeObject->SetActive(false);
  _canReset = Define::IsResettable(result.CurrentLineup);
  _lineupNameText->SetText(result.CurrentLineup->BoxName + "のラインナップ");
  ShowDrawAgain(BoxGachaEventData::RemainCountOf(result.CurrentLineup));
}

int BoxGachaEventGachaResultPopup::AgainCount() const {
  // After a draw of 10 with 7 tickets left this gives 7. After a whole box of 35 with 40 tickets
  // it gives 10.
  return std::max(std::min({EventData().LastDrawGachaCount, DrawTicket()->Amount, MostSingleResults}), 0);
}

// A box gives no more than it holds, and takes as many tickets.
void BoxGachaEventGachaResultPopup::ShowDrawAgain(int remainCount) {
  int drawn = std::min(AgainCount(), remainCount);
  bool canDraw = drawn > 0;
  // With 7 possible and 4 left in the box, the text and the cost say 4. With nothing to draw they
  // say 1, on a button that cannot be pressed.
  std::string count = std::to_string(std::max(drawn, 1));
  _executeButton->SetInteractable(canDraw);
  _executeText->SetText("もう" + count + "回引く");
  _costText->SetText(count);
  if (DrawTicket().Has()) Currency::LoadSmallIcon(*_costIcon, DrawTicket()->IconAssetName);
}

void BoxGachaEventGachaResultPopup::OnShow() {
  // Cleared here alone, so one popup can be left once for each time it is shown.
  _isLeaving = false;
  ShowUis({_executeButton, _currentLineupButton, _blackFade});
  _blackFade->PlayFade(true, 0, _blackFadeAlpha);
  _resultMoukoListPanel->ShowWithSecret();
  // The list cannot be scrolled by wheel until the opening sequence has ended.
  _resultMoukoListPanel->SetEnabledWheelScroll(false);
}

engine::Routine BoxGachaEventGachaResultPopup::PlayGachaOpenSequence() {
  // Waiting for either event keeps the routine from hanging when the popup goes before its show
  // animation has finished.
  co_await engine::Merge(FinishedShowAnimationObservable(), GoneAsObservable()).First();
  co_await engine::Seconds(SecondsBeforeOpening);
  co_await _resultMoukoListPanel->PlayOpenAnimation(_resetTargetItemIndexList);
  _blackFade->PlayFade(false, 0, _blackFadeAlpha);
  // Hiding the fade at once would cut its animation short.
  co_await engine::Seconds(_blackFade->AnimationTime());
  _blackFade->Hide();
  _resetBadgeObject->SetActive(_canReset);
  _resultMoukoListPanel->SetEnabledWheelScroll(true);
}

void BoxGachaEventGachaResultPopup::Leave() {
  // A second tap while it closes must not change the box twice.
  if (EventData().IsPlayingGachaResultSequence || _isLeaving) return;
  _isLeaving = true;
  // An empty box goes straight to the automatic reset, and the popup is not hidden here. Otherwise
  // the new detail is requested before the popup hides.
  if (BoxGachaEventData::RemainCountOf(EventData().ExecuteGachaResponse.Value()->CurrentLineup) == 0)
    return EventController().ExecuteResetWithAuto();
  EventController().GetGachaDetail();
  Hide();
}
