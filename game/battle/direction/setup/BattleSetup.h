#pragma once
#include "game/battle/direction/setup/PuppetSetup.h"

// Stages the units of each wave. The template is "Prefab/battle/battle_setup".
class BattleSetup : public ControllerBase {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnClose() override;

  BattleSetup& SetBattleQuery(const engine::Ref<BattleQuery>& query);
  BattleSetup& SetupFormation(const std::string& allyFormation, const std::string& rivalFormation);
  // The first wave: ready when it stands.
  BattleSetup& SetupPuppet(const std::vector<CharacterSet>& directions);
  // A later one: true when it stands. Subscribe at once.
  engine::Stream<bool> SetWavePuppet(const std::vector<CharacterSet>& directions);
  // In place of either, with the reason. Late subscribers hear it too.
  engine::Stream<std::string> FailedAsObservable() const { return _puppetSetup->FailedAsObservable(); }

  const ::PuppetSetup::Puppets& BattlePuppets() const { return _puppetSetup->BattlePuppetList(); }
  const std::vector<FormationSetup::Locator>& FormationLocator() const { return _formationSetup->Locators(); }
  const engine::Ref<::PuppetSetup>& PuppetSetup() const { return _puppetSetup; }

private:
  engine::Ref<FormationSetup> _formationSetup;
  engine::Ref<::PuppetSetup> _puppetSetup;
  FIELDS_ON(ControllerBase, _formationSetup, _puppetSetup)
};
