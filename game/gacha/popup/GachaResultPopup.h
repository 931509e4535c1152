#pragma once
#include "game/gacha/popup/GachaResultPopupBase.h"

// Several cards, which are uncovered one by one; then the notices of new characters follow.
class GachaResultPopup : public GachaResultPopupBase {
public:
  void OnInitialization() override;
  void OnShow() override;
  GachaResultPopup& SetData(const std::vector<GachaResultRecord>& cardList, const GachaExchangeItemRecord& ownItemExt);

private:
  engine::Routine PlayCharacterRelease();

  engine::Ref<ClientMoukoListPanel> _resultMoukoListPanel;
  std::string _releaseHeader, _releaseFormat;  // {0}: her name
  float _releaseWidth = 500;
  std::vector<int> _accentCells;  // those of the highest rarity
  FIELDS_ON(GachaResultPopupBase, _resultMoukoListPanel, _releaseHeader, _releaseFormat, _releaseWidth)
};
