#pragma once
#include "game/episode/ui/UiBreakIcon.h"
#include "game/script/ui/TouchButton.h"
#include "game/script/ui/UIWindow.h"

namespace Corvane::EpisodeEngine {

// Narration: lines fade in one after another and pile up until the page is full or closed.
class UiDirectionWindow : public EpisodeElement<ScriptEngine::UIWindow> {
public:
  static constexpr float AnimationTime = 1.5f;  // seconds in which it fades when it closes

  // Seconds: for a line to fade in, and before each.
  void Initialize(const std::string& text, float duration, float interval);
  void Open() override;
  // Adds those lines; a tap shows the rest of them together.
  void SetText();
  void ShowAll();
  engine::Routine WaitForComplete() override;
  void OneCommandEnd();
  void Close() override;

  void ShowBreakIcon();
  void HideBreakIcon();
  void SetVisibleBreakIcon(bool isVisible) { _breakIcon->SetVisible(isVisible); }
  const std::vector<engine::Ref<ScriptEngine::UiNovelText>>& DirectionTextList() const { return _directionTextList; }

private:
  using Line = engine::Ref<ScriptEngine::UiNovelText>;

  Line AddLine(const std::string& text);
  ScriptEngine::TweenPtr FadeIn(const Line& line);
  void RemoveLines();
  void PlaceBreakIcon();

  engine::Ref<ScriptEngine::UIElement> _directions;
  engine::Ref<UiBreakIcon> _breakIcon;
  engine::Ref<engine::SceneObject> _breakIconObject;
  Line _directionTextTemplate;
  std::vector<std::string> _textList;
  float _duration = 0, _interval = 0;
  std::vector<Line> _directionTextList;  // with an empty one behind each block
  ScriptEngine::TweenPtr _appearance;
  ScriptEngine::TouchButton::Entry _tap;
  engine::SubscriptionSlot _tweenDisposable, _iconPlace;
  FIELDS_ON(UIWindow, _directions, _breakIcon, _breakIconObject, _directionTextTemplate)
};

}  // namespace Corvane::EpisodeEngine
