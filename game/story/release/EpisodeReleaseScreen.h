#pragma once
#include "engine/text/TextGraphic.h"
#include "game/framework/window/ScreenBase.h"

struct IEpisodeReleaseContent;

// The animation of a notice, which lasts as long as its clip.
class EpisodeReleaseScreen : public ScreenBase {
public:
  void OnInitialization() override;
  void OnShow() override;

  // The notice of a new character keeps the layout's texts.
  void SetContent(const IEpisodeReleaseContent* content);
  bool IsFinished() const { return _isFinishedSubject.Value(); }
  void SetIsFinished(bool isFinished) { _isFinishedSubject.Next(isFinished); }
  engine::Stream<bool> IsFinishedAsObservable() const;

private:
  void SetTexts(const std::string& name, const std::string& episodeTitle, const char* levelName, int level);

  engine::Ref<engine::ClipPlayer> _animation;
  engine::Ref<engine::TextGraphic> _textName;
  engine::Ref<engine::TextGraphic> _textLv;
  engine::Ref<engine::TextGraphic> _textLvInfo;
  engine::Ref<engine::TextGraphic> _textEpisodeTitle;
  engine::BehaviourSubject<bool> _isFinishedSubject{false};
  FIELDS_ON(ScreenBase, _animation, _textName, _textLv, _textLvInfo, _textEpisodeTitle)
};
