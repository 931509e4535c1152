/*
 * Keeps a message until Show types it out or ForceShow puts it up whole. SetMessage alone changes
 * nothing on the screen.
 */
#include "game/framework/guide/CommonMessagePanel.h"

REGISTER(CommonMessagePanel);

void CommonMessagePanel::OnInitialization() { _typewriter.SetUp(*this, _novelText); }

CommonMessagePanel& CommonMessagePanel::SetMessage(const std::string& text) {
  _allText = text;
  return *this;
}

void CommonMessagePanel::Show() {
  _typewriter.Begin(_allText);
  SimplePanel::Show();
  _typewriter.Play();
}

void CommonMessagePanel::ForceShow() {
  _typewriter.Stop();
  _typewriter.ShowWhole(_allText);
  SimplePanel::Show();
}

// Ends at once when nothing is being typed.
engine::Routine CommonMessagePanel::WaitForTypewriting() {
  co_await engine::While([this] { return _typewriter.IsTyping(); });
}
