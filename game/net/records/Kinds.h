/*
 * Names the fixed numbers for characters, elements, skills, quests, shops and platforms. None of
 * these enums has an enumerator for 0, so a field initialised with {} holds a value without a name
 * until it is filled. Each enum is followed by an ENUM_NAMES line that repeats its enumerators,
 * and the two must be kept in step.
 */
#pragma once
// Enumerations that records of several themes share. The numbers are those of the protocol.
#include "engine/reflect/Enum.h"

namespace CorvaneServer {

// The numbers go up in tens and differ from QuestKind for the same words: Tower is 60 here and 6
// there, BoxGacha 70 here and 9 there.
enum class EpisodeStoryKind {
  Story = 10,
  Kizuna = 20,
  Card = 30,
  Nymph = 40,
  BirthDay = 50,
  Tower = 60,
  BoxGacha = 70,
  CharacterSelection = 80,
};
ENUM_NAMES(EpisodeStoryKind, Story, Kizuna, Card, Nymph, BirthDay, Tower, BoxGacha, CharacterSelection)

enum class ServerEnvironmentKind { Apple = 1, Google = 2, VexaAndroid = 3, VexaAndroidR = 4, VexaPc = 5, VexaPcR = 6 };
ENUM_NAMES(ServerEnvironmentKind, Apple, Google, VexaAndroid, VexaAndroidR, VexaPc, VexaPcR)

enum class RarityKind { N = 1, R = 2, SR = 3, UR = 4 };
ENUM_NAMES(RarityKind, N, R, SR, UR)

enum class CharacterKind {
  Iroha = 1,
  Kaori = 2,
  Seira = 3,
  Kokoa = 4,
  Akisa = 5,
  Ao = 6,
  Aka = 7,
  Eriza = 8,
  Riri = 9,
  Hanabi = 10,
  Marianne = 11,
  Iko = 12,
};
ENUM_NAMES(CharacterKind, Iroha, Kaori, Seira, Kokoa, Akisa, Ao, Aka, Eriza, Riri, Hanabi, Marianne, Iko)

enum class ElementKind { Neutral = 1, Fire = 2, Thunder = 3, Water = 4, Light = 5, Dark = 6, All = 7 };
ENUM_NAMES(ElementKind, Neutral, Fire, Thunder, Water, Light, Dark, All)

enum class SkillKind { Command = 1, Passive = 2, Arousal = 3 };
ENUM_NAMES(SkillKind, Command, Passive, Arousal)

enum class QuestKind {
  Main = 1,
  WeekDay = 2,
  NymphEvent = 3,
  RuneEvent = 4,
  Challenge = 5,
  Tower = 6,
  SoloRaid = 7,
  TeamRaid = 8,
  BoxGacha = 9,
};
ENUM_NAMES(QuestKind, Main, WeekDay, NymphEvent, RuneEvent, Challenge, Tower, SoloRaid, TeamRaid, BoxGacha)

enum class QuestDifficultyKind { Normal = 1, Hard = 2, Hell = 3 };
ENUM_NAMES(QuestDifficultyKind, Normal, Hard, Hell)

enum class QuestSelectorQuestScheduleKind { InPeriod = 1, InAggregate = 2, InResultAnnouncement = 3, OutOfTerm = 4 };
ENUM_NAMES(QuestSelectorQuestScheduleKind, InPeriod, InAggregate, InResultAnnouncement, OutOfTerm)

enum class ShopKind { Bell = 1, Point = 2, Jewel = 3, Sabbath = 4, CharacterMedal = 5, NymphEvent = 6, Team = 7 };
ENUM_NAMES(ShopKind, Bell, Point, Jewel, Sabbath, CharacterMedal, NymphEvent, Team)

enum class OrvoElementKind { Neutral = 1, Fire = 2, Thunder = 3, Water = 4, Light = 5, Dark = 6 };
// The same numbers as ElementKind up to Dark = 6, but without a counterpart to All, so casting
// ElementKind::All gives 7, a value with no name here.
ENUM_NAMES(OrvoElementKind, Neutral, Fire, Thunder, Water, Light, Dark)

enum class OrvoSkillKind {
  // Front and back run in the same order, five apart: FrontMagic is 2 and BackMagic is 7. The
  // waits break the pattern at 11 and 12, so a test such as "below 6" misses FrontWait.
  FrontArts = 1,
  FrontMagic = 2,
  FrontSupportBuff = 3,
  FrontSupportDebuff = 4,
  FrontSupportCure = 5,
  BackArts = 6,
  BackMagic = 7,
  BackSupportBuff = 8,
  BackSupportDebuff = 9,
  BackSupportCure = 10,
  FrontWait = 11,
  BackWait = 12,
  // Three enums have a Passive, each with its own number: 13 here, 2 in SkillKind and 3 in
  // OrvoSkillMasterKind.
  Passive = 13,
  SwapFrontBack = 14,
};
ENUM_NAMES(OrvoSkillKind, FrontArts, FrontMagic, FrontSupportBuff, FrontSupportDebuff, FrontSupportCure, BackArts,
           BackMagic, BackSupportBuff, BackSupportDebuff, BackSupportCure, FrontWait, BackWait, Passive, SwapFrontBack)

enum class OrvoSkillMasterKind { Front = 1, Back = 2, Passive = 3 };
ENUM_NAMES(OrvoSkillMasterKind, Front, Back, Passive)

}  // namespace CorvaneServer
