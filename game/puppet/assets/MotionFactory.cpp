/*
 * Turns the rows of the motion tables into groups of motion names and lists the names in those
 * groups. Parse fills three maps, the outgame ones first, because the battle pass takes each
 * character's standing idle from there. The single getters look a key up in one map, while the
 * list getters walk a whole map and gather chosen fields. The list for the home screen is apart
 * from this: it reads its table at each call and does not depend on Parse.
 */
#include "game/puppet/assets/MotionFactory.h"

#include "game/battle/direction/BattleMotionGroupMaster.h"
#include "game/battle/direction/CardBattleMotionMaster.h"
#include "game/battle/direction/CharacterBattleMotionMaster.h"
#include "game/battle/direction/MonsterBattleMotionMaster.h"
#include "game/core/CorvaneMasterList.h"
#include "game/core/GenericUtility.h"
#include "game/framework/Common.h"
#include "game/home/CharacterOutgameMotionMaster.h"
#include "game/home/HomeCharacterMaster.h"
#include "game/puppet/assets/CardGachaIdleMotionMaster.h"

namespace {

// Copies what monsters, characters and cards have in common. StandingIdle, Victory and VictoryIdle
// are left at their defaults, since they depend on who uses the row; ParseBattle sets them
// afterwards.
BattleMotionGroup MakeGroup(const BattleMotionGroupMaster& row) {
  return {.Id = row.Id,
          .CharacterKind = row.CharacterKind,
          .Idle = row.IdleMotionAssetName,
          .Arts = row.ArtsMotionAssetname,
          .ArtsTimeline = row.ArtsMotionTimeline,
          .Magic = row.MagicMotionAssetname,
          .MagicTimeline = row.MagicMotionTimeline,
          .Support = row.SupportMotionAssetName,
          .SupportTimeline = row.SupportMotionTimeline,
          .Hit = row.HitMotionAssetName,
          .Death = row.DeathMotionAssetName,
          .Paralysis = row.ParalysisMotionAssetName,
          .Confusion = row.ConfusionMotionAssetName,
          .Stun = row.StunMotionAssetName,
          .Sleep = row.SleepMotionAssetName};
}

template <class Groups>
auto Find(const Groups& groups, const std::string& key) {
  auto* group = groups.Find(key);
  // A missing key gives a default-made record instead of a null pointer. The decay strips the
  // const and the reference from the map's value type, so that both branches have the same plain
  // type.
  return group ? *group : std::decay_t<decltype(*group)>();
}

// The named motions of all groups, each once. Groups outside of battles have all of theirs, be it an empty name.
template <class Groups, class Group>
MotionFactory::Names Collect(const Groups& groups, std::initializer_list<std::string Group::*> motions) {
  // Decides which groups skip empty names. A monster's battle group, for one, never gets its two
  // victory motions, and without the test they would put an empty name among the downloads.
  constexpr bool LacksSome = std::is_same_v<Group, BattleMotionGroup>;
  MotionFactory::Names names;
  for (auto& [key, group] : groups) {
    for (auto motion : motions) {
      const std::string& name = *group.*motion;
      if (!LacksSome || !name.empty()) GenericUtility::AddUnique(names, name);
    }
  }
  return names;
}

}  // namespace

MotionFactory& MotionFactory::Instance() {
  // Built on the first call, and only once even when several threads arrive together, as C++
  // guarantees for a local static. Its maps stay empty until Parse is called.
  static MotionFactory instance;
  return instance;
}

void MotionFactory::Parse(const MasterManager::MotionMaster& master) {
  ParseOutgame(master);
  ParseBattle(master);
}

void MotionFactory::ParseOutgame(const MasterManager::MotionMaster& master) {
  for (auto& row : master.CharacterOutgame->GetList()) {
    // The whole group is assigned, so a later row with the same UnifiedName replaces the earlier
    // one in full. Parsing again overwrites groups in the same way and does not clear the map
    // first.
    _cacheOutgameMotion[row->UnifiedName].Edit() = {.StandingIdle = row->StandingIdleMotionAssetName,
                                                    .GachaFalling = row->GachaFallingMotionAssetName,
                                                    .GachaLanding = row->GachaLandingMotionAssetName,
                                                    .GachaResult = row->GachaResultMotionAssetName,
                                                    .GachaResultIdle = row->GachaResultIdleMotionAssetName,
                                                    .WeaponIdle = row->WeaponIdleMotionAssetName};
  }
  for (auto& row : master.CardGachaIdle->GetList()) {
    _cacheCardGachaIdleMotion[row->CardId].Edit() = {.StandingIdle = row->StandingIdleMotionAssetName,
                                                     .FacialExpressions = row->FacialExpressions};
  }
}

void MotionFactory::ParseBattle(const MasterManager::MotionMaster& master) {
  auto add = [&](const std::string& key, const std::string& groupId, bool isMonster, const std::string& standingIdle) {
    // Several users may name the same group row. Each gets its own copy under its own key, which
    // is why the standing idle can differ between them.
    auto row = master.BattleGroup->Find([&](const BattleMotionGroupMaster& group) { return group.Id == groupId; });
    // A missing row is logged and skipped. The key gets no group from it, but the remaining rows
    // are still parsed.
    if (!row.Has()) return LogUtility::LogError("motion group is null", "csv error");
    BattleMotionGroup group = MakeGroup(*row);
    group.StandingIdle = standingIdle;
    if (!isMonster) {
      group.Victory = row->VictoryMotionAssetName;
      group.VictoryIdle = row->VictoryIdleMotionAssetName;
    }
    _cacheBattleMotion[key].Edit() = group;
  };
  // Monsters, characters and cards share one map. If a key turned up in more than one table, the
  // group added last would stand, so a card's costume would win over a unified name of the same
  // text.
  for (auto& row : master.MonsterBattle->GetList()) add(row->UnifiedName, row->BattleMotionGroupId, true, "");
  for (auto& row : master.CharacterBattle->GetList()) {
    // A character without an outgame row gets no battle group, even when its group id is a good
    // one.
    if (auto outgame = GetOutgameMotion(row->UnifiedName); outgame.Has()) {
      add(row->UnifiedName, row->BattleMotionGroupId, false, outgame->StandingIdle);
    } else {
      LogUtility::LogError("motion group is null", "csv error");
    }
  }
  for (auto& row : master.CardBattle->GetList()) add(row->Costume3dId, row->BattleMotionGroupId, false, "");
}

engine::Rec<BattleMotionGroup> MotionFactory::GetBattleMotion(const std::string& key) const {
  return Find(_cacheBattleMotion, key);
}
engine::Rec<OutgameMotionGroup> MotionFactory::GetOutgameMotion(const std::string& unifiedName) const {
  return Find(_cacheOutgameMotion, unifiedName);
}
engine::Rec<CardGachaIdleMotionGroup> MotionFactory::GetGachaMotion(const std::string& cardId) const {
  return Find(_cacheCardGachaIdleMotion, cardId);
}

MotionFactory::Names MotionFactory::GetBattleMotionList() const {
  using Group = BattleMotionGroup;
  // The three timelines of a group are left out of this list.
  return Collect(_cacheBattleMotion, {&Group::Arts, &Group::Death, &Group::Hit, &Group::StandingIdle, &Group::Idle,
                                      &Group::Magic, &Group::Support, &Group::Victory, &Group::VictoryIdle,
                                      &Group::Paralysis, &Group::Confusion, &Group::Stun, &Group::Sleep});
}
MotionFactory::Names MotionFactory::GetIdleMotionList() const {
  return Collect(_cacheBattleMotion, {&BattleMotionGroup::Idle});
}
MotionFactory::Names MotionFactory::GetOutgameMotionList() const {
  using Group = OutgameMotionGroup;
  return Collect(_cacheOutgameMotion,
                 {&Group::WeaponIdle, &Group::GachaResult, &Group::GachaResultIdle, &Group::StandingIdle});
}
MotionFactory::Names MotionFactory::GetGachaMotionList() const {
  return Collect(_cacheCardGachaIdleMotion, {&CardGachaIdleMotionGroup::StandingIdle});
}

MotionFactory::Names MotionFactory::GetHomeMotionList() const {
  Names names;
  for (auto& row : Common::Master().HomeCharacter->GetList()) {
    GenericUtility::AddUniqueSafe(names, row->FacialMotionAssetName);
    GenericUtility::AddUniqueSafe(names, row->IdleMotionAssetName);
  }
  return names;
}
