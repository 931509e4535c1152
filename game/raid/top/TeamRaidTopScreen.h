#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/raid/TeamRaidWindow.h"
#include "game/widgets/fwd.h"

class TeamRaidTopBossGroupPanel;
class TeamRaidTopInfoPanel;
class TeamRaidTopLapPanel;

// The bosses of the lap and the team's log. Ready when its sky has come; then it tells what has happened since the
// last visit: the guide, a removal, a defeat, rewards.
class TeamRaidTopScreen : public TeamRaidPart<ScreenBase> {
public:
  enum class WinAnimation { None, Release, Lap };

  void OnInitialization() override;
  void OnShow() override;
  void OnClose() override;

  void TransitionOutAnimation();
  void TransitionInAnimation();

private:
  void SetData(const engine::Rec<CorvaneServer::TeamRaidResponse>& data);
  engine::Routine Load();
  engine::Routine CreateBackground(bool isInPeriod);
  engine::Routine PlayEntry(engine::Rec<CorvaneServer::TeamRaidResponse> data, WinAnimation win, int nextIndex);
  engine::Routine AwaitGuide();
  engine::Routine PlayTopAnimation(WinAnimation win, int nextIndex);

  engine::Ref<TeamRaidTopBossGroupPanel> _bossGroupPanel;
  engine::Ref<TeamRaidTopInfoPanel> _infoPanel;
  engine::Ref<TeamRaidScroller> _teamRaidBattleLogScroller;
  engine::Ref<BadgeButton> _eventShopButton;
  engine::Ref<TeamRaidTopBossGroupWorld> _teamRaidTopWorldTemplate, _teamRaidTopBgAsset;
  engine::Ref<engine::SceneObject> _animationButton;  // takes all touches while the entry plays
  engine::Ref<TeamRaidTopLapPanel> _lapPanel;
  engine::Ref<TeamRaidTopFlashPanel> _flashPanel;
  // From the start of a show. The two before a reward popup are longer than their shows.
  float _delaySecReleaseBossGroupAnimationDelay = 0, _delaySecReleaseRewardPopup = 0;
  float _delaySecLapBossGroupBeforeAnimationDelay = 0, _delaySecLapPanelAnimation = 0;
  float _delaySecLapBossGroupAfterAnimationDelay = 0, _delaySecLapCountUpAnimationDelay = 0;
  float _delaySecLapRewardPopup = 0;
  engine::Run _entry;
  bool _hasLog = false;  // or none came
  FIELDS_ON(ScreenBase, _bossGroupPanel, _infoPanel, _teamRaidBattleLogScroller, _eventShopButton,
            _teamRaidTopWorldTemplate, _animationButton, _lapPanel, _flashPanel,
            _delaySecReleaseBossGroupAnimationDelay, _delaySecReleaseRewardPopup,
            _delaySecLapBossGroupBeforeAnimationDelay, _delaySecLapPanelAnimation,
            _delaySecLapBossGroupAfterAnimationDelay, _delaySecLapCountUpAnimationDelay, _delaySecLapRewardPopup)
};
