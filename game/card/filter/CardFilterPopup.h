#pragma once
#include "game/card/filter/CardFilterBase.h"
#include "game/card/filter/FilterPopupBase.h"

// Narrows a list of cards by character, element, rarity and some conditions. A card must pass each group, and within a
// group any toggle that is on.
class CardFilterPopup : public FilterPopupBase {
public:
  enum class OtherComponentKind { Protected, WithRune, InDeck, CanArousal, OnlyHasCard, OnlyNotGet };

  struct RarityHolder {
    engine::Ref<ToggleButton> Button;
    CorvaneServer::RarityKind Rarity{};
    FIELDS(Button, Rarity)
  };

  struct ElementHolder {
    engine::Ref<ToggleButton> Body;
    CorvaneServer::ElementKind Element{};
    FIELDS(Body, Element)
  };

  void OnInitialization() override;

  CardFilterBase::Condition CurrentCondition() const;
  // By the catalog's two toggles.
  bool AllowsOwnership(bool hasCard) const;

  // Shows these conditions alone. One that is hidden goes on filtering.
  void ActivateOtherToggles(const std::vector<OtherComponentKind>& kindList);
  void SetDefaultOtherToggles();
  // Shows the conditions of that mode, and clears those for owned cards.
  void SetCatalogToggles(bool isCatalog);
  void SetEnebleOtherToggles(bool isEnabled);

private:
  std::vector<RarityHolder> _rarityToggleList;
  std::vector<ElementHolder> _elementToggleHolders;
  engine::Ref<ToggleButton> _containSubElementToggle;
  std::vector<CharacterButtonHolder> _characterButtonHolders;
  engine::Ref<ToggleButton> _protectedToggle, _withRuneToggle, _inDeckToggle, _canArousalToggle, _onlyHasCardToggle,
      _onlyNotGetCardToggle;
  FIELDS_ON(FilterPopupBase, _rarityToggleList, _elementToggleHolders, _containSubElementToggle,
            _characterButtonHolders, _protectedToggle, _withRuneToggle, _inDeckToggle, _canArousalToggle,
            _onlyHasCardToggle, _onlyNotGetCardToggle)
};
