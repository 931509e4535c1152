/*
 * A row whose button both sends and withdraws a scout, beside a shortened introduction.
 */
#pragma once
#include "game/team/list/TeamUserCellViewBase.h"
#include "game/widgets/fwd.h"

class TeamSwitchButton;

// A player who was found: scout, or withdraw the scout.
class ScoutUserCellView : public TeamUserCellViewBase {
  void OnInitialization() override;
  void OnSetData(TeamUserCellData& row) override;
  // Takes the text by value, since it replaces the line breaks in place.
  void SetDescriptionText(std::string introduction);
  // True sends the scout, false withdraws it.
  void SetScouted(bool isScouted);

  engine::Ref<TeamSwitchButton> _scoutSwitchButton;
  engine::Ref<engine::TextGraphic> _descriptionText;
  std::string _disableMessage;
  FIELDS_ON(TeamUserCellViewBase, _scoutSwitchButton, _descriptionText)
};
