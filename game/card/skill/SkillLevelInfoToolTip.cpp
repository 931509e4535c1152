#include "game/card/skill/SkillLevelInfoToolTip.h"

#include "game/framework/Common.h"
#include "game/framework/tooltip/CommonToolTipComponent.h"
#include "game/framework/tooltip/PointerPositionUiManager.h"
#include "game/framework/tooltip/ToolTipScreen.h"
#include "game/framework/tooltip/ToolTipWindow.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/UiManager.h"

REGISTER(SkillLevelInfoToolTip);

void SkillLevelInfoToolTip::OnInitialization() {
  Template = _skillLevelInfoComponentPrefab;
  engine::Ref<ToolTipWindow> window = Common::HasMainCanvas() ? Common::MainCanvas().ToolTipWindow() : nullptr;
  if (!window) return;
  PointerPositionUiManager& bodies = Common::Ui().PointerPositionUi();
  engine::Ref<ToolTipScreen> screen = window->ToolTipScreen();
  _skillLevelComponentName = bodies.PreLoad(_skillLevelInfoComponentPrefab, screen);
  _arousalSkillLvelComponentName = bodies.PreLoad(_arousalSkillLevelInfoComponentPrefab, screen);
}

void SkillLevelInfoToolTip::SetData(const std::string& header, const std::string& flavor,
                                    CorvaneServer::SkillKind kind) {
  auto data = std::make_shared<CommonToolTipComponent::CommonToolTipData>();
  data->HeaderString = header;
  data->FlavorString = flavor;
  SetToolTipData(data);
  ComponentName = kind == CorvaneServer::SkillKind::Arousal ? _arousalSkillLvelComponentName : _skillLevelComponentName;
}
