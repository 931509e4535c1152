#pragma once
#include <vector>

#include "game/framework/component/SimplePanel.h"
#include "game/raid/TeamRaidWindow.h"

class TeamRaidTopBossButtonPanel;
class TeamRaidTopCirclePanel;

// The bosses on their ring, and their shows. Those before the next boss are defeated; the server says no more.
class TeamRaidTopBossGroupPanel : public TeamRaidPart<SimplePanel> {
public:
  void OnInitialization() override;

  void SetData(const TeamRaidStageList& dataList, int nextIndex);
  // As if another boss were the next, until it is restored.
  void SetTempData(int nextIndex);
  void RestoreData() { SetTempData(_nextIndex); }
  // Outside of the period the next boss loses its mark.
  void PlayNextIdleAnimation(bool isInPeriod);

  void PlayZoomUpAnimation();
  void PlayZoomDownAnimation();
  // The boss before it falls, the ring grows, and it becomes the next.
  void PlayReleaseAnimation(int nextBossIndex, float delaySec);
  // The last boss falls; then all appear anew, and the first becomes the next.
  void PlayLapAnimationBefore(float delaySec);
  void PlayLapAnimationAfter(float delaySec);

private:
  engine::Routine PlayNextAnimation(int index, float delaySec);
  void Dim(float alpha, float delaySec);

  std::vector<engine::Ref<TeamRaidTopBossButtonPanel>> _bossSelectPanelList;
  engine::Ref<TeamRaidTopCirclePanel> _circlePanel;
  engine::Ref<engine::ClipPlayer> _panelAnimation;
  engine::Ref<TeamRaidTopFlashPanel> _flashPanel;
  float _delaySecReleaseBossClearAnimation = 0, _delaySecReleaseCircleAnimation = 0;
  float _delaySecReleaseBossNextAnimation = 0;
  float _delaySecLapBossClearReady = 0, _delaySecLapBossClearAnimation = 0;
  float _delaySecLapBossSpawnReady = 0, _delaySecLapBossSpawnAnimation = 0, _delaySecLapBossCircleAnimation = 0;
  float _delaySecLapBossNextAnimation = 0;
  int _nextIndex = 0;
  TeamRaidStageList _dateList;
  FIELDS_ON(SimplePanel, _bossSelectPanelList, _circlePanel, _panelAnimation, _flashPanel,
            _delaySecReleaseBossClearAnimation, _delaySecReleaseCircleAnimation, _delaySecReleaseBossNextAnimation,
            _delaySecLapBossClearReady, _delaySecLapBossClearAnimation, _delaySecLapBossSpawnReady,
            _delaySecLapBossSpawnAnimation, _delaySecLapBossCircleAnimation, _delaySecLapBossNextAnimation)
};
