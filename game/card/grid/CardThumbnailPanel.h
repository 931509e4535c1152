#pragma once
#include "game/card/grid/CardThumbnailPanelBase.h"

// The list of the player's cards, and where the layout has it the way into the storage.
class CardThumbnailPanel : public CardThumbnailPanelBase {
public:
  void OnInitialization() override;
  void OnShow() override;
  void Refresh() override;

  // The player is back from the storage: cards may have come or gone.
  engine::Stream<> OnCancelCardContainerPopupAsObservable() const { return _onCancelCardContainerPopup; }

private:
  void OpenContainer();

  engine::Ref<SimpleButton> _cardContainerButton;
  engine::Subject<> _onCancelCardContainerPopup;
  engine::SubscriptionSlot _containerCancelDisposable;
  FIELDS_ON(CardThumbnailPanelBase, _cardContainerButton)
};
