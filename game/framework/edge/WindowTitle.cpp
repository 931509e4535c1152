/*
 * Slides the title text down into view and up out of it, by y alone. Show switches the screen on
 * before the slide and Hide switches it off after; both start from the present height.
 */
#include "game/framework/edge/WindowTitle.h"

#include "engine/text/RichText.h"
#include "game/framework/edge/EdgeSlide.h"
#include "game/services/InformationButton.h"

REGISTER(WindowTitle);

void WindowTitle::OnInitialization() {
  _titleRectTransform = _title->RectTransform();
  // With y left at 0, the heights given to Slide are the final ones: by default 290 shown and 340
  // hidden.
  _defaultPosition = {_titleRectTransform->AnchoredPosition().x, 0};
  InformationButton->Initialization();
}

void WindowTitle::SetWindowTitle(const std::string& title) {
  _title->SetText(title);
  _title->RectTransform()->SetWidth(_title->PreferredWidth());  // the button stands behind it
}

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

// The end action may be empty, as when Show calls this.
void WindowTitle::Slide(float height, engine::Action end) {
  auto place = [this](float y) { _titleRectTransform->SetAnchoredPosition(_defaultPosition + engine::Vec2{0, y}); };
  EdgeSlide::Start(_disposable, *this, _titleRectTransform->AnchoredPosition().y, height, _animationTime, place, [=] {
    if (end) end();
    place(height);
  });
}
