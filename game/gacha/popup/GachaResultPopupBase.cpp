/*
 * Holds what the result popups share: title, gift caution, exchange item and the button that draws
 * again. Derived classes pass their results to Fill, which stores the number of draws and
 * refreshes the button from the latest response in GachaData. A click sends that button's data and
 * the stored count to the popup screen. OnInitialization must come before Fill, as it fetches
 * GachaData from the window.
 */
#include "game/gacha/popup/GachaResultPopupBase.h"

#include "engine/text/TextGraphic.h"
#include "game/boot/ReviewManager.h"
#include "game/core/StringExtensions.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/window/WindowBase.h"
#include "game/gacha/GachaController.h"
#include "game/gacha/GachaData.h"
#include "game/gacha/GachaPopupScreen.h"
#include "game/puppet/model/swing/SwingManager.h"
#include "game/shop/consume/Currency.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/item/CommonFlash.h"
#include "game/widgets/picture/ImageLoader.h"

void GachaResultPopupBase::OnInitialization() {
  _gachaData = RootWindow->GetData<GachaData>();
  _executeButton->Initialization();
  // The response and the count are read at the click, not captured here, so the button repeats the
  // latest draw even though it is subscribed once.
  _executeButton->OnEnabledClickAsObservable().Subscribe(*this, [this] {
    RootWindow->GetScreen<GachaPopupScreen>()->BeforeExecute(
        _gachaData->GachaExecuteResponse.Value()->GachaButtonResponse, _drawCount);
  });
}

void GachaResultPopupBase::Fill(const std::vector<GachaResultRecord>& results,
                                const GachaExchangeItemRecord& ownItemExt) {
  // Must be set before ShowExecuteButton, which writes this number into the button's text.
  _drawCount = static_cast<int>(results.size());
  // GachaDetail and GachaExecuteResponse are dereferenced without a check, so both need a value
  // before Fill runs.
  _titleText->SetText(_gachaData->GachaDetail.Value()->GachaTitle + "結果");
  // One gifted result is enough to show the caution.
  _cautionTextObject->SetActive(std::ranges::any_of(results, [](auto& result) { return result->IsGifted; }));
  ShowExecuteButton(*_gachaData->GachaExecuteResponse.Value()->GachaButtonResponse);
  RootWindow->GetController<GachaController>()->GetList();
  // An empty id means that there is no exchange item, so the change display is hidden and its
  // texts are left alone.
  if (ownItemExt->MoukoId.empty()) return _moukoAmountOfChange.Hide();
  _exchangeMoukoNameText->SetText(ownItemExt->Name);
  _moukoAmountOfChange.SetData(ownItemExt->MoukoAssetName, ownItemExt->BeforeOwnAmount, ownItemExt->OwnAmount);
  _moukoAmountOfChange.Show();
}

void GachaResultPopupBase::ShowExecuteButton(const CorvaneServer::GachaButtonResponse& button) {
  // The server's flag and the balance must both allow it: owning 300 at a cost of 300 is enough,
  // 299 is not.
  _executeButton->SetInteractable(button.IsEnabled && button.OwnAmount >= button.ConsumeAmount);
  _executeText->SetText(StringExtensions::Replace(_executeFormat, "{0}", std::to_string(_drawCount)));
  _costText->SetText(std::to_string(button.ConsumeAmount));
  // Without an asset name the icon keeps its present picture.
  if (!button.ConsumeMoukoAssetName.empty()) Currency::LoadSmallIcon(*_costIcon, button.ConsumeMoukoAssetName);
}

void GachaResultPopupBase::OnShow() {
  _executeButton->Show();
  // While no quality has been set, the swing setting stays as it is.
  if (auto quality = Common::Data().CurrentQuality.Value()) {
    Common::Swing().SetEnabled(quality->EffectQualitySetting.UseSwingBone);
  }
  CommonFlash::PlayLarge(*this, Transform());
}

void GachaResultPopupBase::Cancel() {
  if (!Common::Review().ShowAppInReview()) PopUp::Cancel();
}
