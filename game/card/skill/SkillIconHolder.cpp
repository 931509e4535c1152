/*
 * Shows one skill in its icon and restarts the icon's animations.
 */
#include "game/card/skill/SkillIconHolder.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/object/Transform.h"
#include "engine/text/TextGraphic.h"
#include "game/card/parts/OptionalParts.h"
#include "game/card/skill/SkillDetailToolTip.h"
#include "game/core/define/Basics.h"
#include "game/core/define/DisplayName.h"
#include "game/net/records/Cards.h"

void SkillIconHolder::SetData(const SkillRecord& skill) {
  // An empty record leaves SkillData, texts and tooltip as they were; only Body changes.
  if (skill.Has()) {
    SkillData = skill;
    OptionalParts::SetText(LevelText, std::to_string(skill->Lv) + Define::Slash + std::to_string(skill->MaxLv));
    OptionalParts::SetText(OrvoSkillKindText, Define::DisplayName(skill->SkillKind));
    if (ToolTip) {
      ToolTip->Initialization();
      ToolTip->Show();
      ToolTip->SetData(skill);
    }
  }
  // SkillId 0 counts as no skill, even in a record that is present.
  Body->SceneObject()->SetActive(skill->SkillId != 0);
}

void SkillIconHolder::Replay(const engine::Ref<engine::ClipPlayer>& animation) {
  if (!animation) return;
  // Stopped first, so that a clip still playing begins again.
  animation->Stop();
  animation->Play();
}
