/*
 * The popup for a single card, which uses one cell in place of a list.
 */
#pragma once
#include "game/gacha/popup/GachaResultPopupBase.h"

class GachaResultSinglePopup : public GachaResultPopupBase {
public:
  // Plays the notice of a new character.
  void OnShow() override;
  // Call it before showing the popup, since it prepares the cell.
  GachaResultSinglePopup& SetData(const GachaResultRecord& data, const GachaExchangeItemRecord& ownItemExt);

private:
  engine::Ref<GachaResultCell> _clientMoukoCell;
  FIELDS_ON(GachaResultPopupBase, _clientMoukoCell)
};
