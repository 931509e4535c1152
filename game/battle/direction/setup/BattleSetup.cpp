/*
 * Passes the staging of a battle on to the formation and the puppets. SetupFormation belongs
 * before the puppets, which are given the locators as they stand at the call. First and later
 * waves share SetWavePuppet, but only the first sets the ready state when it stands.
 */
#include "game/battle/direction/setup/BattleSetup.h"

REGISTER(BattleSetup);

void BattleSetup::OnInitialization() {
  _formationSetup->Initialization();
  _puppetSetup->Initialization();
}

void BattleSetup::OnShow() {
  _formationSetup->Show();
  _puppetSetup->Show();
}

void BattleSetup::OnClose() { _puppetSetup->Close(); }

BattleSetup& BattleSetup::SetBattleQuery(const engine::Ref<BattleQuery>& query) {
  _puppetSetup->SetBattleQuery(query);
  return *this;
}

BattleSetup& BattleSetup::SetupFormation(const std::string& allyFormation, const std::string& rivalFormation) {
  _formationSetup->SetupFormation(allyFormation, rivalFormation);
  return *this;
}

BattleSetup& BattleSetup::SetupPuppet(const std::vector<CharacterSet>& directions) {
  SetWavePuppet(directions).Subscribe(*this, [this](bool) { SetIsReady(true); });
  return *this;
}

engine::Stream<bool> BattleSetup::SetWavePuppet(const std::vector<CharacterSet>& directions) {
  return _puppetSetup->SetupPuppet(directions, FormationLocator()).Select([] { return true; });
}
