/*
 * Declares the workshop's main screen: the rune thumbnails, the details of the selected rune, and
 * the buttons for the item list and the enhancement.
 */
#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/rune/fwd.h"

class RuneCraftDetailPanel;

class RuneCraftScreen : public ScreenBase {
public:
  void OnInitialization() override;

private:
  void OpenEnhancement();

  engine::Ref<RuneThumbnailPanel> _runeThumbnailPanel;
  engine::Ref<RuneCraftDetailPanel> _runeDetailPanel;
  engine::Ref<SimpleButton> _itemListButton, _enhanceMainButton;
  FIELDS_ON(ScreenBase, _runeThumbnailPanel, _runeDetailPanel, _itemListButton, _enhanceMainButton)
};
