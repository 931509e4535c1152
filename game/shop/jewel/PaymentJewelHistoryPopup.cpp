/*
 * Lists the purchases that still hold paid jewels, under the player's two totals. Show asks the
 * server first, and the popup opens only after SetData has filled it from the answer. The paid
 * total comes from that answer, the free one from the player data already held by the game.
 */
#include "game/shop/jewel/PaymentJewelHistoryPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/net/records/CommonResponse.h"
#include "game/net/records/Items.h"
#include "game/shop/jewel/PaymentJewelHistoryCell.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(PaymentJewelHistoryPopup);

void PaymentJewelHistoryPopup::OnInitialization() {
  _okButton->Initialization();
  _okButton->OnClickAsObservable().Subscribe(*this, [this] { Hide(); });
  _attensionText->SetText(
      "※購入後、反映には時間がかかることがあります。\n※残数が0になった履歴はリストに表示されなくなります。\n"
      "※無償ジュエルから優先的に消費されます。\n※有償ジュエルは購入日の古いものから先に消費されます。\n"
      "※有償ジュエルは購入したプラットフォームにのみ反映されます。");
}

void PaymentJewelHistoryPopup::Show() {
  // PopUp::Show runs only with an answer, so a failed call is closed through the CorvaneBehaviour
  // base and not through PopUp's own Hide.
  _api.GetJewelDetail()
      .OnFailed(*this, [this] { CorvaneBehaviour::Hide(); })
      .Subscribe(*this, [this](const auto& detail) {
        SetData(*detail);
        _okButton->Show();
        PopUp::Show();
      });
}

void PaymentJewelHistoryPopup::SetData(const CorvaneServer::ItemGetJewelDetailResponse& detail) {
  // The popup can be shown again, so the rows of the last answer are closed first. The exchange
  // leaves the member empty for the new ones.
  for (auto& cell : std::exchange(_cellList, {})) cell->Close();
  _totalAmountText->SetText("有償ジュエル所持数合計:" + std::to_string(detail.TotalAmount));
  _totalFreeJewelText->SetText("無償ジュエル所持数合計:" +
                               std::to_string(Common::Data().User().Jewel.Value()->FreeJewel));
  _emptyObject->SetActive(detail.List.empty());
  for (auto& entry : detail.List) {
    _cellList.emplace_back(AddCorvaneBehaviour(_historyCellPrefab, _cellContainer))->SetData(entry);
  }
}
