/*
 * Fills one cell from a ClientMouko and can fill it again with another. SetMouko stores the
 * record, loads the icon and branches: a card gets rarity, limit breaks, marks and a button that
 * opens its popup, anything else gets an amount and a tooltip. The methods for amount, cover and
 * tooltip decide from the stored record, so they belong after SetMouko.
 */
#include "game/widgets/item/ClientMoukoCell.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/text/TextGraphic.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "game/card/parts/ArousalIcon.h"
#include "game/core/MetricPrefixUtility.h"
#include "game/core/define/Basics.h"
#include "game/core/define/Mouko.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/tooltip/CommonToolTip.h"
#include "game/net/records/Runes.h"
#include "game/rune/info/RuneToolTip.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/item/RarityIcon.h"
#include "game/widgets/picture/ImageLoader.h"

namespace {

// An empty text switches its label off, and the next one that is not empty switches it on again.
void ShowText(const engine::Ref<engine::TextGraphic>& label, const std::string& text) {
  if (!label) return;
  label->SetText(text);
  label->SceneObject()->SetActive(!text.empty());
}

void SetActive(const engine::Ref<engine::TextGraphic>& label, bool isActive) {
  if (label) label->SceneObject()->SetActive(isActive);
}

}  // namespace

void ClientMoukoCell::OnInitialization() {
  if (_button) _button->Initialization();
  if (_commonToolTip) _commonToolTip->Initialization();
  if (_runeToolTip) _runeToolTip->Initialization();
  if (_rarityIcon) _rarityIcon->Initialization();
  if (_arousalIcon) _arousalIcon->Initialization();
  if (_hideImage) _hideImage->SceneObject()->SetActive(false);
}

void ClientMoukoCell::Show() {
  CorvaneBehaviour::Show();
  if (_button) _button->Show();
  if (_showAnimation && _isShowWithAnimation) _showAnimation->Play();
}

bool ClientMoukoCell::IsCard() const { return Mouko.MoukoKind == Define::Mouko::Kind::Card; }

void ClientMoukoCell::SetMouko(const ClientMouko& mouko) {
  // Stored first: IsCard and the methods called below read Mouko, not the argument.
  Mouko = mouko;
  bool isRune = mouko.MoukoKind == Define::Mouko::Kind::Rune;
  const std::string& runeIcon = mouko.RuneDetail->IconAssetName;
  if (_imageLoader) _imageLoader->LoadSimpleButtonImage(isRune && !runeIcon.empty() ? runeIcon : mouko.AssetName);
  // A card keeps both tooltips off; ShowThing turns the fitting one on again.
  SetToolTipEnabled(false);
  if (IsCard()) {
    ShowCard();
  } else {
    ShowThing();
  }
}

void ClientMoukoCell::ShowThing() {
  SetVisibleCardComponents(false);
  ShowMarks(/*isGifted=*/false, /*isNew=*/false);  // of the card that the cell showed before
  SetAmountText(Mouko.Amount, false);
  // Only a card's button opens something, so it is switched off for a thing.
  if (_button) _button->SetEnabled(false);
  if (_commonToolTip) _commonToolTip->SetData(Mouko.Name, Mouko.FlavorText);
  if (_runeToolTip) _runeToolTip->SetData(Mouko.RuneDetail);
  SetToolTipEnabled(true);
}

void ClientMoukoCell::ShowCard() {
  if (_levelText && _maxLevelText && Mouko.Level > 0 && Mouko.MaxLevel > 0) {
    ShowText(_levelText, std::to_string(Mouko.Level));
    ShowText(_maxLevelText, Define::Slash + std::to_string(Mouko.MaxLevel));
  }
  // After the level texts, because a countable kind hides them again to make room for the amount.
  SetAmountText(Mouko.Amount, false);
  if (_rarityIcon) {
    _rarityIcon->SetRarity(Mouko.Rarity);
    _rarityIcon->Show();
  }
  if (_arousalIcon) {
    _arousalIcon->SetArousalCount(Mouko.ArousalCount);
    _arousalIcon->Show();
  }
  ShowMarks(Mouko.IsGifted, Mouko.IsNew);
  if (!_button) return;
  _button->SetEnabled(true);
  // The slot holds one subscription, so a cell filled again does not open two popups for a click.
  // Mouko is read at the click, not now.
  _buttonDisposable.Subscribe(_button->OnClickAsObservable(), *this,
                              [this] { Common::PopUp().CardByCardIdWithShow(Mouko.MoukoId); });
}

void ClientMoukoCell::ShowMarks(bool isGifted, bool isNew) {
  if (_giftedIcon) _giftedIcon->SetActive(isGifted);
  if (_newIcon) _newIcon->SetActive(isNew);
}

void ClientMoukoCell::SetToolTipEnabled(bool isEnabled) {
  bool isRune = Mouko.MoukoKind == Define::Mouko::Kind::Rune;
  // At most one of the two is on, and none for a card, even when SetSecret asks for it.
  if (_commonToolTip) _commonToolTip->SetEnabled(isEnabled && !IsCard() && !isRune);
  if (_runeToolTip) _runeToolTip->SetEnabled(isEnabled && isRune);
}

void ClientMoukoCell::SetAmountText(int amount, bool isDisable) {
  if (!_amountText) return;
  bool hasAmount = Define::Mouko::IsCountableMouko(Mouko.MoukoKind) && !isDisable;
  ShowText(_amountText, hasAmount ? Define::Cross + MetricPrefixUtility::Convert(amount) : "");
  SetActive(_levelText, !hasAmount);
  SetActive(_maxLevelText, !hasAmount);
}

void ClientMoukoCell::SetVisibleCardComponents(bool isVisible) {
  for (auto& text : {_levelText, _maxLevelText}) {
    // Emptied as well as hidden: SetAmountText switches these labels on again for a thing without
    // a quantity, and the last card's level would show.
    if (text && !isVisible) text->SetText("");
    SetActive(text, isVisible);
  }
  if (_rarityIcon) _rarityIcon->SetVisible(isVisible);
  if (_arousalIcon) _arousalIcon->SetVisible(isVisible);
}

ClientMoukoCell& ClientMoukoCell::SetSecret(bool isHide) {
  // Without a cover there is nothing to hide behind, so the content and tooltip stay as they are.
  if (!_hideImage) return *this;
  _hideImage->SceneObject()->SetActive(isHide);
  if (_hiddenContent) _hiddenContent->SetAlpha(isHide ? 0 : 1);  // a cover that fades in would let it shine through
  // The tooltip would name the thing under the cover.
  SetToolTipEnabled(!isHide);
  return *this;
}

void ClientMoukoCell::SetDisableState(bool isDisable) {
  if (_button) _button->SetInteractable(!isDisable);
  if (_rarityIcon) _rarityIcon->SetDisableState(isDisable);
  if (_arousalIcon) _arousalIcon->SetDisableState(isDisable);
}

// Enabling again takes the amount from Mouko, so one passed directly to SetAmountText is lost.
void ClientMoukoCell::SetDisableAmountText(bool isDisable) { SetAmountText(isDisable ? 0 : Mouko.Amount, isDisable); }

REGISTER(ClientMoukoCell);
