/*
 * Fills the name plate and the message window. SetMessage puts a text in place with nothing
 * visible, and SetMessageLengthOfView then uncovers it.
 */
#include "game/episode/ui/UiMessageWindow.h"

#include "game/episode/managers/MessageManager.h"

namespace Corvane::EpisodeEngine {

REGISTER(UiNameWindow);
REGISTER(UiMessageWindow);

void UiNameWindow::SetName(const std::string& speakerName, engine::Color color) {
  _nameText->SetText(speakerName);
  _background->SetColor(color);
  // Close also empties the text; a name that isn't empty does not open the window by itself.
  if (speakerName.empty()) Close();
}

void UiNameWindow::Close() {
  UIWindow::Close();
  _nameText->SetText("");
}

void UiMessageWindow::SetName(const std::string& speakerName, engine::Color color) {
  _nameText->SetText(speakerName);
  _nameText->SetColor(color);
  _namePlate->SetActive(!speakerName.empty());
}

void UiMessageWindow::SetMessage(const std::string& text) {
  // Comes before the new text, which would otherwise start out visible up to the old length.
  _novelText->SetVisibleLength(0);
  _novelText->SetText(text);
}

void UiMessageWindow::ShowBreakIcon() {
  if (Engine().IsSkip) return;
  // The place is read once, so call this when the text is uncovered as far as it should be.
  _breakIconObject->Transform()->SetLocalPosition(engine::Vec3(_novelText->EndOfVisible()));
  _breakIcon->Show();
}

void UiMessageWindow::Close() {
  UIWindow::Close();
  SetMessage("");
  HideBreakIcon();
}

void UiMessageWindow::Clear() {
  UIWindow::Clear();
  SetVisible(true);
  SetVisibleBreakIcon(!Engine().Message().IsAuto());
}

}  // namespace Corvane::EpisodeEngine
