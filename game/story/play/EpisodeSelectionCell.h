#pragma once
#include "engine/text/TextGraphic.h"
#include "engine/ui/ListView.h"
#include "game/widgets/fwd.h"

// One option of a choice in an episode.
class EpisodeSelectionCell : public engine::ListCell {
public:
  void SetText(const std::string& text) { _text->SetText(text); }

  engine::Ref<SimpleButton> Button;

private:
  engine::Ref<engine::TextGraphic> _text;
  FIELDS_ON(ListCell, Button, _text)
};
