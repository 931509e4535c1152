/*
 * A test bench for widgets: buttons and input fields are tied to a popup, a text, gauges and
 * badges. All the ties are made once in OnInitialization. Buttons go through OnClick, and those
 * that need a number go through OnNumber, which reads its field at the press. The badges have no
 * button and follow their field as it changes.
 */
#include "engine/math/Numbers.h"
#include "engine/ui/InputField.h"
#include "game/framework/component/ControllerBase.h"
#include "game/framework/popup/PopUp.h"
#include "game/widgets/button/BadgeCountIcon.h"
#include "game/widgets/button/BadgeTextIcon.h"
#include "game/widgets/button/ScalableButton.h"
#include "game/widgets/gauge/FlashGuage.h"
#include "game/widgets/gauge/RateGauge.h"
#include "game/widgets/text/ScalableText.h"

// Adds nothing to the base; it gives the popup a concrete type that can be registered.
class SamplePopUp : public PopUp {
public:
  FIELDS_ON(PopUp)
};
REGISTER(SamplePopUp);

// A popup, a pulsing text, three gauges and two badges, each driven by hand.
class SampleUiComponentController : public ControllerBase {
public:
  void OnInitialization() override {
    ComponentUiBase::InitializationUis({_popUp, _badgeTextIcon});
    OnClick(*_popUpShowButton, [this] { _popUp->Show(); });
    OnClick(*_popUpHideButton, [this] { _popUp->Hide(); });
    OnClick(*_textUpButton, [this] { _text->PlayCountUpAnimation(); });
    OnClick(*_textDownButton, [this] { _text->PlayCountDownAnimation(); });
    // Both totals are 1, so a typed 0.5 means half of the gauge. They are set before any button
    // can send a value.
    _simpleGauge->TotalValue.Set(1);
    _flashGauge->TotalValue.Set(1);
    OnNumber(*_simpleGaugeButton, _simpleGaugeInputField, [this](float value) { _simpleGauge->NextValue.Set(value); });
    OnNumber(*_flashGaugeButton, _flashGaugeInputField, [this](float value) { _flashGauge->NextValue.Set(value); });
    // Points are added to what the gauge has, so pressing twice with 10 in the field adds 20,
    // while the two gauges above are set to the typed value and a second press changes nothing.
    OnNumber(*_allyButton, _allyInputField, [this](float points) { _rateGauge->AddAllyPoint(points); });
    OnNumber(*_enemyButton, _enemyInputField, [this](float points) { _rateGauge->AddEnemyPoint(points); });
    _badgeInputField->OnChanged().Subscribe(*this, [this](const std::string& text) { SetBadges(text); });
  }

private:
  // The subscription belongs to this controller, as its first argument says, and not to the
  // button.
  void OnClick(ScalableButton& button, std::function<void()> act) {
    button.OnClickAsObservable().Subscribe(*this, act);
  }

  // The callback copies the input reference and the function, because it runs long after this call
  // has returned. The text is parsed at the press, so edits made in between count, and a text that
  // is no number is passed over in silence.
  void OnNumber(ScalableButton& button, const engine::Ref<engine::InputField>& input, std::function<void(float)> take) {
    OnClick(button, [input, take] {
      if (auto number = engine::ParseFloat(input->Text())) take(*number);
    });
  }

  // With "3" the count badge gets 3 and the text badge shows; with "0" the count badge gets 0 and
  // the text badge goes. An empty or half-typed text such as "-" leaves both as they were.
  void SetBadges(const std::string& text) {
    std::optional<int> count = engine::ParseInt(text);
    if (!count) return;
    _badgeCountIcon->SetBadgeCount(*count);
    _badgeTextIcon->SetVisible(*count > 0);
  }

  engine::Ref<ScalableButton> _popUpShowButton, _popUpHideButton, _textUpButton, _textDownButton, _simpleGaugeButton,
      _flashGaugeButton, _allyButton, _enemyButton;
  engine::Ref<engine::InputField> _simpleGaugeInputField, _flashGaugeInputField, _allyInputField, _enemyInputField,
      _badgeInputField;
  engine::Ref<PopUp> _popUp;
  engine::Ref<ScalableText> _text;
  engine::Ref<SimpleGauge> _simpleGauge;
  engine::Ref<FlashGuage> _flashGauge;
  engine::Ref<RateGauge> _rateGauge;
  engine::Ref<BadgeCountIcon> _badgeCountIcon;
  engine::Ref<BadgeTextIcon> _badgeTextIcon;
  FIELDS_ON(ControllerBase, _popUpShowButton, _popUpHideButton, _textUpButton, _textDownButton, _simpleGaugeButton,
            _flashGaugeButton, _allyButton, _enemyButton, _simpleGaugeInputField, _flashGaugeInputField,
            _allyInputField, _enemyInputField, _badgeInputField, _popUp, _text, _simpleGauge, _flashGauge, _rateGauge,
            _badgeCountIcon, _badgeTextIcon)
};
REGISTER(SampleUiComponentController);
