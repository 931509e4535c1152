#pragma once
#include "engine/files/Resources.h"
#include "engine/math/Vectors.h"
#include "game/net/records/Kinds.h"
#include "game/puppet/assets/fwd.h"

// Where a character stands, and how she looks, while she plays a motion.
class FacialPuppetLocator : public engine::DataAsset {
public:
  struct LocatorSetting {
    std::string Motion;
    CorvaneServer::CharacterKind CharacterKind{};
    std::string FacialExpression;
    engine::Vec3 LocalPosition;
    std::string LookAtDirection;  // a target of the look-at rack
    FIELDS(Motion, CharacterKind, FacialExpression, LocalPosition, LookAtDirection)
  };

  // The origin and empty names for a motion without a setting.
  engine::Vec3 GetLocalPuppetPosition(const std::string& motionName) const { return Find(motionName).LocalPosition; }
  std::string GetFacialExpression(const std::string& motionName) const;
  std::string GetLookAtDirection(const std::string& motionName) const { return Find(motionName).LookAtDirection; }

private:
  LocatorSetting Find(const std::string& motionName) const;

  std::vector<LocatorSetting> _settings;
  FIELDS(_settings)
};
