/*
 * Slides a title between a shown and a hidden height. Show activates the object before it slides,
 * while Hide slides first and deactivates at the end, so that both movements can be seen. The
 * Force forms skip the slide. OnInitialization must have run before a slide, which uses the rect
 * and position stored there.
 */
#include "game/framework/WindowTitle.h"

#include "engine/text/RichText.h"
#include "game/core/EasingUtility.h"
#include "game/core/ObservableUtility.h"
#include "game/services/InformationButton.h"

REGISTER(WindowTitle);

void WindowTitle::OnInitialization() {
  _titleRectTransform = _title->RectTransform();
  // Only x is kept; y is 0 so that Slide can add an absolute height to it.
  _defaultPosition = {_titleRectTransform->AnchoredPosition().x, 0};
  InformationButton->Initialization();
}

void WindowTitle::SetWindowTitle(const std::string& title) { _title->SetText(title); }

void WindowTitle::Show() {
  ScreenBase::Show();
  Slide(_showTitleY);
}

void WindowTitle::Hide() {
  Slide(_hideTitleY, [this] { ScreenBase::Hide(); });
}

void WindowTitle::ForceShow() { ScreenBase::Show(); }
void WindowTitle::ForceHide() { ScreenBase::Hide(); }
void WindowTitle::ForceSetVisible(bool visible) { visible ? ForceShow() : ForceHide(); }

void WindowTitle::Slide(float height, engine::Action end) {
  // Starts from the present height, so a call halfway through a slide goes on without a jump.
  float start = _titleRectTransform->AnchoredPosition().y;
  auto place = [this](float y) { _titleRectTransform->SetAnchoredPosition(_defaultPosition + engine::Vec2{0, y}); };
  auto step = [=, this](float elapsed) {
    place(EasingUtility::EaseInOutSine(start, height, elapsed / _animationTime));
  };
  _disposable.Subscribe(ObservableUtility::StopWatch(_animationTime), *this, step, {}, [=] {
    if (end) end();
    place(height);
  });
}
