/*
 * Shows up to three draw buttons and turns a tap into a question, an offer of jewels or nothing.
 * SetData keeps each record at the same index as its holder, the holder derives its state from
 * that record, and Execute looks up both by the index. No draw starts here: the popup screen asks
 * first. When the player's jewel total changes, the controller is told to renew, because the
 * amounts in the records date from their answer.
 */
#include "game/gacha/GachaExecuteButtonPanel.h"

#include "engine/layout/Look.h"
#include "engine/text/TextGraphic.h"
#include "game/core/define/Mouko.h"
#include "game/core/define/Shop.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/window/WindowBase.h"
#include "game/framework/window/WindowManager.h"
#include "game/gacha/GachaController.h"
#include "game/gacha/GachaPopupScreen.h"
#include "game/net/records/CommonResponse.h"
#include "game/net/records/Gacha.h"
#include "game/shop/consume/Currency.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"
#include "game/widgets/text/MarkText.h"

REGISTER(GachaExecuteButtonPanel);

namespace {

using GachaButtonState = GachaExecuteButtonPanel::ButtonHolder::GachaButtonState;

// IsEnabled is checked first, so a disabled button does not offer jewels however little is owned.
// With a price of 100, owning 100 gives Default, while owning 99 gives NotEnoughJewel for jewels
// and NotEnoughConsumeItem for another item.
GachaButtonState StateOf(const CorvaneServer::GachaButtonResponse& button) {
  if (!button.IsEnabled) return GachaButtonState::NotEnoughConsumeItem;
  if (button.OwnAmount >= button.ConsumeAmount) return GachaButtonState::Default;
  return button.ConsumeMoukoKind == Define::Mouko::Kind::Jewel ? GachaButtonState::NotEnoughJewel
                                                               : GachaButtonState::NotEnoughConsumeItem;
}

void OfferJewelShop() {
  Currency::OfferJewels([] { Common::Window().Transit(TransitionCode(Define::Shop::TransitionCode::PointShop)); });
}

}  // namespace

void GachaExecuteButtonPanel::ButtonHolder::Initialization() const {
  Button->Initialization();
  Icon->Initialization();
}

void GachaExecuteButtonPanel::ButtonHolder::SetData(const CorvaneServer::GachaButtonResponse& data) {
  // Both texts get the count, so it is right whichever container IsAppeal turns on below.
  for (auto& text : {DrawCountText, DrawCountAppealText}) text->SetText(std::to_string(data.DrawCount) + "回");
  ShowMarkText(BadgeObject, BadgeText, data.BadgeText);
  ShowMarkText(BannerObject, BannerText, data.CatchphraseText);
  AppealTextContainer->SetActive(data.IsAppeal);
  TextContainer->SetActive(!data.IsAppeal);
  AmountText->SetText(std::to_string(data.ConsumeAmount));
  // The colour goes by the amounts alone: a disabled button that the player could pay for stays
  // white.
  AmountText->SetColor(*engine::FindColor(data.OwnAmount < data.ConsumeAmount ? "lack_light" : "white"));
  Currency::LoadSmallIcon(*Icon, data.ConsumeMoukoAssetName);
  ExecuteButtonState = StateOf(data);
  Button->SetInteractable(ExecuteButtonState == GachaButtonState::Default);
}

void GachaExecuteButtonPanel::OnInitialization() {
  for (ButtonHolder* holder : Holders()) holder->Initialization();
  SubScribeButtons();
  // Only the total counts, so a change that leaves it equal renews nothing. Skip(1) passes over
  // the first total, which is no change.
  auto total = Common::Data().User().Jewel.Select([](const auto& jewel) { return jewel->TotalJewel; });
  total.Distinct().Skip(1).Subscribe(*this, [this] { RootWindow->GetController<GachaController>()->Renew(); });
}

void GachaExecuteButtonPanel::SubScribeButtons() {
  for (size_t i = 0; i < _buttonData.size(); i++) {
    // Captures the index and not the record, because SetData replaces the records while these
    // subscriptions stay.
    Holders()[i]->Button->OnClickAsObservable().Subscribe(*this, [this, i] { Execute(i); });
  }
}

void GachaExecuteButtonPanel::Execute(size_t index) {
  engine::Ref<GachaController> controller = RootWindow->GetController<GachaController>();
  // Comes before the state is read, since state and record belong to the outdated detail. Such a
  // tap only fetches the list.
  if (controller->ShowsOldDetail()) return controller->GetList();
  GachaButtonState state = Holders()[index]->ExecuteButtonState;
  if (state == GachaButtonState::NotEnoughJewel) OfferJewelShop();
  if (state != GachaButtonState::Default) return;
  RootWindow->GetScreen<GachaPopupScreen>()->BeforeExecute(_buttonData[index], _buttonData[index]->DrawCount);
}

void GachaExecuteButtonPanel::SetData(const std::vector<GachaButtonRecord>& buttonList) {
  if (buttonList.empty()) return LogUtility::LogError("GachaButtonGroupItemList is null or empty");
  // With two records the third button is hidden and keeps its old record and state; records beyond
  // the third are ignored.
  for (size_t i = 0; ButtonHolder * holder : Holders()) {
    holder->Button->SetVisible(i < buttonList.size());
    if (i < buttonList.size()) holder->SetData(*(_buttonData[i] = buttonList[i]));
    i++;
  }
}
