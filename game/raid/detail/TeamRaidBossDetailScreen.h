#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/raid/TeamRaidWindow.h"

class TeamRaidTopBossDetailPanel;

// The current stage's boss. Ready when it stands before its picture.
class TeamRaidBossDetailScreen : public TeamRaidPart<ScreenBase> {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnClose() override;

  void TransitionInAnimation();
  void TransitionOutAnimation();

private:
  engine::Routine Load();

  engine::Ref<TeamRaidTopBossDetailPanel> _bossDetailPanel;
  engine::Ref<engine::SceneObject> _winPanelObject;
  engine::Ref<TeamRaidTopBossDetailWorld> _teamRaidTopWorldTemplate, _teamRaidTopBgAsset;
  engine::Ref<TeamRaidWorldController> _worlds;  // a closing window makes none any more
  FIELDS_ON(ScreenBase, _bossDetailPanel, _winPanelObject, _teamRaidTopWorldTemplate)
};
