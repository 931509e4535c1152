#pragma once
#include "game/core/define/Battle.h"
#include "game/framework/component/ControllerBase.h"

// Moves the places at which units stand into the formation of each side.
class FormationSetup : public ControllerBase {
public:
  struct FormationPosition {
    int Index = 1;
    engine::Vec3 LocalPosition;
    FIELDS(Index, LocalPosition)
  };
  struct FormationSetting {
    std::string Formation;
    Define::Battle::PlayerKind PlayerKind{};
    std::vector<FormationPosition> Positions;
    FIELDS(Formation, PlayerKind, Positions)
  };
  struct Locator {
    Define::Battle::PlayerKind PlayerKind{};
    int Index = 1;
    engine::Ref<engine::Transform> Transform;  // faces the other side
    FIELDS(PlayerKind, Index, Transform)
  };

  const std::vector<Locator>& Locators() const { return _locators; }
  // None when there is no such locator.
  static engine::Ref<engine::Transform> FindLocator(const std::vector<Locator>& locators,
                                                    Define::Battle::PlayerKind playerKind, int index);
  void SetupFormation(const std::string& allyFormation, const std::string& rivalFormation);
  // Slots that the formation does not list stay; an unknown one is logged.
  void SetLocators(Define::Battle::PlayerKind playerKind, const std::string& formationName);

private:
  std::vector<FormationSetting> _formationSettings;
  std::vector<Locator> _locators;
  FIELDS_ON(ControllerBase, _formationSettings, _locators)
};
