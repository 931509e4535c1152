#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/raid/TeamRaidWindow.h"

class TeamRaidUnitSelectPanel;

// The raid's deck before a battle. Ready when the stage's picture and the characters have come.
class TeamRaidUnitScreen : public TeamRaidPart<ScreenBase> {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  engine::Routine Load();

  engine::Ref<TeamRaidUnitSelectPanel> _unitSelectPanel;
  engine::Ref<ImageLoader> _bgImage;  // unseen: the deck's world shows its picture
  FIELDS_ON(ScreenBase, _unitSelectPanel, _bgImage)
};
