/*
 * Describes the battle's surroundings: the quest and stage, the look and sound of the current
 * wave, the clear time, the arena's two users and the event's targets. The wave answers start from
 * the current wave number and so change as turns are taken. The clear time is the one thing
 * written here: StartRecordTime lays down a fresh record in the battle status, and StopRecordTime
 * completes it. The arena and event answers read their own masters within the battle data.
 */
#include "engine/app/Time.h"
#include "game/battle/flow/Converter.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/data/RecordSearch.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/net/records/Arena.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Events.h"
#include "game/net/records/Profiles.h"

Define::Battle::BattleKind BattleQuery::BattleKind() const { return Common::Data().BattleKind; }

const engine::Rec<CorvaneServer::QuestBattleStageMasterResponse>& BattleQuery::GetStageMaster() const {
  return StageMaster()->QuestBattleStageMaster;
}

bool BattleQuery::IsBoxGachaBossBattle() const {
  return GetQuestKind() == CorvaneServer::QuestKind::BoxGacha && GetIsBossBattle();
}

// A boss in the current wave is not enough: the wave's start camera must convert to Kelmark as
// well.
bool BattleQuery::IsTowerLastBattle() const {
  return IsTowerEvent() && GetIsBossWave(false) &&
         Converter::CameraWork::GetBattleStartKind(GetStartCamera()) ==
             Define::Timeline::BattleStartCameraKind::Kelmark;
}

// The units carry no boss mark themselves, so each is looked up in its master. If the battle data
// holds units 1 to 3 and boss 4 comes in the second wave, `initial` gives false, and the same
// question without it gives true once that wave is current.
bool BattleQuery::GetIsBossWave(bool initial) const {
  return std::ranges::any_of(initial ? GetInitialUnits() : GetWaveUnits(GetCurrentWaveNumber()),
                             [this](auto& unit) { return GetUnitMaster(unit->Id)->IsBoss; });
}

bool BattleQuery::GetBossBattleStatge() const {
  return std::ranges::any_of(UnitMaster(), [](auto& master) { return master->IsBoss; });
}

// The first boss among the unit masters gives the level, even if its wave is still to come: stage
// "丘" with a boss of level 80 becomes "丘 LV80".
std::string BattleQuery::GetRaidBattleStageName() const {
  BattleRecords::UnitMaster boss = RecordSearch::First(UnitMaster(), [](auto& master) { return master->IsBoss; });
  return GetStageName() + " LV" + (boss.Has() ? std::to_string(boss->Lv) : "");
}

std::string BattleQuery::GetChapterName() const {
  return IsSabbath() ? Define::Battle::Const::SabbathName : GetStageMaster()->ChapterName;
}

// Searches by the wave's own number, so the order of the list does not matter.
engine::Rec<CorvaneServer::BattleWaveMasterResponse> BattleQuery::CurrentWaveMaster() const {
  return RecordSearch::First(WaveMaster(), [this](auto& wave) { return wave->Number == GetCurrentWaveNumber(); });
}

// Takes the place in the list instead: wave 2 reads index 1. This agrees with CurrentWaveMaster
// only while the list runs from wave 1 upwards without gaps.
engine::Rec<CorvaneServer::BattleWaveMasterResponse> BattleQuery::WaveMasterByPosition() const {
  int index = GetCurrentWaveNumber() - 1;
  // Wave number 0 would give index -1, and a number past the list would read beyond its end; both
  // give an absent record.
  if (index < 0 || index >= std::ssize(WaveMaster())) return {};
  return WaveMaster()[index];
}

std::string BattleQuery::GetBgmAssetName() const { return CurrentWaveMaster()->BgmAssetName; }
std::string BattleQuery::GetStartEffect() const { return CurrentWaveMaster()->StartEffect; }
std::string BattleQuery::GetStageAssetName() const { return CurrentWaveMaster()->Stage3dAssetName; }
// The two cameras go by position, while music, effect, stage and formation go by number.
std::string BattleQuery::GetStartCamera() const { return WaveMasterByPosition()->StartCamera; }
std::string BattleQuery::GetEndCamera() const { return WaveMasterByPosition()->EndCamera; }
std::string BattleQuery::GetAllyFormation() const { return Converter::Battle::GetAllyFormation(GetAllyCount()); }

// In the arena the rivals are placed like a team of allies, by their count; elsewhere the wave
// names the formation.
std::string BattleQuery::GetRivalFormation() const {
  return IsSabbath() ? Converter::Battle::GetAllyFormation(GetRivalCount()) : CurrentWaveMaster()->Formation;
}

void BattleQuery::StartRecordTime(bool available) {
  // Replaces any earlier record whole, so no clear time or new-record mark is carried over from a
  // former run.
  BattleStatus::TimeInfo& record = Data().RecordTime.emplace(BattleStatus::TimeInfo{});
  record.QuestKind = GetQuestKind();
  record.StageId = GetStageMaster()->StageId;
  // 0 marks a run that was not seen from its beginning; StopRecordTime never makes a record of it.
  record.StartTime = available ? engine::Time::UnscaledNow() : 0;
  record.BestTime = engine::TimeSpan(0, 0, GetBattleData()->BestClearTime);
}

bool BattleQuery::StopRecordTime() {
  if (!RecordTime()) return false;
  BattleStatus::TimeInfo& record = *Data().RecordTime;
  // The cast drops the fraction: 75.9 seconds count as 75. For an unmeasured run the start is 0,
  // so this is the clock itself.
  engine::TimeSpan zero, elapsed(0, 0, static_cast<int>(engine::Time::UnscaledNow() - record.StartTime));
  record.ClearTime = std::min(elapsed, Define::Battle::Const::LimitRecordTime);
  if (record.StartTime > 0 && record.ClearTime > zero) {
    // A best time of zero means that there is none yet, so the first measured time wins. Otherwise
    // the new one must be shorter by at least a whole second: 59 beats 60, but 60 does not.
    record.IsNewRecord = record.BestTime == zero || record.BestTime > record.ClearTime;
    if (record.IsNewRecord) record.BestTime = elapsed;
  }
  return record.IsNewRecord;
}

BattleQuery::Profile BattleQuery::GetSabbathMyUserProfile() const {
  return GetBattleData()->SabbathBattleMaster->MyUserProfile;
}
BattleQuery::Profile BattleQuery::GetSabbathTargetUserProfile() const {
  return GetBattleData()->SabbathBattleMaster->TargetUserProfile;
}
int BattleQuery::GetSabbathMyUserScore() const { return GetSabbathMyUserProfile()->SabbathRank->Score; }
int BattleQuery::GetSabbathTargetUserScore() const { return GetSabbathTargetUserProfile()->SabbathRank->Score; }
std::string BattleQuery::GetSabbathMyUserName() const { return GetSabbathMyUserProfile()->UserName; }
std::string BattleQuery::GetSabbathTargetUserName() const { return GetSabbathTargetUserProfile()->UserName; }
std::string BattleQuery::GetSabbathMyUserIcon() const { return GetSabbathMyUserProfile()->UserIconAssetName; }
std::string BattleQuery::GetSabbathTargetUserIcon() const { return GetSabbathTargetUserProfile()->UserIconAssetName; }
// Character, costume and arousal all come from the favorite card in the user's profile, not from
// the units that fight.
CorvaneServer::CharacterKind BattleQuery::GetSabbathMyUserCharacterKind() const {
  return GetSabbathMyUserProfile()->FavoriteCard->CharacterKind;
}
CorvaneServer::CharacterKind BattleQuery::GetSabbathTargetUserCharacterKind() const {
  return GetSabbathTargetUserProfile()->FavoriteCard->CharacterKind;
}
std::string BattleQuery::GetSabbathMyUserCostume() const {
  return GetSabbathMyUserProfile()->FavoriteCard->Costume3dId;
}
std::string BattleQuery::GetSabbathTargetCostume() const {
  return GetSabbathTargetUserProfile()->FavoriteCard->Costume3dId;
}
int BattleQuery::GetSabbathMyUserArousal() const { return GetSabbathMyUserProfile()->FavoriteCard->ArousalCount; }
int BattleQuery::GetSabbathTargetUserArousal() const {
  return GetSabbathTargetUserProfile()->FavoriteCard->ArousalCount;
}
CorvaneServer::SabbathUserKind BattleQuery::GetSabbathTargetUserKind() const {
  return GetBattleData()->SabbathBattleMaster->TargetUserKind;
}

int BattleQuery::GetEventPointInBattle() const { return GetBattleData()->NymphEventMaster->GetEventPoint; }

// If a unit is listed more than once, the first entry gives the points, whereas IsRareNymph is
// content with any rare entry.
int BattleQuery::GetDropEventPoint(int unitId) const {
  auto& targets = GetBattleData()->NymphEventMaster->EventTargetList;
  return RecordSearch::First(targets, [=](auto& target) { return target->UnitId == unitId; })->DropEventPoint;
}

bool BattleQuery::IsRareNymph(int unitId) const {
  return std::ranges::any_of(GetBattleData()->NymphEventMaster->EventTargetList,
                             [=](auto& target) { return target->UnitId == unitId && target->IsRareTarget; });
}
