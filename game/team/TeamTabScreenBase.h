#pragma once
#include "game/team/TeamScreenBase.h"
#include "game/widgets/fwd.h"

// A screen with tabs at its left, which opens on the first.
class TeamTabScreenBase : public TeamScreenBase {
public:
  // Initialises the tabs and what they show.
  void OnInitialization() override;
  void OnShow() override;
  void ActiveTabIndex(int index);

private:
  engine::Ref<TabGroup> _tabGroup;
  FIELDS_ON(TeamScreenBase, _tabGroup)
};
