#pragma once
#include "game/framework/window/ScreenBase.h"

// Flat backgrounds, for a window that shows decks without the stage.
class DeckBackgroundScreen : public ScreenBase {
public:
  void OnShow() override;

private:
  engine::Ref<engine::SceneObject> _questDeckBackGround, _gvgDeckBackGround;
  FIELDS_ON(ScreenBase, _questDeckBackGround, _gvgDeckBackGround)
};
