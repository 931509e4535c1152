/*
 * Describes one lottery and carries out a draw from it. SetData fills the popup from a detail
 * response, on opening and again after a draw. Draw asks LotteryController for the result, lets
 * LotteryDirectionController present it, then fetches the detail anew, since tickets and special
 * prizes may have changed.
 */
#include "game/services/lottery/LotteryPopup.h"

#include "engine/files/DateTime.h"
#include "engine/text/TextGraphic.h"
#include "engine/ui/QuickTaps.h"
#include "engine/ui/ScrollView.h"
#include "game/core/define/Basics.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Campaigns.h"
#include "game/services/FixedCells.h"
#include "game/services/lottery/LotteryController.h"
#include "game/services/lottery/LotteryDirectionController.h"
#include "game/services/lottery/LotteryRewardItem.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(LotteryPopup);

namespace {

// Gives an empty text for a date that cannot be parsed. With "MM/dd HH:mm", 9 March at 18:30
// becomes 03/09 18:30.
std::string Reformat(const std::string& dateTime, std::string_view pattern) {
  auto parsed = engine::DateTime::Parse(dateTime);
  return parsed ? parsed->Format(pattern) : "";
}

}  // namespace

void LotteryPopup::OnInitialization() {
  _controller = RootWindow->GetController<LotteryController>();
  _direction = AddCorvaneBehaviour(_direction, Transform());
  for (auto& item : _rewardItems) item->Initialization();
  _drawButton->Initialization();
  _drawButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { engine::Start(*this, Draw()); });
}

void LotteryPopup::OnShow() {
  // Undoes the scrolling of an earlier showing.
  _scrollView->SetVerticalPosition(1);
  _drawButton->Show();
  _direction->Show();
}

LotteryPopup& LotteryPopup::SetData(const CorvaneServer::LotteryDetailResponse& response) {
  _headerText->SetText(response.Name);
  _bannerImage->Load(response.BannerAssetName);
  _startDateText->SetText(Reformat(response.StartDateTime, "MM/dd"));
  _endDateText->SetText(Reformat(response.EndDateTime, "MM/dd HH:mm"));
  _ownTicketText->SetText("くじ券所持数：" + std::to_string(response.OwnTicketCount) + " 枚");
  SetGotSpecialItem(response.GotSpecialRewardList);
  FillFixedCells(_rewardItems, response.RewardList);
  // Without a ticket the button cannot be used.
  _drawButton->SetInteractable(response.OwnTicketCount > 0);
  _cautionText->SetText(response.Caution);
  return *this;
}

void LotteryPopup::SetGotSpecialItem(
    const std::vector<engine::Rec<CorvaneServer::LotteryGotSpecialRewardItemResponse>>& list) {
  _specialItemContainer->SetActive(!list.empty());
  // Goes over the texts, not the list: with three texts and one entry, two texts are hidden, and
  // entries beyond the texts are left out.
  for (size_t i = 0; i < _specialItemTexts.size(); i++) {
    engine::TextGraphic& text = *_specialItemTexts[i];
    text.SceneObject()->SetActive(i < list.size());
    if (i < list.size()) text.SetText(list[i]->Name + Define::Cross + std::to_string(list[i]->WinningAmount));
  }
}

engine::Routine LotteryPopup::Draw() {
  // Held to the end of the routine, so that no second draw begins during the show or the fetch.
  Hold lock = Hold::Button(_drawButton);
  auto drawn = co_await _controller->DrawLottery();
  // The answer already names the prize; the show merely presents it.
  _direction->SetData(drawn->ResultRewardAssetName).Play();
  co_await _direction->OnFinishedAObservable();
  engine::QuickTaps::HasCome(SceneObject());  // the draw button stands where the show was closed
  auto detail = co_await _controller->GetLotteryDetail();
  SetData(*detail);
}
