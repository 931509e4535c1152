/*
 * Holds one row of motion data as plain strings, with FIELDS naming the members for the engine's
 * reflection. Arts, magic and support have a timeline beside their motion, the others a motion
 * alone. Unlike BattleMotionGroup it has no StandingIdle.
 */
#pragma once
#include "engine/reflect/Fields.h"

// A set of battle motions that units share.
struct BattleMotionGroupMaster {
  std::string Id;
  std::string CharacterKind;
  std::string IdleMotionAssetName;
  std::string DeathMotionAssetName;
  // Spelled with a small n, as is MagicMotionAssetname; FIELDS repeats the spelling, so a rename
  // has to change both.
  std::string ArtsMotionAssetname;
  std::string ArtsMotionTimeline;
  std::string MagicMotionAssetname;
  std::string MagicMotionTimeline;
  std::string SupportMotionAssetName;
  std::string SupportMotionTimeline;
  std::string HitMotionAssetName;
  std::string VictoryMotionAssetName;
  std::string VictoryIdleMotionAssetName;
  std::string ParalysisMotionAssetName;
  std::string ConfusionMotionAssetName;
  std::string StunMotionAssetName;
  std::string SleepMotionAssetName;
  FIELDS(Id, CharacterKind, IdleMotionAssetName, DeathMotionAssetName, ArtsMotionAssetname, ArtsMotionTimeline,
         MagicMotionAssetname, MagicMotionTimeline, SupportMotionAssetName, SupportMotionTimeline, HitMotionAssetName,
         VictoryMotionAssetName, VictoryIdleMotionAssetName, ParalysisMotionAssetName, ConfusionMotionAssetName,
         StunMotionAssetName, SleepMotionAssetName)
};
