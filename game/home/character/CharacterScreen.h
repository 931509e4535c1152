/*
 * Holds the tab group and the profile and reward panels it belongs with; showing the screen starts
 * again at the first tab.
 */
#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/widgets/fwd.h"

class CharacterKizunaRewardPanel;
class CharacterProfilePanel;

// One character's two tabs.
class CharacterScreen : public ScreenBase {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  engine::Ref<TabGroup> _tab;
  engine::Ref<CharacterProfilePanel> _profilePanel;
  engine::Ref<CharacterKizunaRewardPanel> _kizunaRewardPanel;

  FIELDS_ON(ScreenBase, _tab, _profilePanel, _kizunaRewardPanel)
};
