#pragma once
#include "engine/reflect/Fields.h"

// How a skill is staged: a row of the five tables of skill directions. Up to six effects, none where the name is empty.
struct SkillDirectionMaster {
  std::string Id;
  std::string SceneId;       // its timeline; empty: that of the unit
  std::string SkillKind;     // "arts", "magic", "buff", "debuff" or "multi_arts"
  std::string CameraPreset;  // "1": no camera work
  std::string EffectAssetName1;
  std::string OccurrencePoint1;  // "ally", "rival", "center" or "myself"
  std::string HitKind1;          // "each" or "one"
  std::string SeAssetName1;
  std::string SeDelay1;
  std::string EffectAssetName2;
  std::string OccurrencePoint2;
  std::string HitKind2;
  std::string SeAssetName2;
  std::string SeDelay2;
  std::string EffectAssetName3;
  std::string OccurrencePoint3;
  std::string HitKind3;
  std::string SeAssetName3;
  std::string SeDelay3;
  std::string EffectAssetName4;
  std::string OccurrencePoint4;
  std::string HitKind4;
  std::string SeAssetName4;
  std::string SeDelay4;
  std::string EffectAssetName5;
  std::string OccurrencePoint5;
  std::string HitKind5;
  std::string SeAssetName5;
  std::string SeDelay5;
  std::string EffectAssetName6;
  std::string OccurrencePoint6;
  std::string HitKind6;
  std::string SeAssetName6;
  std::string SeDelay6;
  FIELDS(Id, SceneId, SkillKind, CameraPreset, EffectAssetName1, OccurrencePoint1, HitKind1, SeAssetName1, SeDelay1,
         EffectAssetName2, OccurrencePoint2, HitKind2, SeAssetName2, SeDelay2, EffectAssetName3, OccurrencePoint3,
         HitKind3, SeAssetName3, SeDelay3, EffectAssetName4, OccurrencePoint4, HitKind4, SeAssetName4, SeDelay4,
         EffectAssetName5, OccurrencePoint5, HitKind5, SeAssetName5, SeDelay5, EffectAssetName6, OccurrencePoint6,
         HitKind6, SeAssetName6, SeDelay6)
};
