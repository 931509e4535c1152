#pragma once
#include "game/framework/window/ScreenBase.h"

// Lies over the battle and its result while quests repeat by themselves. A tap anywhere or the back key ends that.
class BattleOverScreen : public ScreenBase {
public:
  void OnInitialization() override;
  void SetVisibleAutoText(bool visible);
  // The words of the battle's end take its place.
  void HideSign();
  // The footer has left its own to it.
  void ShowSignInCorner();

private:
  engine::Ref<engine::Button> _autoText;
  engine::Ref<engine::RichText> _mainCaption, _subCaption;
  engine::Ref<engine::RectTransform> _sign;
  FIELDS_ON(ScreenBase, _autoText, _mainCaption, _subCaption, _sign)
};
