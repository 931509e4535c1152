#pragma once
#include "engine/reflect/Fields.h"

// The motions of one unit by name, "" where it has none. Copy one to change it.
struct BattleMotionGroup {
  std::string Id;
  std::string CharacterKind;
  std::string StandingIdle;
  std::string Idle;
  std::string Arts;
  std::string ArtsTimeline;  // of the skills that play it
  std::string Magic;
  std::string MagicTimeline;
  std::string Support;
  std::string SupportTimeline;
  std::string Hit;
  std::string Death;
  std::string Victory;
  std::string VictoryIdle;
  std::string Paralysis;
  std::string Confusion;
  std::string Stun;
  std::string Sleep;
  FIELDS(Id, CharacterKind, StandingIdle, Idle, Arts, ArtsTimeline, Magic, MagicTimeline, Support, SupportTimeline, Hit,
         Death, Victory, VictoryIdle, Paralysis, Confusion, Stun, Sleep)
};
