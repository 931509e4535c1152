#pragma once
#include "game/episode/ui/UiBreakIcon.h"
#include "game/script/ui/UIWindow.h"

namespace Corvane::EpisodeEngine {

// A speaker's name on a plate of her colour.
class UiNameWindow : public ScriptEngine::UIWindow {
public:
  static constexpr engine::Color DefaultNameColor = engine::Color::White();

  // An empty name closes it.
  void SetName(const std::string& speakerName, engine::Color color = DefaultNameColor);
  void Close() override;

private:
  engine::Ref<ScriptEngine::UIText> _nameText;
  engine::Ref<ScriptEngine::UIImage> _background;
  FIELDS_ON(UIWindow, _nameText, _background)
};

class UiMessageWindow : public EpisodeElement<ScriptEngine::UIWindow> {
public:
  void SetName(const std::string& speakerName, engine::Color color);
  // Nothing of it is visible yet.
  void SetMessage(const std::string& text);
  void SetMessageLengthOfView(int length) { _novelText->SetVisibleLength(length); }
  engine::NovelText& NovelText() const { return *_novelText; }

  void ShowBreakIcon();
  void HideBreakIcon() { _breakIcon->Hide(); }
  void SetVisibleBreakIcon(bool isVisible) { _breakIcon->SetVisible(isVisible); }
  void Close() override;
  void Clear() override;

private:
  engine::Ref<ScriptEngine::UIText> _nameText;
  engine::Ref<engine::SceneObject> _namePlate;  // not there for a line without a speaker
  engine::Ref<engine::NovelText> _novelText;
  engine::Ref<UiBreakIcon> _breakIcon;
  engine::Ref<engine::SceneObject> _breakIconObject;
  FIELDS_ON(UIWindow, _nameText, _namePlate, _novelText, _breakIcon, _breakIconObject)
};

}  // namespace Corvane::EpisodeEngine
