/*
 * Passes texts, a name's colour and a voice callback on to the child elements of the backlog's
 * rows. The rows hold references to those children and no copy of what they show.
 */
#pragma once
#include "game/episode/ui/UiMessageWindow.h"
#include "game/script/ui/UIButtons.h"

// Rows for a backlog that is laid out inside the engine's template.
namespace Corvane::EpisodeEngine {

class UiMessageLogItem : public ScriptEngine::UIElement {
public:
  // The colour is written at every call, so a row filled again without one goes back to the
  // default instead of keeping the previous speaker's.
  void SetName(const std::string& speakerName, engine::Color color = UiNameWindow::DefaultNameColor) {
    _nameLog->SetText(speakerName);
    _nameLog->SetColor(color);
  }
  void SetText(const std::string& text) { _textLog->SetText(text); }

private:
  engine::Ref<ScriptEngine::UIText> _nameLog, _textLog;
  FIELDS_ON(UIElement, _nameLog, _textLog)
};

class UiMessageVoiceLogItem : public UiMessageLogItem {
public:
  void SetPlayVoiceAction(engine::Callback callback) { _voiceButton->TouchEnd(std::move(callback)); }

private:
  engine::Ref<ScriptEngine::UITouchButton> _voiceButton;
  // Builds on the message row, not on UIElement, because the name and the text are declared there.
  FIELDS_ON(UiMessageLogItem, _voiceButton)
};

class UiMonologueLogItem : public ScriptEngine::UIElement {
public:
  void SetText(const std::string& text) { _messageLogText->SetText(text); }

private:
  engine::Ref<ScriptEngine::UIText> _messageLogText;
  FIELDS_ON(UIElement, _messageLogText)
};

class UiDirectionLogItem : public ScriptEngine::UIElement {
public:
  void SetText(const std::string& text) { _directionLogText->SetText(text); }

private:
  engine::Ref<ScriptEngine::UIText> _directionLogText;
  FIELDS_ON(UIElement, _directionLogText)
};

}  // namespace Corvane::EpisodeEngine
