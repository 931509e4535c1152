#pragma once
#include "engine/files/Resources.h"
#include "game/net/records/Kinds.h"

enum class PvPPuppetSideKind { None, Left, Right };
ENUM_NAMES(PvPPuppetSideKind, None, Left, Right)

// Where each character looks while two players face each other before an arena battle.
class PvPStartLookAtMaster : public engine::DataAsset {
public:
  struct LookAtDirection {
    PvPPuppetSideKind SideKind{};
    std::string Direction;  // a target of the look-at rack
    FIELDS(SideKind, Direction)
  };
  struct LookAtSetting {
    CorvaneServer::CharacterKind CharacterKind{};
    bool UseLookAtDirection = false;
    std::vector<LookAtDirection> LookAtDirectionSettings;
    FIELDS(CharacterKind, UseLookAtDirection, LookAtDirectionSettings)
  };

  // False and "Front", with an error line, for what has no entry.
  bool GetUseLookAtDirection(CorvaneServer::CharacterKind characterKind) const;
  std::string GetLookAtDirection(CorvaneServer::CharacterKind characterKind, PvPPuppetSideKind sideKind) const;

private:
  const LookAtSetting* Find(CorvaneServer::CharacterKind characterKind) const;

  std::vector<LookAtSetting> _settings;
  FIELDS(_settings)
};
