#pragma once
#include "game/framework/window/ScreenBase.h"

class InformationButton;

// The title of the present window, with a button that plays its guide.
class WindowTitle : public ScreenBase {
public:
  engine::Ref<::InformationButton> InformationButton;

  using ScreenBase::Hide;
  using ScreenBase::Show;
  void OnInitialization() override;
  void Show() override;
  void Hide() override;

  void SetWindowTitle(const std::string& title);
  // Without the slide; the text stays where it is.
  void ForceShow();
  void ForceHide();
  void ForceSetVisible(bool visible);

private:
  void Slide(float height, engine::Action end = {});

  engine::Ref<engine::RichText> _title;
  float _animationTime = 0.2f;  // seconds
  float _hideTitleY = 340;
  float _showTitleY = 290;
  engine::Ref<engine::RectTransform> _titleRectTransform;
  engine::Vec2 _defaultPosition;  // with y 0
  engine::SubscriptionSlot _disposable;
  FIELDS_ON(ScreenBase, _title, InformationButton, _animationTime, _hideTitleY, _showTitleY)
};
