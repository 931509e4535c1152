#pragma once
#include "engine/ui/ListView.h"
#include "game/card/fwd.h"
#include "game/framework/popup/PopUp.h"

class CardCellWithSkill;

// All other copies of a card. One that cannot be the material says why when it is tapped.
class ArousalMaterialCardSelectPopup : public PopUp, public engine::ListSource {
public:
  static constexpr float CellViewHeight = 100;

  // Keys of the table of errors; none for a copy that can be used.
  static std::vector<std::string> GetErrorText(const CardRecord& baseCard, const CardRecord& materialCard);

  void OnInitialization() override;
  void OnShow() override;
  ArousalMaterialCardSelectPopup& SetBaseCard(const CardRecord& card);

  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(_copies.size()); }
  float GetCellViewSize(engine::ListView&, int) override { return CellViewHeight; }
  engine::Ref<engine::ListCell> GetCellView(engine::ListView& list, int dataIndex, int cellIndex) override;

private:
  void Choose(const CardRecord& card);

  engine::Ref<CorvaneEnhancedScroller> _scroller;
  engine::Ref<CardCellWithSkill> _cellPrefab;
  engine::Ref<engine::SceneObject> _noMaterialCardNotice;
  CardRecord _baseCard;
  CardRecords _copies;
  FIELDS_ON(PopUp, _scroller, _cellPrefab, _noMaterialCardNotice)
};
