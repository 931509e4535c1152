#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/fwd.h"

class SoloRaidStagePanel;

// Shows the stage's panel once there is a stage.
class SoloRaidQuestPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void SetStageData(const engine::Rec<CorvaneServer::SoloRaidGetStageInfoResponse>& info);

private:
  engine::Ref<SoloRaidStagePanel> _stagePanel;
  FIELDS_ON(SimplePanel, _stagePanel)
};
