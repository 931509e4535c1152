/*
 * Turns a battle plan into the fixed data that the client needs to stage the battle.
 * DescribeMasters fills the stage, then adds the allies as wave 0 and the rivals wave by wave,
 * each unit together with its skills. Units and skills are tied together by numbers computed from
 * wave, position and slot. A first visit adds entrances for bosses: a camera move and a staged
 * passive.
 */
#include "server/battle/BattleMasters.h"

#include <algorithm>

#include "server/battle/BattlePlan.h"
#include "server/battle/Encounter.h"
#include "server/core/Catalogue.h"
#include "server/core/tables/CardRow.h"
#include "server/core/tables/CharacterRow.h"
#include "server/core/tables/Thing.h"

namespace server {

namespace {

constexpr const char* BossStartEffect = "warning";
constexpr const char* BossStartCamera = "last_battle";
constexpr const char* StagedPassive = "passive_buff";

// By the puppet of a boss.
const std::map<std::string, std::string> LargeStartCameras{
    {"siren", "siren_1"}, {"arachne", "arachne_1"}, {"drake", "drake"}, {"bit", "bit"}};

// A passive with a direction holds up the start of each wave for seconds.
std::string DirectionInBattle(const Skill& skill, bool isStaged) {
  // A passive of the wave's start plays the short common direction if it is staged and none
  // otherwise. Lead skills have none either; the others keep their own.
  if (skill.Row->Trigger == SkillTrigger::WaveBegin) return isStaged ? StagedPassive : "";
  return skill.Row->Trigger == SkillTrigger::Lead ? "" : skill.DirectionId();
}

Rec<BattleSkillMasterResponse> DescribeSkillMaster(const Catalogue& catalogue, const Skill& skill,
                                                   const Combatant& owner, int unitId, bool isStaged) {
  // The id holds the unit and the slot: slot 3 of unit 12 is 123. An arousal skill is marked as
  // without effect unless its owner is the leader.
  return Rec<BattleSkillMasterResponse>::New(
      {.Id = SkillIdOf(unitId, skill.Slot),
       .SkillKind = skill.Row->Kind(),
       .Name = skill.Row->Name,
       .Element = skill.Element,
       .Lv = skill.Level,
       .Description = skill.Description(catalogue),
       .MaxRecastTurn = skill.Row->Recast,
       .TargetSelect = skill.Row->Target,
       .IconAssetName = skill.IconAssetName(),
       .SkillDirectionId = DirectionInBattle(skill, isStaged),
       .HasNoEffect = skill.Row->Kind() == SkillKind::Arousal && !owner.IsLeader});
}

BattleUnitMasterResponse LookOfCard(const Catalogue& catalogue, const Combatant& combatant) {
  // Name, icon and costumes come from the card that DressLike gives, while the limit breaks remain
  // those of the combatant.
  const CardRow& card = DressLike(catalogue, combatant.CardId);
  const CharacterRow& character = catalogue.Get<CharacterRow>(card.Character);
  return {.Name = character.Name,
          .IconAssetName = IconOf(catalogue, Things::Card(card.Id)),
          .UnifiedName = character.UnifiedName,
          .BeforeMetamorphoseCostumeId = character.PlainCostumeId(),
          .AfterMetamorphoseCostumeId = card.CostumeId(catalogue),
          .ArousalCount = combatant.LimitBreaks,
          .PuppetName = "burst",
          .Scale = 1};
}

BattleUnitMasterResponse LookOfEnemy(const Catalogue& catalogue, const Combatant& combatant) {
  const Enemy enemy(catalogue, combatant.EnemyType, combatant.Element, combatant.Level);
  // An enemy wears the same costume before and after, where a card changes from the character's
  // plain one to its own.
  return {.Name = enemy.Row->Name,
          .IconAssetName = enemy.IconAssetName(),
          .UnifiedName = enemy.Row->UnifiedName,
          .BeforeMetamorphoseCostumeId = enemy.Row->CostumeId,
          .AfterMetamorphoseCostumeId = enemy.Row->CostumeId,
          .PuppetName = enemy.Row->PuppetName,
          .Scale = enemy.Row->Scale};
}

// The allies are wave 0.
void AddUnitMasters(const Catalogue& catalogue, const BattlePlan& plan, int wave, BattleGetBattleDataResponse& data) {
  int position = 0;
  // Wave numbers count from 1, the vector from 0.
  for (const Combatant& combatant : wave == 0 ? plan.Allies : plan.Waves[wave - 1]) {
    BattleUnitMasterResponse& unit = data.UnitMaster.emplace_back().Edit();
    // This assigns the whole record, so the fields that do not depend on the look must be set
    // after it.
    unit = combatant.CardId != 0 ? LookOfCard(catalogue, combatant) : LookOfEnemy(catalogue, combatant);
    unit.PositionNumber = ++position;
    // Ally 2 gets id 2, and rival 3 of wave 2 gets 23. This stays unique as long as a party has
    // fewer than ten units.
    unit.Id = RivalId(wave, position);
    unit.Element = combatant.Element;
    unit.Lv = combatant.Level;
    unit.IsAlly = wave == 0;
    unit.IsBoss = unit.IsBossHud = combatant.IsBoss;
    for (const CombatantSkill& skill : combatant.Skills) {
      auto master = DescribeSkillMaster(catalogue, combatant.SkillOf(catalogue, skill), combatant, unit.Id,
                                        combatant.IsBoss && plan.IsFirstVisit);
      // The unit keeps just the id, the kind and the costume; the full description goes into the
      // list shared by all units. The costume was set with the look above.
      unit.Skills.emplace_back().Edit() = {master->Id, master->SkillKind, unit.AfterMetamorphoseCostumeId};
      data.SkillMaster.push_back(master);
    }
  }
}

Rec<BattleWaveMasterResponse> DescribeWave(const Catalogue& catalogue, const BattlePlan& plan, int number) {
  const PlaceRow& place = catalogue.Get<PlaceRow>(plan.Place);
  const Party& rivals = plan.Waves[number - 1];
  BattleWaveMasterResponse wave{.Number = number,
                                .BgmAssetName = place.Music,
                                .Stage3dAssetName = place.Stage3d,
                                .Formation = std::string(rivals.size(), 'S')};
  // The first boss in the party decides the music, the effect and the camera of the wave.
  if (auto boss = std::ranges::find(rivals, true, &Combatant::IsBoss); boss != rivals.end()) {
    wave.BgmAssetName = place.BossMusic;
    wave.StartEffect = BossStartEffect;
    if (plan.IsFirstVisit) {
      // The camera goes by the puppet in the enemy's row, so a boss has to be an enemy and not a
      // card. Puppets that are not in the map get the common camera.
      auto camera = LargeStartCameras.find(catalogue.Get<EnemyRow>(boss->EnemyType).PuppetName);
      wave.StartCamera = camera == LargeStartCameras.end() ? BossStartCamera : camera->second;
    }
  }
  // Comes last so that it wins over the boss camera. It needs neither a boss nor a first visit.
  if (number == std::ssize(plan.Waves) && !plan.LastStartCamera.empty()) wave.StartCamera = plan.LastStartCamera;
  return Rec<BattleWaveMasterResponse>::New(std::move(wave));
}

}  // namespace

BattleGetBattleDataResponse DescribeMasters(const Catalogue& catalogue, const BattlePlan& plan) {
  BattleGetBattleDataResponse data{.SabbathBattleMaster = plan.Arena, .IsDemo = plan.IsDemo};
  // Copied by value: Tell writes the points won so far into the answer, and the plan keeps its own
  // number.
  if (plan.Nymph.Has()) data.NymphEventMaster.Edit() = *plan.Nymph;
  BattleStageMasterResponse& stage = data.StageMaster.Edit();
  // Filled in before the loop below, because this assignment would empty WaveMasters. Manual
  // control also turns the automatic round off, whatever the plan's own flag says.
  stage = {.MaxWaveCount = static_cast<int>(plan.Waves.size()),
           .Bg2dAssetName = catalogue.Get<PlaceRow>(plan.Place).Background,
           .CanRetry = plan.CanRetry,
           .QuestBattleStageMaster = Rec<QuestBattleStageMasterResponse>::New(plan.Stage),
           .LimitTurn = plan.TurnLimit,
           .IsNotAutoRound = plan.IsNotAutoRound || plan.Control == BattleControl::Manual,
           .IsForcedAutoSkill = plan.Control == BattleControl::Auto,
           .IsForcedManualSkill = plan.Control == BattleControl::Manual,
           .IsBossBattle = plan.IsBossBattle};
  // The allies come first, then the rivals in the order of their waves.
  AddUnitMasters(catalogue, plan, 0, data);
  for (int number = 1; number <= stage.MaxWaveCount; number++) {
    stage.WaveMasters.push_back(DescribeWave(catalogue, plan, number));
    AddUnitMasters(catalogue, plan, number, data);
  }
  return data;
}

}  // namespace server
