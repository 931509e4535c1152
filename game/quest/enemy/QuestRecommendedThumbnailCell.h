#pragma once
#include "game/card/grid/CardThumbnailColumnCellBase.h"

// A card of somebody else's deck, marked when the player lacks it. A tap shows its details.
class QuestRecommendedThumbnailCell : public CardThumbnailColumnCellBase {
public:
  using CardThumbnailColumnCellBase::SetData;
  void OnInitialization() override;
  // It hides for an empty place.
  void SetData(int dataIndex, const CardRecord& card, bool hasCard);

  // A cell for each unit, which has a Card and HasCard.
  template <class TUnit>
  static void ShowUnits(const std::vector<engine::Ref<QuestRecommendedThumbnailCell>>& cells,
                        const std::vector<engine::Rec<TUnit>>& units) {
    for (size_t i = 0; i < cells.size(); i++) {
      engine::Rec<TUnit> unit = i < units.size() ? units[i] : engine::Rec<TUnit>();
      cells[i]->SetData(static_cast<int>(i), unit->Card, unit->HasCard);
    }
  }

private:
  engine::Ref<engine::SceneObject> _notGetObject;
  FIELDS_ON(CardThumbnailColumnCellBase, _notGetObject)
};
