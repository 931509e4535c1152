#pragma once
#include "engine/math/Vectors.h"
#include "game/puppet/assets/PresetDataBase.h"

namespace Corvane::Core3d {

// Poses of the fingers.
class HandData : public PresetDataBase {
public:
  // One finger, in degrees.
  struct EntityUnit {
    engine::Vec3 First;        // Euler angles of the first joint
    engine::Vec2 SecondThird;  // the other two, about the forward axis
    FIELDS(AS(F, First), AS(S, SecondThird))
  };
  struct Entity {
    using Finger = engine::Rec<EntityUnit>;
    std::string Name;
    Finger Thumb = Finger::New();
    Finger Index = Finger::New();
    Finger Middle = Finger::New();
    Finger Ring = Finger::New();
    Finger Little = Finger::New();
    FIELDS(AS(N, Name), AS(T, Thumb), AS(I, Index), AS(M, Middle), AS(R, Ring), AS(L, Little))
  };
  // The hands of a character in battle.
  struct SetEntity {
    std::string Name;  // of her character set
    std::string LeftHandKey;
    std::string RightHandKey;
    FIELDS(Name, LeftHandKey, RightHandKey)
  };
  struct DataHolder {
    PresetList<Entity> Item;
    PresetList<SetEntity> HandSet;
    FIELDS(Item, HandSet)
  };

  engine::Rec<DataHolder> Data;
  FIELDS(Data)
};

}  // namespace Corvane::Core3d
