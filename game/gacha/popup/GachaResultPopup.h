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
  // The picture of a character who is on one of the cards.
  std::string FigureOf(const std::string& characterName) const;

  std::vector<GachaResultRecord> _cardList;
  engine::Ref<ClientMoukoListPanel> _resultMoukoListPanel;
  std::string _releaseFormat;  // {0}: her name
  float _releaseWidth = 500;
  std::vector<int> _accentCells;  // those of the highest rarity
  FIELDS_ON(GachaResultPopupBase, _resultMoukoListPanel, _releaseFormat, _releaseWidth)
};
