/*
 * Shows a price with the amount held before and after paying it, or a single text in their place.
 * SetKind has to come before SetValue, whose shortage text is built from the currency name.
 * SetValue and ShowAlertText switch the same objects, so the later call decides what is visible.
 */
#include "game/shop/consume/ConsumeInfoPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/core/MetricPrefixUtility.h"
#include "game/core/define/Name.h"
#include "game/shop/consume/Currency.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(ConsumeInfoPanel);

void ConsumeInfoPanel::OnInitialization() {
  for (auto& image : _currencyImages) image->Initialization();
}

ConsumeInfoPanel& ConsumeInfoPanel::SetKind(CurrencyKind kind) {
  _currencyKind = kind;
  _currencyName = kind == CurrencyKind::Bell ? "ベル" : kind == CurrencyKind::Jewel ? "ジュエル" : "";
  for (auto& image : _currencyImages) {
    image->SceneObject()->SetActive(kind != CurrencyKind::Other);
    // Other has neither icon nor name, so its images stay hidden and nothing is loaded.
    if (kind == CurrencyKind::Other) continue;
    image->SetForceAnimation(false).Load(kind == CurrencyKind::Bell ? Define::Name::IconAssetName::Bell
                                                                    : Define::Name::IconAssetName::Jewel);
  }
  return *this;
}

void ConsumeInfoPanel::SetValue(int price, int current) {
  // A price of 500 with 400 held is a shortage; 400 with 400 held is not, and leaves 0.
  _isNotEnough = current < price;
  _priceText->SetText(std::to_string(price));
  _currentAmountText->SetText(MetricPrefixUtility::Convert(current));
  _afterAmountText->SetText(MetricPrefixUtility::Convert(current - price));
  if (_isNotEnough) _alertText->SetText(_currencyName + "が足りません。");
  _defaultRoot->SetActive(true);
  _defaultTextRoot->SetActive(!_isNotEnough);
  _alertText->SceneObject()->SetActive(_isNotEnough);
  _centerAlertText->SceneObject()->SetActive(false);
}

// Changes only what is seen: IsNotEnough keeps the result of the last SetValue.
void ConsumeInfoPanel::ShowAlertText(const std::string& text) {
  _centerAlertText->SetText(text);
  _centerAlertText->SceneObject()->SetActive(true);
  _defaultRoot->SetActive(false);
}
