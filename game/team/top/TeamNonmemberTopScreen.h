/*
 * The top screen for a player without a team. It passes the response on to its button panel and
 * keeps no copy.
 */
#pragma once
#include "game/net/records/fwd.h"
#include "game/team/TeamScreenBase.h"
#include "game/widgets/fwd.h"

class TeamNonmemberTopButtonPanel;

class TeamNonmemberTopScreen : public TeamScreenBase {
public:
  void OnInitialization() override;
  void OnShow() override;
  void SetData(const CorvaneServer::TeamResponse& response);

private:
  engine::Ref<TeamNonmemberTopButtonPanel> _teamNonmemberTopButtonPanel;
  engine::Ref<ImageLoader> _backgroundMask;
  FIELDS_ON(TeamScreenBase, _teamNonmemberTopButtonPanel, _backgroundMask)
};
