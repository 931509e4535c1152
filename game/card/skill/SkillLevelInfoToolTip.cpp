/*
 * Hands a header and a list of levels to a common tooltip and picks its body by the kind of skill.
 */
#include "game/card/skill/SkillLevelInfoToolTip.h"

#include "game/framework/tooltip/CommonToolTipComponent.h"

REGISTER(SkillLevelInfoToolTip);

void SkillLevelInfoToolTip::OnInitialization() { Template = _skillLevelInfoComponentPrefab; }

void SkillLevelInfoToolTip::SetData(const std::string& header, const std::string& flavor,
                                    CorvaneServer::SkillKind kind) {
  auto data = std::make_shared<CommonToolTipComponent::CommonToolTipData>();
  data->HeaderString = header;
  data->FlavorString = flavor;
  SetToolTipData(data);
  // Set on each call, so an ordinary skill gets its own body back after an Arousal one.
  Template = kind == CorvaneServer::SkillKind::Arousal ? _arousalSkillLevelInfoComponentPrefab
                                                       : _skillLevelInfoComponentPrefab;
}
