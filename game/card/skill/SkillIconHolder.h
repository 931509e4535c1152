#pragma once
#include "game/card/fwd.h"

// One skill's icon inside another component, with its level, kind and tooltip. Its owner loads the picture.
class SkillIconHolder {
public:
  int IconIndex = 0;
  SkillRecord SkillData;
  engine::Ref<engine::TextGraphic> LevelText, OrvoSkillKindText;
  engine::Ref<engine::RectTransform> Body;
  engine::Ref<SkillDetailToolTip> ToolTip;
  engine::Ref<ImageLoader> Icon;

  // It hides without a skill.
  void SetData(const SkillRecord& skill);
  void PlayScaleAnimation() { Replay(_scalingAnimation); }
  void PlayFlashAnimation() { Replay(_flashAnimation); }

private:
  static void Replay(const engine::Ref<engine::ClipPlayer>& animation);

  engine::Ref<engine::ClipPlayer> _scalingAnimation, _flashAnimation;
  FIELDS(IconIndex, LevelText, OrvoSkillKindText, Body, ToolTip, Icon, _scalingAnimation, _flashAnimation)
};
