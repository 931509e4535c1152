#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"

// A price inside another popup or panel, with what the player holds now and afterwards. Its template is
// Prefab/shop/consume_info_panel.
class ConsumeInfoPanel : public SimplePanel {
public:
  enum class CurrencyKind { Bell, Jewel, Other };

  void OnInitialization() override;

  ConsumeInfoPanel& SetKind(CurrencyKind kind);
  void SetValue(int price, int current);
  // In place of everything else, until the next value.
  void ShowAlertText(const std::string& text);
  bool IsNotEnough() const { return _isNotEnough; }

private:
  engine::Ref<engine::TextGraphic> _infoText;
  std::vector<engine::Ref<ImageLoader>> _currencyImages;
  engine::Ref<engine::TextGraphic> _priceText;
  engine::Ref<engine::TextGraphic> _currentAmountText;
  engine::Ref<engine::TextGraphic> _afterAmountText;
  engine::Ref<engine::TextGraphic> _alertText;
  engine::Ref<engine::TextGraphic> _centerAlertText;
  engine::Ref<engine::SceneObject> _defaultTextRoot;  // gives way to the alert
  engine::Ref<engine::SceneObject> _defaultRoot;
  CurrencyKind _currencyKind = CurrencyKind::Bell;
  std::string _currencyName;
  bool _isNotEnough = false;
  FIELDS_ON(SimplePanel, _infoText, _currencyImages, _priceText, _currentAmountText, _afterAmountText, _alertText,
            _centerAlertText, _defaultTextRoot, _defaultRoot, _currencyKind)
};
ENUM_NAMES(ConsumeInfoPanel::CurrencyKind, Bell, Jewel, Other)
