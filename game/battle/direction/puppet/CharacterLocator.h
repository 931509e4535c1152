#pragma once
#include "engine/files/Resources.h"
#include "game/core/define/Battle.h"
#include "game/core/define/Puppet.h"

// Places and sizes that depend on the build of a puppet. The first row that fits counts.
class CharacterLocator : public engine::DataAsset {
public:
  using Kind = Define::Puppet::PuppetKind;

  struct ArtsTransitionOffset {
    Kind TriggerKind{};
    engine::Vec3 Offset;  // towards the middle of the stage
    FIELDS(TriggerKind, Offset)
  };
  struct ArtsOffset {
    Kind TargetKind{};
    std::vector<ArtsTransitionOffset> TransitionOffset;
    FIELDS(TargetKind, TransitionOffset)
  };
  struct MultiArtsLocation {
    Kind TriggerKind{};
    float LocationX = 0;  // from the middle of the stage, away from the targets
    FIELDS(TriggerKind, LocationX)
  };
  struct MutiArts {
    Kind TargetKind{};
    std::vector<MultiArtsLocation> LocationList;
    FIELDS(TargetKind, LocationList)
  };
  struct KindOffset {
    Kind PuppetKind{};
    engine::Vec3 Offset;
    FIELDS(PuppetKind, Offset)
  };
  struct ImpactOffset {
    Kind PuppetKind{};
    engine::Vec3 Offset, BreakOffset;
    FIELDS(PuppetKind, Offset, BreakOffset)
  };
  struct EffectSizeByScaleKind {
    Define::Puppet::ScaleKind ScaleKind = Define::Puppet::ScaleKind::S;
    float Size = 1;
    FIELDS(ScaleKind, Size)
  };
  struct EffectSize {
    Kind PuppetKind{};
    std::vector<EffectSizeByScaleKind> EffectSizeByScaleKindList;
    FIELDS(PuppetKind, EffectSizeByScaleKindList)
  };

  // Where an attacker stops before one target, or before the side of one. An offset that is not zero replaces the
  // row's.
  engine::Vec3 GetArtsTargetLocation(Kind triggerKind, Kind targetKind, engine::Vec3 target,
                                     engine::Vec3 optionalOffset) const;
  engine::Vec3 GetMultiArtsTargetLocation(Kind triggerKind, Kind targetKind, engine::Vec3 target,
                                          engine::Vec3 optionalOffset) const;
  // These three are zero without a row.
  engine::Vec3 GetVitalHudOffset(Kind puppetKind) const;
  engine::Vec3 GetImpactOffset(Kind puppetKind, Define::Battle::ImpactKind impactKind, bool isBreak) const;
  engine::Vec3 GetBarrierOffset(Kind puppetKind) const;
  // That of the scale kind, else that of S, else 1.
  float GetEffectSize(Kind puppetKind, Define::Puppet::ScaleKind scaleKind) const;

private:
  std::vector<ArtsOffset> _artsOffsetList;
  std::vector<MutiArts> _multiArtsLocationList;
  std::vector<KindOffset> _vitalHudOffsetList;
  std::vector<ImpactOffset> _impactOffsetList;
  std::vector<KindOffset> _barrierOffset;
  std::vector<EffectSize> _effectSizeList;
  FIELDS(_artsOffsetList, _multiArtsLocationList, _vitalHudOffsetList, _impactOffsetList, _barrierOffset,
         _effectSizeList)
};
