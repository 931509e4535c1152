#pragma once
#include "game/card/grid/CardThumbnailPanelBase.h"

// One side of the storage: its count and its grid, which keeps the card list's order.
class CardContainerThumbnailPanel : public CardThumbnailPanelBase {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;

  void SetSide(bool isInContainer);
  void SavePosition();
  void JumpLastPosition();

private:
  engine::Ref<SimplePanel> _countPanel;
  float _lastPosition = 0;
  FIELDS_ON(CardThumbnailPanelBase, _countPanel)
};
