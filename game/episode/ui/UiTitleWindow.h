#pragma once
#include "game/episode/ui/EpisodeElement.h"
#include "game/script/ui/UIGraphics.h"
#include "game/script/ui/UIWindow.h"

namespace Corvane::EpisodeEngine {

// The card with an episode's name and title: fades in, stays and fades out. A tap hurries it.
class UiTitleWindow : public EpisodeElement<ScriptEngine::UIWindow> {
public:
  void SetTitle(const std::string& episode, const std::string& title);
  void Open() override;
  void Close() override;
  engine::Routine WaitForComplete() override;

private:
  engine::Routine StartAnimation();
  // A tap makes the whole clock of the episode run faster.
  engine::Routine Play(ScriptEngine::TweenPtr tween, bool endsAtTap);

  engine::Ref<ScriptEngine::UIText> _episodeText, _titleText;
  engine::Run _animation;
  FIELDS_ON(UIWindow, _episodeText, _titleText)
};

}  // namespace Corvane::EpisodeEngine
