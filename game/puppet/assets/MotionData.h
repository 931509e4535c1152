#pragma once
#include "game/puppet/assets/PresetDataBase.h"

namespace Corvane::Core3d {

// Every clip that there is, and which belong together. A clip's bundle bears its name.
class MotionData : public PresetDataBase {
public:
  struct MotionSetHolder {
    std::string Name;
    FIELDS(AS(N, Name))
  };
  // Names of clips, empty for none.
  struct GroupHolder {
    std::string Name;
    std::string Idle, Breakdown, OneShot, Arts, Magic, Support, Damage, Death;
    FIELDS(AS(N, Name), AS(I, Idle), AS(B, Breakdown), AS(O, OneShot), AS(A, Arts), AS(M, Magic), AS(S, Support),
           AS(Da, Damage), AS(De, Death))
  };
  // A step.
  struct SequenceHolder {
    std::string Name;    // of its clip
    float FadeTime = 0;  // seconds of the fade into it
    float EndTime = 0;   // seconds that it lasts
    int Loop = 0;

    bool IsLoop() const { return Loop != 0; }
    void SetIsLoop(bool isLoop) { Loop = isLoop ? 1 : 0; }
    FIELDS(AS(N, Name), AS(F, FadeTime), AS(E, EndTime), AS(L, Loop))
  };
  struct SequentialHolder {
    std::string Name;
    PresetList<SequenceHolder> Sequence;
    FIELDS(AS(N, Name), AS(S, Sequence))
  };
  struct DataHolder {
    PresetList<MotionSetHolder> MotionSet;
    PresetList<GroupHolder> HumanoidMotionGroup;
    PresetList<GroupHolder> OneSkinMotionGroup;
    PresetList<SequentialHolder> SequentialMotion;
    FIELDS(MotionSet, HumanoidMotionGroup, OneSkinMotionGroup, SequentialMotion)
  };

  engine::Rec<DataHolder> Data;
  FIELDS(Data)
};

}  // namespace Corvane::Core3d
