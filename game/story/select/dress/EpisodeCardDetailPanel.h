#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"

// Name, rarity and figure of the selected card.
class EpisodeCardDetailPanel : public SimplePanel {
public:
  // Without a card it hides.
  void SetData(const CardRecord& card);
  void SetDefaultUi() { Hide(); }

private:
  engine::Ref<engine::TextGraphic> _nameText;
  engine::Ref<engine::Image> _rarityImage;
  std::vector<engine::Ref<engine::Sprite>> _raritySprites;  // from N on
  engine::Ref<ImageLoader> _figure;
  FIELDS_ON(SimplePanel, _nameText, _rarityImage, _raritySprites, _figure)
};
