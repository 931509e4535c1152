#pragma once
#include "game/framework/component/ComponentUiBase.h"

// Shows beside something that it is still on its way.
class WaitingAnimation : public ComponentUiBase {
public:
  using ComponentUiBase::Hide;
  using ComponentUiBase::Show;
  void Show() override;
  void Hide() override;
  WaitingAnimation& SetText(const std::string& text);

private:
  engine::Ref<engine::RectTransform> _animRectTransform;
  engine::Ref<engine::ClipPlayer> _animation;
  engine::Ref<engine::Label> _text;
  FIELDS_ON(ComponentUiBase, _animRectTransform, _animation, _text)
};
