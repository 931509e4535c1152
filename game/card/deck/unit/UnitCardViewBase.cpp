/*
 * Holds what the slots of the deck view and of the unit's popup share. ShowSlotOf picks the card
 * for SlotNumber from the unit, passes it on as cell data and compares it with the unit's main
 * card for the bonus marks. SlotNumber and the unit must therefore be set before the slot can show
 * anything.
 */
#include "game/card/deck/unit/UnitCardViewBase.h"

#include "game/card/deck/DeckPopupScreen.h"
#include "game/card/deck/DeckQuery.h"
#include "game/card/deck/IDeckWindow.h"
#include "game/card/deck/unit/UnitCharacterBonus.h"
#include "game/card/deck/unit/UnitElementBonus.h"
#include "game/card/grid/CardThumbnailCellData.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Cards.h"
#include "game/widgets/button/ToggleButton.h"

void UnitCardViewBase::OnInitialization() {
  CardThumbnailColumnCellBase::OnInitialization();
  ComponentUiBase::InitializationUis({_elementBonus, _characterBonus});
  Toggle->FreezeInteraction = true;
}

IDeckWindow& UnitCardViewBase::DeckWindow() const { return *engine::As<IDeckWindow>(RootWindow); }

void UnitCardViewBase::OpenDetailOnLongTap(Corvane::Framework::StateButtonBase& button) {
  button.SetLongTapAction({*this, [this] { DeckWindow().DeckPopupScreen()->OpenCardDetail(UserCardData); }});
}

void UnitCardViewBase::ShowSlotOf(const UnitRecord& unit) {
  CardRecord card = DeckQuery::CardInSlot(unit, SlotNumber);
  // Null data is what makes IsEmpty true.
  SetData(0, DeckQuery::IsCard(card) ? NewCardCellData({.UserCard = card}) : nullptr);
  // A slot may come without the bonus marks, and then there is nothing more to show.
  if (!_elementBonus) return;
  _elementBonus->SetVisible(!_isMainCard);
  _characterBonus->SetVisible(!_isMainCard);
  ShowBonuses(card, DeckQuery::MainCard(unit));
}

void UnitCardViewBase::ShowBonuses(const CardRecord& card, const CardRecord& mainCard) {
  using CorvaneServer::ElementKind;
  bool areBothSet = DeckQuery::IsCard(card) && DeckQuery::IsCard(mainCard);
  auto matches = [&](ElementKind element) { return element == mainCard->Element || element == ElementKind::All; };
  // The main card's element may be the card's own or one of its sub elements, and All among the
  // sub elements fits any main card. Both cards must be set before their fields are compared.
  if (areBothSet && (card->Element == mainCard->Element || std::ranges::any_of(card->SubElementList, matches))) {
    _elementBonus->SetBonus(mainCard->Element);
  } else {
    _elementBonus->SetDisableBonus();
  }
  _characterBonus->SetBonus(areBothSet && card->CharacterKind == mainCard->CharacterKind);
}
