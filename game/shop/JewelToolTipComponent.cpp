/*
 * Fills the jewel tooltip: the description once at the start, the three amounts with each updated
 * record.
 */
#include "game/shop/JewelToolTipComponent.h"

#include "engine/text/TextGraphic.h"
#include "game/net/records/CommonResponse.h"

REGISTER(JewelToolTipComponent);

void JewelToolTipComponent::OnInitialization() {
  _descriptionText->SetText(
      "無償ジュエルから優先的に消費されます。\n有償ジュエルは購入日の古いものから先に消費されます。\n"
      "有償ジュエルは購入したプラットフォームにのみ反映されます。");
}

JewelToolTipComponent& JewelToolTipComponent::SetData(const ToolTipDataBase* toolTipData) {
  auto data = dynamic_cast<const JewelToolTipData*>(toolTipData);
  // The cast gives null for null as well as for another tooltip's data, so the record is read only
  // after that check.
  if (!data || !data->JewelData->IsUpdate) return *this;
  _paymentJewelText->SetText(std::to_string(data->JewelData->PaymentJewel));
  _freeJewelText->SetText(std::to_string(data->JewelData->FreeJewel));
  _totalJewelText->SetText(std::to_string(data->JewelData->TotalJewel));
  return *this;
}
