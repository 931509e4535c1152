#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/raid/TeamRaidWindow.h"
#include "game/widgets/fwd.h"

class BossHpPanel;
class ElementIcon;

// Name, hit points and rewards of a boss, and the ways to fight it.
class TeamRaidTopBossDetailPanel : public TeamRaidPart<SimplePanel> {
public:
  struct Standing {
    bool IsInPeriod = false, IsCleared = false, IsNextStage = false;  // as it was when the answer came
    bool HasStamina = false;
    int CarryOverTurns = 0;

    // Why no counted battle can start; null when one can.
    const char* Obstacle() const;
  };

  void OnInitialization() override;
  void SetData(const engine::Rec<CorvaneServer::TeamRaidStageResponse>& data, const Standing& standing);
  // What the day has left, by the header.
  void ShowStarts(const CorvaneServer::CommonHeaderTeamRaidResponse& today);

private:
  void SubscribeStart(SimpleButton& button, bool isDemo);
  engine::Routine OpenHistory();

  engine::Ref<SimpleButton> _mainBattleButton, _carryOverBattleButton, _demoBattleButton, _battleHistoryButton;
  engine::Ref<engine::TextGraphic> _carryOverCountText, _bossNameText, _bossLevelText;
  engine::Ref<ElementIcon> _elementIcon;
  engine::Ref<BossHpPanel> _bossHpPanel;
  engine::Ref<ClientMoukoListPanel> _victoryClientMoukoListPanel, _damageClientMoukoListPanel,
      _staminaConsumptionClientMoukoListPanel;
  engine::Rec<CorvaneServer::TeamRaidStageResponse> _data;
  Standing _standing;
  FIELDS_ON(SimplePanel, _mainBattleButton, _carryOverBattleButton, _demoBattleButton, _battleHistoryButton,
            _carryOverCountText, _bossNameText, _bossLevelText, _elementIcon, _bossHpPanel,
            _victoryClientMoukoListPanel, _damageClientMoukoListPanel, _staminaConsumptionClientMoukoListPanel)
};
