/*
 * Moves the locators of each side to the positions of a named formation. SetupFormation runs
 * SetLocators once per side, which picks the setting and then matches its positions to locators by
 * side and index. FindLocator is static, so it also serves a list held elsewhere.
 */
#include "game/battle/direction/setup/FormationSetup.h"

#include "game/battle/direction/DirectionUtility.h"

REGISTER(FormationSetup);

engine::Ref<engine::Transform> FormationSetup::FindLocator(const std::vector<Locator>& locators,
                                                           Define::Battle::PlayerKind playerKind, int index) {
  const Locator* locator = DirectionUtility::FirstRow(
      locators, [&](const Locator& row) { return row.PlayerKind == playerKind && row.Index == index; });
  return locator ? locator->Transform : engine::Ref<engine::Transform>();
}

void FormationSetup::SetupFormation(const std::string& allyFormation, const std::string& rivalFormation) {
  SetLocators(Define::Battle::PlayerKind::Ally, allyFormation);
  SetLocators(Define::Battle::PlayerKind::Rival, rivalFormation);
}

void FormationSetup::SetLocators(Define::Battle::PlayerKind playerKind, const std::string& formationName) {
  // Name and side must both match, so one formation name can carry different positions for Ally
  // and Rival.
  const FormationSetting* setting = DirectionUtility::FirstRow(_formationSettings, [&](const auto& row) {
    return row.Formation == formationName && row.PlayerKind == playerKind;
  });
  if (!setting) {
    return LogUtility::LogError("Formationが存在しない : " + formationName + std::string(engine::NameOf(playerKind)));
  }
  for (const FormationPosition& position : setting->Positions) {
    // A position whose index has no locator on this side is passed over without a log.
    if (auto locator = FindLocator(_locators, playerKind, position.Index))
      locator->SetLocalPosition(position.LocalPosition);
  }
}
