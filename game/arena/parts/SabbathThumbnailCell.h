#pragma once
#include "game/arena/fwd.h"
#include "game/card/grid/CardThumbnailColumnCellBase.h"

// A main card of an opponent's defence. A tap shows its details.
class SabbathThumbnailCell : public CardThumbnailColumnCellBase {
public:
  void OnInitialization() override;

  // A cell for each unit; that of an empty one hides.
  static void ShowDefense(const std::vector<engine::Ref<SabbathThumbnailCell>>& cells,
                          const SabbathUserRecord& opponent);

  FIELDS_ON(CardThumbnailColumnCellBase)
};
