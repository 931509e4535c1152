/*
 * Builds the pawns and unit parameters of a battle from the server's records, updates the shown
 * values as turns are played, and answers questions about units by side, role or target. A master
 * holds a unit's traits, a pawn its place on the field, a parameter its shown values, and the unit
 * id joins the three. CreatePawns has to run before GetCharacterSetList, which leaves out masters
 * without a pawn. Lookups by id are linear scans that give an absent record or a null pointer when
 * nothing matches.
 */
#include "engine/object/Clone.h"
#include "game/battle/direction/puppet/TearDropComponent.h"
#include "game/battle/flow/Converter.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/data/RecordSearch.h"
#include "game/core/LogUtility.h"

namespace {

// Reads through the record, so the master must be present; callers that look one up by id check
// Has() first.
Define::Battle::PlayerKind SideOf(const BattleRecords::UnitMaster& master) {
  return master->IsAlly ? Define::Battle::PlayerKind::Ally : Define::Battle::PlayerKind::Rival;
}

// Keeps the order and number of the pawns. A pawn whose puppet is not set yet still adds its empty
// reference.
BattleQuery::Puppets PuppetsOf(const BattlePawns& pawns) {
  BattleQuery::Puppets puppets;
  for (auto& pawn : pawns) puppets.push_back(pawn->Puppet);
  return puppets;
}

// A pawn that has begun to fall but is not yet gone has IsBreak set and IsDead unset, so it still
// counts as living here.
BattlePawns LivingOf(const BattlePawns& pawns) {
  return RecordSearch::All(pawns, [](auto& pawn) { return !pawn->IsDead.Value(); });
}

}  // namespace

BattleQuery& BattleQuery::CreateUnitParameter(bool initial) {
  UnitParameterList().clear();
  for (auto& unit : initial ? GetInitialUnits() : GetWaveUnits(GetCurrentWaveNumber())) {
    // The first turn of a wave shows its units after that turn.
    BattleRecords::Unit earlier = RecordSearch::WithId(BeforeTurnLog->Units, unit->Id);
    // With initial false, a unit found in the log before this turn starts at its HP from there, so
    // the turn's damage can still be played. If it had 100 there and has 70 now, it starts at 100;
    // without an earlier entry it starts at 70.
    int hp = (!initial && earlier.Has() ? earlier : unit)->CurrentHp;
    UnitParameterList().push_back(
        std::make_shared<BattleStatus::UnitParameter>(unit->Id, GetUnitMaster(unit->Id)->Name, hp, unit->Mhp, 0));
    // Has to follow the push_back: UpdateStatusEffect finds the parameter by id in the list and
    // does nothing when it is not there.
    UpdateStatusEffect(unit->Id, unit->StatusEffects);
  }
  return *this;
}

BattleQuery& BattleQuery::CreatePawns() {
  PawnDataList().clear();
  CreatePawnData();
  return *this;
}

// Appends without clearing, so CreatePawns empties the list first. Skill choice, puppet, HUD and
// drop item keep their defaults here.
void BattleQuery::CreatePawnData() {
  for (auto& unit : GetCurrentTurnUnits()) {
    BattleRecords::UnitMaster master = GetUnitMaster(unit->Id);
    // A unit without a master gets no pawn, and so drops out of all searches over PawnDataList.
    if (!master.Has()) continue;
    auto pawn = std::make_shared<BattleStatus::PawnData>();
    pawn->PositionNumber = master->PositionNumber;
    pawn->PlayerKind = SideOf(master);
    pawn->UnitId = unit->Id;
    pawn->UnitName = master->Name;
    pawn->Element = master->Element;
    pawn->CostumeId = CostumeOf(master);
    pawn->ArousalCount = master->ArousalCount;
    PawnDataList().push_back(pawn);
  }
}

// Allies come to a quest in everyday dress, and transform there.
std::string BattleQuery::CostumeOf(const BattleRecords::UnitMaster& master) const {
  // All four conditions must hold. The answer depends on the current turn: the same ally gets the
  // other costume from turn 2 of wave 1 on, so a later call can differ from the CostumeId stored
  // in its pawn.
  bool isArriving = master->IsAlly && !IsSabbath() && GetCurrentWaveNumber() == 1 && GetCurrentTurnInWave() == 1;
  return isArriving ? master->BeforeMetamorphoseCostumeId : master->AfterMetamorphoseCostumeId;
}

std::vector<CharacterSet> BattleQuery::GetCharacterSetList() const {
  std::vector<CharacterSet> sets;
  for (auto& master : UnitMaster()) {
    if (!GetPawnData(master->Id)) continue;
    CharacterSet& set = sets.emplace_back();
    set.UnitId = master->Id;
    set.PositionNumber = master->PositionNumber;
    set.PlayerKind = SideOf(master);
    set.PuppetKind = GetPuppetKind(master->PuppetName);
    set.CharacterKind = Converter::Battle::GetCharacterKind(master->UnifiedName);
    // Follows from the puppet kind and not from the side: a rival with an empty PuppetName becomes
    // a BurstPuppet and has IsEnemy false. Code that needs the side must read PlayerKind.
    set.IsEnemy = set.PuppetKind != Define::Puppet::PuppetKind::BurstPuppet;
    set.IsZombie = master->IsZombie;
    set.UnifiedName = master->UnifiedName;
    set.CostumeId = CostumeOf(master);
    set.Element = static_cast<CorvaneServer::OrvoElementKind>(master->Element);
    set.Scale = master->Scale;
    set.ChangeColorKind = master->ChangeColorKind;
  }
  return sets;
}

// An empty name is a valid case and means BurstPuppet. A name that matches no label is logged and
// falls back to SimplePuppet, so the unit can still be shown.
Define::Puppet::PuppetKind BattleQuery::GetPuppetKind(const std::string& puppetName) {
  using Define::Puppet::PuppetKind;
  if (puppetName.empty()) return PuppetKind::BurstPuppet;
  if (auto kind = engine::ParseLabel<PuppetKind>(puppetName)) return *kind;
  LogUtility::LogError("PuppetKindがていぎされません : " + puppetName);
  return PuppetKind::SimplePuppet;
}

// An absent record or a unit without a parameter changes nothing, so callers need not check
// beforehand.
BattleQuery& BattleQuery::UpdatePawnDataByUnitData(const BattleRecords::Unit& unitResponse) {
  auto parameter = unitResponse.Has() ? GetUnitParameter(unitResponse->Id) : nullptr;
  if (!parameter) return *this;
  parameter->ActionGauge.Set(unitResponse->CurrentActionGauge);
  parameter->Mhp.Set(unitResponse->Mhp);  // first, so that who follows the HP knows the new maximum
  parameter->Hp.Set(unitResponse->CurrentHp);
  return *this;
}

BattleQuery& BattleQuery::UpdatePawnDataByTurnEnd() {
  for (auto& unit : GetCurrentTurnUnits()) UpdatePawnDataByUnitData(unit);
  return *this;
}

// Stores copies of the effects, ordered by the first appearance of their kind and, within a kind,
// as they came. Kinds A, B, A become A, A, B.
BattleQuery& BattleQuery::UpdateStatusEffect(int unitId, const BattleRecords::StatusEffects& statusEffectResponse) {
  auto parameter = GetUnitParameter(unitId);
  if (!parameter) return *this;
  BattleRecords::StatusEffects grouped;  // those of one kind side by side
  for (auto& first : statusEffectResponse) {
    // This kind was gathered in full when its first effect was met; going on would add its effects
    // again.
    if (HasStatusEffect(grouped, first->LogStatusEffectKind)) continue;
    for (auto& effect : statusEffectResponse) {
      if (effect->LogStatusEffectKind == first->LogStatusEffectKind) grouped.push_back(engine::DeepCopy(effect));
    }
  }
  // The exchange puts the new list in place and hands the former one to OldStatusEffects. Each
  // call shifts by one step, so a second call with the same effects makes both lists alike and the
  // change can no longer be seen.
  parameter->OldStatusEffects = std::exchange(parameter->StatusEffects, std::move(grouped));
  return *this;
}

BattleQuery& BattleQuery::UpdateStatusEffect(const BattlePawn& pawn,
                                             const BattleRecords::StatusEffects& statusEffectResponse) {
  return pawn ? UpdateStatusEffect(pawn->UnitId, statusEffectResponse) : *this;
}

// Matches the two enums by name and not by number, so a kind without a namesake gives Unknown.
// Renaming an entry in just one of them breaks its link without a compile error.
Define::Battle::StatusEffects BattleQuery::GetAvailablePlayEffect(CorvaneServer::BattleLogStatusEffectKind kind) {
  // Those that can be seen bear the same name in both lists.
  using Define::Battle::StatusEffects;
  return engine::ParseEnum<StatusEffects>(engine::NameOf(kind)).value_or(StatusEffects::Unknown);
}

// The pawn must not be null. A unit without a parameter counts as free of the effect.
bool BattleQuery::IsAntiRevive(const BattlePawn& pawn) const {
  auto parameter = GetUnitParameter(pawn->UnitId);
  return parameter && parameter->Has(CorvaneServer::BattleLogStatusEffectKind::AntiRevive);
}

void BattleQuery::DestroyDropItems() {
  for (auto& pawn : PawnDataList()) {
    if (pawn->DropItem) pawn->DropItem->Close();
  }
}

BattlePawns BattleQuery::GetPawnDataList(PlayerKind playerKind) const {
  return RecordSearch::All(PawnDataList(), [=](auto& pawn) { return pawn->PlayerKind == playerKind; });
}

BattlePawn BattleQuery::GetPawnData(int userId) const {
  return RecordSearch::First(PawnDataList(), [=](auto& pawn) { return pawn->UnitId == userId; });
}

// The index counts within GetAllyPawns and not within PawnDataList. If the allies are units 3, 5
// and 8, then 5 gives 1, and an id that is not among them gives -1.
int BattleQuery::GetAllyPawnDataIndex(int userId) const {
  BattlePawns allies = GetAllyPawns();
  auto found = std::ranges::find(allies, userId, &BattleStatus::PawnData::UnitId);
  return found == allies.end() ? -1 : found - allies.begin();
}

// Without a unit marked as boss, the first pawn that is no ally stands in. Null only when there is
// no such pawn either.
BattlePawn BattleQuery::GetBossPawn() const {
  BattlePawn boss = RecordSearch::First(PawnDataList(), [this](auto& pawn) { return GetIsBossUnit(pawn); });
  return boss ? boss : RecordSearch::First(PawnDataList(), [](auto& pawn) { return !pawn->IsAlly(); });
}

BattleQuery::Puppets BattleQuery::GetAllPuppets() const { return PuppetsOf(PawnDataList()); }
BattleQuery::Puppets BattleQuery::GetAllyPuppets() const { return PuppetsOf(GetAllyPawns()); }
BattleQuery::Puppets BattleQuery::GetRivalPuppets() const { return PuppetsOf(GetRivalPawns()); }
BattleQuery::Puppets BattleQuery::GetActiveAllyPuppets() const { return PuppetsOf(LivingOf(GetAllyPawns())); }
BattleQuery::Puppets BattleQuery::GetActiveRivalPuppets() const { return PuppetsOf(LivingOf(GetRivalPawns())); }

// Gives one entry for each log, so a unit hit three times appears three times; TargetIdsOf is the
// way to get each once. Targets without a pawn are skipped.
BattlePawns BattleQuery::GetTargetPawn(const BattleRecords::EffectLogs& effectLogs) const {
  BattlePawns pawns;
  for (auto& log : effectLogs) {
    if (BattlePawn pawn = GetPawnData(log->TargetUnit->Id)) pawns.push_back(pawn);
  }
  return pawns;
}

BattleQuery::Puppets BattleQuery::GetTargetPuppet(const BattleRecords::EffectLogs& effectLogs) const {
  return PuppetsOf(GetTargetPawn(effectLogs));
}

// Leaves out the fallen and those in the midst of their fall.
BattleQuery::Puppets BattleQuery::GetHideTargetPuppets(const BattlePawn& triggerPawn, TurnStepKind stepKind) const {
  return PuppetsOf(RecordSearch::All(LivingOf(GetHideTargetPawns(triggerPawn, stepKind)),
                                     [](auto& pawn) { return !pawn->IsBreak.Value(); }));
}

// Finds who is neither the acting unit, nor a target, nor on the side the skill is meant for. The
// trigger pawn must not be null.
BattlePawns BattleQuery::GetHideTargetPawns(const BattlePawn& triggerPawn, TurnStepKind stepKind) const {
  using Define::Timeline::DirectionSkillKind;
  BattlePawns targets = GetTargetPawn(GetEffectLogs(stepKind, triggerPawn, false));
  // The targets come from the given step, but the kind of skill is that of the CommandSkill step
  // whatever stepKind is.
  DirectionSkillKind kind = GetSkillKind(GetSkillDirection(TurnStepKind::CommandSkill));
  return RecordSearch::All(PawnDataList(), [&](const BattlePawn& pawn) {
    bool isFriend = pawn->PlayerKind == triggerPawn->PlayerKind;
    // A buff keeps the user's friends in view, a debuff the opponents; with another kind neither
    // side is spared. If ally 1 uses a debuff on rival 7 while ally 2 and rival 8 stand by, only 2
    // is returned.
    bool isOnTargetSide = kind == (isFriend ? DirectionSkillKind::Buff : DirectionSkillKind::Debuff);
    return pawn != triggerPawn && !isOnTargetSide && std::ranges::count(targets, pawn) == 0;
  });
}

std::shared_ptr<BattleStatus::UnitParameter> BattleQuery::GetUnitParameter(int unitId) const {
  return RecordSearch::WithId(UnitParameterList(), unitId);
}

BattleRecords::UnitMaster BattleQuery::GetUnitMaster(int unitId) const {
  return RecordSearch::WithId(UnitMaster(), unitId);
}

std::vector<BattleRecords::UnitMaster> BattleQuery::GetUnitMaster(PlayerKind playerKind) const {
  return RecordSearch::All(UnitMaster(), [=](auto& master) { return SideOf(master) == playerKind; });
}

bool BattleQuery::GetIsBossUnit(const BattlePawn& pawn) const { return pawn && GetUnitMaster(pawn->UnitId)->IsBoss; }

bool BattleQuery::GetIsBossHud(const BattlePawn& pawn) const { return pawn && GetUnitMaster(pawn->UnitId)->IsBossHud; }

// Units without a master belong to no side and are left out.
BattleRecords::Units BattleQuery::GetInitialUnits(PlayerKind kind) const {
  return RecordSearch::All(GetInitialUnits(), [&](auto& unit) {
    BattleRecords::UnitMaster master = GetUnitMaster(unit->Id);
    return master.Has() && SideOf(master) == kind;
  });
}

// Counts the initial units, so the number does not fall when pawns die.
int BattleQuery::GetTeamUnitCount(PlayerKind playerKind) const { return std::ssize(GetInitialUnits(playerKind)); }
