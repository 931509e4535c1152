/*
 * A stage list screen with one more button, whose badge sums up the counts of the mission
 * categories. The slot for the mission window's closing is runtime state and stays out of
 * FIELDS_ON.
 */
#pragma once
#include "game/quest/lists/QuestStageListScreenBase.h"
#include "game/widgets/fwd.h"

// The challenge dungeons, and the way to their missions.
class QuestSelectChallengeScreen : public QuestStageListScreenBase {
public:
  void OnInitialization() override;
  void OnShow() override;
  void SetTransitionParams(const ITransitionParams& params) override;

private:
  void ShowBadge();
  void OpenMissions();

  engine::Ref<BadgeButton> _missionBadgeButton;
  engine::SubscriptionSlot _missionsClosed;
  FIELDS_ON(QuestStageListScreenBase, _missionBadgeButton)
};
