#pragma once
#include "game/framework/window/ScreenBase.h"

// Lies over the battle and its result while quests repeat by themselves. A tap anywhere or the back key ends that.
class BattleOverScreen : public ScreenBase {
public:
  void OnInitialization() override;
  void SetVisibleAutoText(bool visible);

private:
  engine::Ref<engine::Button> _autoText;
  engine::Ref<engine::RichText> _mainCaption, _subCaption;
  FIELDS_ON(ScreenBase, _autoText, _mainCaption, _subCaption)
};
