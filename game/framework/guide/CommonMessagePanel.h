#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/framework/guide/MessageTypewriter.h"

// A short line that types itself out, without a speaker: for characters in the world and events.
class CommonMessagePanel : public SimplePanel {
public:
  using SimplePanel::Show;
  void OnInitialization() override;
  void OnHide() override { _typewriter.Stop(); }
  void OnClose() override { _typewriter.Stop(); }
  void Show() override;
  // The whole message at once.
  void ForceShow();

  // For the next Show.
  CommonMessagePanel& SetMessage(const std::string& text);
  void UpdateMessage(const std::string& text) { _typewriter.ShowWhole(text); }
  void CompleteMessage() { _typewriter.Complete(); }
  // Ends when the typing has, in whatever way.
  engine::Routine WaitForTypewriting();
  ScriptEngine::Tween& Tween() { return _typewriter.Tween(); }

private:
  engine::Ref<engine::NovelText> _novelText;
  MessageTypewriter _typewriter;
  std::string _allText;
  FIELDS_ON(SimplePanel, _novelText)
};
