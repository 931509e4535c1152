#pragma once
#include "game/puppet/assets/HandData.h"
#include "game/puppet/assets/PresetRack.h"

namespace Corvane::Core3d {

// Poses of a hand, and the pair with which each character fights.
class HandRack : public PresetRack<HandData> {
public:
  static constexpr const char* RackName = "HandRack";
  using Entity = engine::Rec<HandData::Entity>;

  HandRack() : PresetRack(RackName, "handdata", "HandData.json") {}

  const PresetList<HandData::Entity>& Item() const { return Data().Item; }
  const PresetList<HandData::SetEntity>& HandSet() const { return Data().HandSet; }
  Entity PickUp(const std::string& key) const { return PickEntry(Item(), key); }
  Entity PickUp(int index) const { return PickEntry(Item(), index); }
  int IndexWith(const std::string& key) const { return IndexOfName(Item(), key); }
  engine::Rec<HandData::SetEntity> PickUpHandSet(const std::string& key) const { return PickEntry(HandSet(), key); }

  // A new pose that shares its fingers with the other.
  static Entity Replicate(const Entity& entity) { return entity.Has() ? Entity::New(*entity) : Entity(); }
  Entity Replicate(int index) const { return Replicate(PickUp(index)); }
  Entity Replicate(const std::string& key) const { return Replicate(PickUp(key)); }
};

}  // namespace Corvane::Core3d
