#pragma once
#include "game/battle/flow/states/BattleStateBase.h"

// Stages the beginning of a wave: transformation or face-off, the sweep over the rivals, the caption.
class BattleWaveStartBehaviour : public BattleStateBase {
public:
  // When the footer comes in.
  struct DelaySetting {
    Define::Battle::BattleKind BattleKind{};
    float Delay = 0;  // seconds
    FIELDS(BattleKind, Delay)
  };

  void OnStateEnd() override;

private:
  engine::Routine Execute() override;
  engine::Routine OpenQuestWave();
  engine::Routine OpenSabbath();
  engine::Routine OpenTowerSummit();
  void ShowAllies();
  engine::Routine PlayStartMetamorphosis();
  engine::Routine PlayPvPStartDirection();
  engine::Routine PlayBattleStartCameraWork();
  void PlayBattleBgm(const std::string& name, float delay);
  void ShowDelayFooter();

  std::vector<DelaySetting> _delaySettings;
  engine::SubscriptionSlot _footerDelay;
  FIELDS_ON(BattleStateBase, _delaySettings)
};
