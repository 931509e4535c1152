/*
 * Writes the tables that tell the game server which motion belongs to whom, in battle, outside it
 * and on cards. Names of clips come from Repertoire::Clip, as they do in the motion preset, so
 * both sides name the same assets. In battle the motions stand in groups, and the tables of users,
 * monsters and cards refer to a group by its id, so an id must be written the same in both places.
 * A table collects its text in memory and becomes a file once its rows are complete.
 */
#include "tools/characters/bundles/Bundles.h"
#include "tools/characters/export/Folder.h"

namespace characters {

namespace {

// Cells are joined as they are, without quotes, so none may contain a comma, a quote or a line
// break. Nor is their number compared with the columns: each caller must keep to the order of its
// own heading.
class Table {
public:
  explicit Table(const char* columns) : _text(columns + std::string("\n")) {}

  void Add(const std::vector<std::string>& cells) {
    // Compares addresses, because an earlier cell may have the same text as the last. {"a", "",
    // "b"} becomes "a,,b" and a line break.
    for (const std::string& cell : cells) _text += cell + (&cell == &cells.back() ? "\n" : ",");
  }
  void Write(const Content& content, const char* name) const {
    Folder::OfTables(content).WriteBytes(name, ".csv", _text);
  }

private:
  std::string _text;
};

// The callers fill the first fields by position, so their order must stay. The repertoire is held
// by reference and must outlive the group.
struct BattleGroup {
  std::string Id, Kind;
  const Repertoire& Motions;
  const char* Idle = motions::BattleIdle;
  // Left empty for imps and creatures, whose victory cells then stay empty.
  const char *Victory = "", *VictoryIdle = "";
  bool HasAilments = true;  // else it reels, whatever ails it
  const char *ArtsTimeline = "skill_arts", *MagicTimeline = "skill_magic", *SupportTimeline = "skill_support";
};

void AddBattleGroup(Table& groups, const BattleGroup& group) {
  using namespace motions;
  // An empty name gives an empty cell and is not looked up in the repertoire.
  auto clip = [&](const std::string& motion) { return motion.empty() ? "" : group.Motions.Clip(motion); };
  // Without ailments of its own, paralysis, confusion and stun all show the breakdown. Sleep is
  // not among them, so each repertoire here must have a clip for it.
  auto ailment = [&](const char* motion) { return clip(group.HasAilments ? motion : Breakdown); };
  // The order is that of the seventeen columns in WriteBattleTables.
  groups.Add({group.Id, group.Kind, clip(group.Idle), clip(Death), clip(Arts), group.ArtsTimeline, clip(Magic),
              group.MagicTimeline, clip(Support), group.SupportTimeline, clip(Damage), clip(group.Victory),
              clip(group.VictoryIdle), ailment(Paralysis), ailment(Confusion), ailment(Stun), clip(Sleep)});
}

void WriteBattleTables(const Content& content) {
  Table groups(
      "id,character_kind,idle_motion_asset_name,death_motion_asset_name,arts_motion_assetname,arts_motion_timeline,"
      "magic_motion_assetname,magic_motion_timeline,support_motion_asset_name,support_motion_timeline,"
      "hit_motion_asset_name,victory_motion_asset_name,victory_idle_motion_asset_name,paralysis_motion_asset_name,"
      "confusion_motion_asset_name,stun_motion_asset_name,sleep_motion_asset_name");
  Table users("unified_name,battle_motion_group_id,battle_voice_group_id,zombie_battle_voice_group_id");
  Table monsters("unified_name,battle_motion_group_id,battle_voice_group_id");
  Table cards("costume3d_id,battle_motion_group_id");
  for (const Person& person : Cast()) {
    const std::string& name = person.Name;
    if (person.IsImp()) {
      AddBattleGroup(groups, {name, name, RepertoireOf(person)});
      // An imp has a motion group of its own but the voice group of its repertoire's owner, so
      // imps with the same repertoire sound alike.
      monsters.Add({name, name, RepertoireOf(person).Owner});
    } else {
      AddBattleGroup(groups,
                     {name, name, RepertoireOf(person), motions::BattleIdle, motions::Victory, motions::VictoryIdle});
      users.Add({name, name, name, name});
    }
  }
  // In a festive dress she ends a battle as she first appeared in it.
  for (const Costume& costume : Wardrobe()) {
    // Costumes of other grades get no row, neither as a group nor as a card.
    if (costume.Grade != Grade::Festive) continue;
    const Repertoire& repertoire = RepertoireOf(PersonCalled(costume.Owner));
    // The group is named after the costume, while its kind stays that of the owner, whose
    // repertoire supplies the motions.
    AddBattleGroup(
        groups, {costume.Name(), costume.Owner, repertoire, motions::BattleIdle, motions::Appeal, motions::AppealIdle});
    cards.Add({costume.Name(), costume.Name()});
  }
  for (const Creature* creature : Creatures()) {
    const Creature::Facts& about = creature->About;
    AddBattleGroup(groups, {.Id = about.Name,
                            .Kind = about.Name,
                            .Motions = RepertoireOf(*creature),
                            .Idle = about.Idle,
                            .HasAilments = false,
                            .ArtsTimeline = "skill_charge",
                            .MagicTimeline = "skill_breath",
                            .SupportTimeline = "skill_flutter"});
    monsters.Add({about.Name, about.Name, about.Name});
    // A creature with a number gets a second row, so that it is found by either name; both rows
    // lead to the same group. The test reads the first character, so Number may be empty but not
    // null.
    if (*about.Number) monsters.Add({about.Number, about.Name, about.Name});
  }
  groups.Write(content, "Battle/motion_group");
  users.Write(content, "Battle/User/motion");
  monsters.Write(content, "Battle/Monster/motion");
  cards.Write(content, "Battle/User/card_battle_motion");
}

void WriteOutgameTable(const Content& content) {
  using namespace motions;
  Table table(
      "id,unified_name,standing_idle_motion_asset_name,gacha_falling_motion_asset_name,gacha_landing_motion_asset_name,"
      "gacha_result_motion_asset_name,gacha_result_idle_motion_asset_name,weapon_idle_motion_asset_name");
  for (const Person& person : Cast()) {
    if (person.IsImp()) continue;
    std::vector<std::string> cells{std::to_string(person.Kind), person.Name};
    // In the order of the columns that follow the name; another motion here needs another column
    // above.
    for (const char* motion : {Idle, GachaFall, GachaLanding, Appeal, AppealIdle, WeaponIdle})
      cells.push_back(RepertoireOf(person).Clip(motion));
    table.Add(cells);
  }
  table.Write(content, "Character/outgame_motion");
}

void WriteCardTable(const Content& content) {
  Table table("card_id,standing_idle_motion_asset_name,facial_expressions");
  for (const Costume& costume : Wardrobe()) {
    // A card id of 0 marks a costume without a card.
    if (costume.CardId() == 0) continue;
    const Person& owner = PersonCalled(costume.Owner);
    const std::string expressions[] = {owner.Expression, "smile", "smile", "wink"};  // by grade
    table.Add({std::to_string(costume.CardId()), RepertoireOf(owner).Clip(motions::CardIdle),
               expressions[static_cast<int>(costume.Grade) - 1]});
  }
  table.Write(content, "Card/card_gacha_idle_motion");
}

}  // namespace

void WriteMotionTables(const Content& content) {
  WriteBattleTables(content);
  WriteOutgameTable(content);
  WriteCardTable(content);
}

}  // namespace characters
