/*
 * Spreads one card over the name, level, experience, parameter and rune parts. Two flags, catalog
 * and simple, decide in SetData which of them appear, so they should be set before the card is. An
 * empty card leads to SetDefaultUi instead.
 */
#include "game/card/detail/CardDetailParameterPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/card/CardParameterUtility.h"
#include "game/card/core/CardHost.h"
#include "game/card/detail/CardDetailNamePanel.h"
#include "game/card/detail/CardDetailRunePanel.h"
#include "game/card/parts/ActiveText.h"
#include "game/card/parts/CardParameterPanel.h"
#include "game/card/parts/CardText.h"
#include "game/card/parts/ExpGauge.h"
#include "game/card/parts/OptionalParts.h"
#include "game/core/define/Basics.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/widgets/gauge/SimpleGauge.h"

REGISTER(CardDetailParameterPanel);

void CardDetailParameterPanel::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_cardNamePanel, _expText, _expGauge, _runeDetailPanel, _parameterPanel});
}

void CardDetailParameterPanel::OnShow() {
  ShowUis({_cardNamePanel, _parameterPanel});
  bool isCardList = CardHost::IsCardList(RootWindow);
  if (isCardList) _expGauge->Show();
  // This sets the lock button anew by the kind of window at each show, so it overrides what an
  // earlier SetIsCatalog chose.
  _cardNamePanel->SetEnableLockButton(isCardList);
}

void CardDetailParameterPanel::SetData(const CardRecord& card) {
  if (!card.Has()) return SetDefaultUi();
  // Experience and rune appear only when both flags are off. Either flag alone hides them.
  bool showsGrowth = !_isCatalog && !_isSimpleMode;
  _cardNamePanel->SetData(card);
  _currentLevelText->SetText(std::to_string(card->Lv->Lv));
  _maxLevelText->SetText(CardText::MaxLevel(card));
  if (_parameterPanel) _parameterPanel->SetData(card);
  if (_runeDetailPanel) _runeDetailPanel->SetRuneData(card).SetVisible(showsGrowth);
  ShowExperience(card, showsGrowth);
  // Exactly one of the two level roots is on after a card was set. The texts of both are written
  // in either mode, so neither keeps the level of a former card.
  OptionalParts::SetActive(_catalogLevelRoot, _isCatalog);
  OptionalParts::SetActive(_defaultLevelRoot, !_isCatalog);
  OptionalParts::SetText(_maxCatalogLevelText, std::to_string(card->Lv->MaxLv));
}

// The values are written even when the parts are hidden, which keeps them in step with the card.
void CardDetailParameterPanel::ShowExperience(const CardRecord& card, bool isShown) {
  OptionalParts::SetActive(_expRoot, isShown);
  _expText->SetVisible(isShown);
  _expText->SetDefaultText(CardText::ExpPercent(card));
  _expGauge->SetVisible(isShown);
  _expGauge->Body->SetNextValue(CardParameterUtility::GetExpGaugeValueInLv(card));
  // Level 40 of 40 counts as the maximum, 39 of 40 does not.
  _expGauge->SetLevelMax(card->Lv->Lv >= card->Lv->MaxLv);
}

void CardDetailParameterPanel::SetDefaultUi() {
  _cardNamePanel->SetDefaultUi();
  _currentLevelText->SetText("");
  _maxLevelText->SetText(Define::Slash);
  _expGauge->Body->SetNextValue(0);
  // Both level roots go off, and the next SetData with a card turns one of them on again.
  OptionalParts::SetActive(_catalogLevelRoot, false);
  OptionalParts::SetActive(_defaultLevelRoot, false);
  if (_parameterPanel) _parameterPanel->SetDefault();
}

// The rune panel reacts at once, but the experience parts follow the flag only at the next
// SetData.
void CardDetailParameterPanel::SetParameterSimple(bool isSimple) {
  _isSimpleMode = isSimple;
  if (_parameterPanel) _parameterPanel->SetParameterSimple(isSimple);
  _cardNamePanel->SetParameterSimple();
  OptionalParts::SetVisible(_runeDetailPanel, !isSimple);
}

// The level roots and the experience parts are not touched here. They change at the next SetData.
CardDetailParameterPanel& CardDetailParameterPanel::SetIsCatalog(bool isCatalog) {
  _isCatalog = isCatalog;
  _cardNamePanel->SetEnableLockButton(!isCatalog);
  return *this;
}
