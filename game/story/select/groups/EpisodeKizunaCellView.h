/*
 * Shows one character in the bond grid, locked or available, and lets the panel that owns the cell
 * drive its button and selection.
 */
#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/story/select/groups/EpisodeGroupCellData.h"
#include "game/widgets/fwd.h"

// A character's portrait with her bond level.
class EpisodeKizunaCellView : public ComponentUiBase {
public:
  // Public because the panel puts it into its toggle group and subscribes to its clicks.
  engine::Ref<ToggleButton> SelectCharaButton;
  // SetSelected rewrites IsSelected in here; the panel reads Response to find the cell of a
  // character.
  EpisodeKizunaCellData CellData;

  void OnInitialization() override;
  void SetData(const EpisodeKizunaCellData& data);
  void SetSelected(bool isSelected);

private:
  engine::Ref<ImageLoader> _portrait;
  engine::Ref<engine::SceneObject> _hideObject;  // what a locked character does not show
  engine::Ref<engine::SceneObject> _lockObject, _unreadMark;
  engine::Ref<engine::TextGraphic> _nameText, _levelText, _maxLevelText;
  FIELDS_ON(ComponentUiBase, SelectCharaButton, _portrait, _hideObject, _lockObject, _unreadMark, _nameText, _levelText,
            _maxLevelText)
};
