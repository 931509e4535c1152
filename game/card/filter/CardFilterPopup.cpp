/*
 * Turns the popup's toggles into a test for cards and decides which of the other conditions are on
 * show. CurrentCondition reads the toggles when it is called, so a later change counts only in a
 * condition built after it. Ownership is asked separately through AllowsOwnership. A switch of
 * mode goes through SetCatalogToggles, which sets both the visibility and the state of toggles.
 */
#include "game/card/filter/CardFilterPopup.h"

#include "game/card/filter/FilterChoice.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/Runes.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(CardFilterPopup);

void CardFilterPopup::OnInitialization() {
  FilterPopupBase::OnInitialization();
  for (auto& holder : _characterButtonHolders) holder.ShowCharacter();
  SetDefaultOtherToggles();
}

CardFilterBase::Condition CardFilterPopup::CurrentCondition() const {
  FilterChoice<CorvaneServer::CharacterKind> characters;
  FilterChoice<CorvaneServer::ElementKind> elements;
  FilterChoice<CorvaneServer::RarityKind> rarities;
  for (auto& holder : _characterButtonHolders) characters.Add(holder.Button, holder.Character);
  for (auto& holder : _elementToggleHolders) elements.Add(holder.Body, holder.Element);
  for (auto& holder : _rarityToggleList) rarities.Add(holder.Button, holder.Rarity);
  bool countsSubElements = _containSubElementToggle->IsSelected();
  bool needsLock = _protectedToggle->IsSelected(), needsRune = _withRuneToggle->IsSelected();
  bool needsDeck = _inDeckToggle->IsSelected(), needsCopy = _canArousalToggle->IsSelected();

  // Captures copies of the sets and flags, since the condition is used after these locals are
  // gone.
  return [=](const CorvaneServer::CardUserCardResponse& card) {
    auto isChosen = [&](CorvaneServer::ElementKind element) { return elements.Allows(element); };
    // With one element chosen and sub-elements counted, a card of another element still passes if
    // the chosen one is in its SubElementList. With none chosen the first test holds at once, and
    // the sub-element toggle makes no difference.
    if (!isChosen(card.Element) && !(countsSubElements && std::ranges::any_of(card.SubElementList, isChosen)))
      return false;
    return characters.Allows(card.CharacterKind) && rarities.Allows(card.Rarity) && (!needsLock || card.IsProtected) &&
           (!needsRune || card.Rune->UserRuneId != 0) && (!needsDeck || card.InUnit) && (!needsCopy || card.CanArousal);
  };
}

bool CardFilterPopup::AllowsOwnership(bool hasCard) const {
  // An owned card is dropped while _onlyNotGetCardToggle is on, a missing one while
  // _onlyHasCardToggle is on. With both on, nothing passes.
  return !(hasCard ? _onlyNotGetCardToggle : _onlyHasCardToggle)->IsSelected();
}

void CardFilterPopup::ActivateOtherToggles(const std::vector<OtherComponentKind>& kindList) {
  int kind = 0;
  // The order must follow OtherComponentKind, because the counter is cast to it: _inDeckToggle is
  // third, so it gets 2, which is InDeck.
  for (auto& toggle : {_protectedToggle, _withRuneToggle, _inDeckToggle, _canArousalToggle, _onlyHasCardToggle,
                       _onlyNotGetCardToggle}) {
    toggle->SetVisible(std::ranges::count(kindList, static_cast<OtherComponentKind>(kind++)) > 0);
  }
}

void CardFilterPopup::SetDefaultOtherToggles() {
  using enum OtherComponentKind;
  ActivateOtherToggles({Protected, WithRune, InDeck, CanArousal});
}

void CardFilterPopup::SetCatalogToggles(bool isCatalog) {
  isCatalog ? ActivateOtherToggles({OtherComponentKind::OnlyHasCard, OtherComponentKind::OnlyNotGet})
            : SetDefaultOtherToggles();
  SetEnebleOtherToggles(!isCatalog);
}

void CardFilterPopup::SetEnebleOtherToggles(bool isEnabled) {
  // The two ownership toggles are left out and keep their state. These five lose a selection in
  // either mode, as neither state set here is Selected.
  for (auto& toggle : {_protectedToggle, _withRuneToggle, _inDeckToggle, _canArousalToggle, _containSubElementToggle}) {
    toggle->SetState(isEnabled ? ToggleButtonState::Default : ToggleButtonState::DefaultDisabled);
  }
}
