#pragma once
#include "game/framework/component/CorvaneBehaviour.h"
#include "game/widgets/fwd.h"
#include "game/widgets/item/ClientMouko.h"

class ArousalIcon;
class RuneToolTip;

// A thing as an icon with what matters of it: an amount or a level, the rarity and limit breaks of a card, a tooltip. A
// layout may lack any part. A cover can hide what it is.
class ClientMoukoCell : public CorvaneBehaviour {
public:
  ClientMouko Mouko;

  using CorvaneBehaviour::Show;
  void OnInitialization() override;
  void Show() override;

  const engine::Ref<ImageLoader>& ThumbnailImageLoader() const { return _imageLoader; }
  const engine::Ref<engine::TextGraphic>& AmountText() const { return _amountText; }

  void SetMouko(const ClientMouko& mouko);
  // Amount and level share one place. Things without a quantity, and disabled amounts, leave it to the level.
  void SetAmountText(int amount, bool isDisable);
  void SetVisibleCardComponents(bool isVisible);
  ClientMoukoCell& SetSecret(bool isHide);
  void SetDisableState(bool isDisable);
  void SetDisableAmountText(bool isDisable);

private:
  bool IsCard() const;
  void ShowCard();
  void ShowThing();
  void ShowMarks(bool isGifted, bool isNew);
  void SetToolTipEnabled(bool isEnabled);

  engine::Ref<SimpleButton> _button;
  engine::Ref<CommonToolTip> _commonToolTip;
  engine::Ref<RuneToolTip> _runeToolTip;
  engine::Ref<ArousalIcon> _arousalIcon;
  engine::Ref<engine::ClipPlayer> _showAnimation;
  engine::Ref<engine::TextGraphic> _amountText;
  engine::Ref<RarityIcon> _rarityIcon;
  engine::Ref<engine::TextGraphic> _levelText;
  engine::Ref<engine::TextGraphic> _maxLevelText;
  engine::Ref<engine::SceneObject> _giftedIcon;
  engine::Ref<engine::SceneObject> _newIcon;
  engine::Ref<ImageLoader> _imageLoader;
  engine::Ref<engine::Image> _hideImage;
  engine::Ref<engine::CanvasGroup> _hiddenContent;
  engine::SubscriptionSlot _buttonDisposable;
  bool _isShowWithAnimation = false;
  FIELDS_ON(CorvaneBehaviour, _button, _commonToolTip, _runeToolTip, _arousalIcon, _showAnimation, _amountText,
            _rarityIcon, _levelText, _maxLevelText, _giftedIcon, _newIcon, _imageLoader, _hideImage, _hiddenContent,
            _isShowWithAnimation)
};
