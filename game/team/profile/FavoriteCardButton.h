/*
 * Declares a card tile whose owner sets the card with SetData and listens for taps through a
 * stream that carries it.
 */
#pragma once
#include "game/card/fwd.h"
#include "game/card/parts/ArousalIconHolder.h"
#include "game/framework/component/ComponentUiBase.h"

// A card in a few words, to tap.
class FavoriteCardButton : public ComponentUiBase {
public:
  // Replaced by SetData, even with an empty card, and emitted as it stands when the tile is
  // tapped.
  CardRecord FavoriteCard;

  void OnInitialization() override;
  // Without a card it shows an empty place.
  void SetData(const CardRecord& card);
  engine::Stream<CardRecord> OnClickToggleButtonAsObservable() const;

private:
  engine::Ref<ImageLoader> _thumbnail;
  engine::Ref<engine::TextGraphic> _rarityText, _cardNameText, _currentLevelText, _maxLevelText;
  ArousalIconHolder _arousalIcon;
  engine::Ref<engine::SceneObject> _lockIcon, _detaileObject;
  engine::Ref<ToggleButton> _toggleButton;
  FIELDS_ON(ComponentUiBase, _thumbnail, _rarityText, _cardNameText, _currentLevelText, _maxLevelText, _arousalIcon,
            _lockIcon, _detaileObject, _toggleButton)
};
