#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/SimplePanel.h"

class RuneToolTip;

// The rune that a card wears. A tap leads to changing it where the window allows that.
class CardDetailRunePanel : public SimplePanel {
public:
  void OnInitialization() override;
  CardDetailRunePanel& SetRuneData(const CardRecord& card);

private:
  engine::Ref<RuneSettingPopupBase> RuneSettingPopup() const;
  void OpenRuneSetting();
  void Flash();

  engine::Ref<SimpleButton> _epuipButton;
  engine::Ref<ImageLoader> _thumbnail;
  engine::Ref<engine::TextGraphic> _nameText, _effectText;
  engine::Ref<engine::SceneObject> _emptyRoot;
  bool _isSetAnimation = false;  // a new rune on the same card flashes
  engine::Ref<engine::SceneObject> _plusObject;
  engine::Ref<RuneToolTip> _runeToolTip;
  engine::SubscriptionSlot _flash;
  RuneRecord _runeData;
  CardRecord _currentCard;
  FIELDS_ON(SimplePanel, _epuipButton, _thumbnail, _nameText, _effectText, _emptyRoot, _isSetAnimation, _plusObject,
            _runeToolTip)
};
