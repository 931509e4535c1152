#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/script/tween/TweenExtensions.h"

// The bobbing mark behind a message that waits for a tap.
class BreakIcon : public ComponentUiBase {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override { Rest(); }
  void OnClose() override { Rest(); }

private:
  void Rest();

  engine::Ref<CommonMessageScreen> _messageScreen;
  ScriptEngine::TweenPtr _tween;
  FIELDS_ON(ComponentUiBase, _messageScreen)
};
