#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/rune/fwd.h"

// One rune, wherever it is shown. A layout may leave out any part.
class RuneInfoPanel : public SimplePanel {
public:
  void OnInitialization() override;

  // An absent one reads as "not chosen", one without a name as an empty slot.
  RuneInfoPanel& SetRuneData(const RuneRecord& rune);
  engine::Ref<ImageLoader> Thumbnail() const { return _thumbnail; }

private:
  void ShowWearer(const RuneRecord& rune);

  engine::Ref<ImageLoader> _thumbnail;
  engine::Ref<RarityIcon> _rarityIcon;
  engine::Ref<engine::TextGraphic> _nameText, _flavorText;
  engine::Ref<RuneToolTip> _runeToolTip;
  engine::Ref<RuneParameterPanel> _runeParameter;
  engine::Ref<engine::SceneObject> _emptyRune;
  engine::Ref<ImageLoader> _cardThumbnail;
  engine::Ref<engine::SceneObject> _cardFrame;  // around that thumbnail
  FIELDS_ON(SimplePanel, _thumbnail, _rarityIcon, _nameText, _flavorText, _runeToolTip, _runeParameter, _emptyRune,
            _cardThumbnail, _cardFrame)
};
