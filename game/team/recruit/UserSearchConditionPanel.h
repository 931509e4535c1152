/*
 * The entry points for looking up players: by rank category, by name or by id, each with its
 * button.
 */
#pragma once
#include "game/team/TeamPanelBase.h"
#include "game/widgets/fwd.h"

class UserSearchConditionPanel : public TeamPanelBase {
public:
  void OnInitialization() override;

private:
  engine::Ref<SimpleButton> _searchConditionButton, _searchByNameButton, _searchByIdButton;
  FIELDS_ON(TeamPanelBase, _searchConditionButton, _searchByNameButton, _searchByIdButton)
};
