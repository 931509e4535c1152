#pragma once
#include "engine/ui/ListView.h"
#include "game/widgets/fwd.h"

// A row of keywords.
class AkaKeywordCellView : public engine::ListCell {
public:
  struct Place {
    engine::Ref<ToggleButton> KeywordButton;
    engine::Ref<engine::TextGraphic> KeywordText;
    FIELDS(KeywordButton, KeywordText)
  };

  std::vector<Place> Places;
  engine::Subscriptions Taps;  // for whoever listens to them
  FIELDS_ON(ListCell, Places)
};
