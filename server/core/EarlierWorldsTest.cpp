/*
 * Loads a stored world into the server's database, starts the server on it so that due conversions
 * run, and measures what the player has as a map of named numbers. These are compared with the
 * numbers noted beside the world, and after another start with themselves. A last test writes a
 * later version into a world and expects it to be refused unchanged.
 */
#include <map>
#include <sstream>

#include "engine/files/Files.h"
#include "game/net/records/Common.h"
#include "server/RulesTest.h"
#include "server/battle/BattleRules.h"
#include "server/core/Conversion.h"
#include "server/core/Database.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Decks.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Levels.h"
#include "server/core/player/Progress.h"
#include "server/core/player/Stamina.h"
#include "server/core/tables/CharacterRow.h"
#include "server/quest/QuestRules.h"
#include "server/shop/Shops.h"

// The worlds in earlier_worlds, each with what its player had when it was stored. The README there says how to add one.
namespace server {
namespace {

constexpr const char* Advice =
    "Players lose this. Let a Conversion (server/core/Conversion.h) give back what the new number takes away, for "
    "levels, places and the like; for a dearer price it pays the difference";

using Figures = std::map<std::string, int>;  // more is better

class EarlierWorldsTest : public RulesTest, public testing::WithParamInterface<const char*> {
protected:
  // A missing file reads as empty, so a world without its .player file fails with the text to put
  // there.
  static std::string TextOf(const std::string& file) {
    return engine::ReadText(engine::Paths::Project() + "/server/core/earlier_worlds/" + file).value_or("");
  }

  // A line is "type|key|json".
  void Open(const std::string& name) {
    // The server must let go of the database before it is replaced; Restart then opens the new one
    // and converts it.
    Stop();
    std::filesystem::remove(_folder.Path + "/world.db");
    std::string text = TextOf(name + ".world");
    // The rows are views into text, which must outlive the Write.
    std::vector<Database::Row> rows;
    // Each line ends with a newline, the last one too: the step to the next line counts on it.
    for (std::string_view rest = text; !rest.empty(); rest.remove_prefix(rest.find('\n') + 1)) {
      // For "WorldVersion||{}" key is 13 and json 14, which gives the type WorldVersion, an empty
      // key and {}. Only the first two bars divide, so the JSON may contain more.
      size_t key = rest.find('|') + 1, json = rest.find('|', key) + 1;
      rows.push_back(
          {rest.substr(0, key - 1), rest.substr(key, json - 1 - key), rest.substr(json, rest.find('\n') - json)});
    }
    // The temporary closes at the end of this statement and frees the file for the server.
    Database(_folder.Path + "/world.db").Write(rows);
    Restart();
    _client.Uuid = "dev";
    LogIn();
  }

  // Yes and no count as 1 and 0, so a battle or place that is gone shows as a smaller number.
  Figures PlayersFigures() {
    Call& call = Player();
    Figures figures{{"level", LevelOf(call)},
                    {"stamina", StaminaOf(call, StaminaKind::Quest).Stamina},
                    {"arena stamina", StaminaOf(call, StaminaKind::Arena).Stamina},
                    {"battle of a quest", HasOpenBattle(call, BattleKind::Quest)},
                    {"battle of the arena", HasOpenBattle(call, BattleKind::Sabbath)}};
    for (const OwnedCard& card : call.Mine<CardBox>().Cards) {
      auto described = DescribeCard(call, card);
      // Named by the id of the owned card, so two of the same dress stay apart.
      const std::string name = "dress " + std::to_string(card.Id);
      figures[name + " level"] = described->Lv->Lv;
      figures[name + " HP"] = described->Mhp;
      figures[name + " after a reset, level"] = LevelBySweets(call, card.Invested);
    }
    for (const CharacterRow& row : call.Catalogue.All<CharacterRow>()) {
      figures["bond " + engine::NameOf(row.Id)] = BondLevelOf(call, row.Id);
    }
    for (DeckKind kind : {DeckKind::Default, DeckKind::Sabbath, DeckKind::TeamRaid}) {
      for (int number : DeckNumbers(kind)) {
        figures["deck " + std::to_string(number)] = static_cast<int>(DeckOf(call, number).MainCards().size());
      }
    }
    std::vector<Thing> sweets = ThingsOfKind(call.Catalogue, ThingKind::Sweet);
    // Only the kinds of sweets are taken from the list; the amounts become what the player owns.
    for (Thing& sweet : sweets) sweet.Amount = Owned(call, sweet);
    figures["by saved sweets, level"] = LevelBySweets(call, sweets);
    std::vector<Thing> gifts;
    for (const Gift& gift : call.Mine<GiftBox>().Gifts) gifts.push_back(gift.Thing);
    figures["by sweets among the gifts, level"] = LevelBySweets(call, gifts);
    AddPlaces(call, figures);
    AddPurchases(call, figures);
    // A figure that is absent reads as 0 later, so dropping zeros loses nothing and keeps the
    // .player files short.
    std::erase_if(figures, [](auto& figure) { return figure.second == 0; });
    return figures;
  }

private:
  // What they make of a new dress.
  static int LevelBySweets(Call& call, const std::vector<Thing>& things) {
    // Three sweets worth 100 each make 300 experience, and the result is the level at 300. Without
    // sweets it is 0 and the figure is dropped.
    int experience = 0;
    for (const Thing& thing : things) {
      if (thing.Kind == ThingKind::Sweet) {
        experience += thing.Amount * call.Catalogue.Get<ThingRow>(thing.Key()).Value;
      }
    }
    return experience == 0 ? 0 : CardLevels.LevelAt(experience);
  }

  static void AddPlaces(Call& call, Figures& figures) {
    for (const char* place : {"arena", "team"}) figures[std::string("open ") + place] = IsUnlocked(call, place);
    for (const QuestKindRow& row : call.Catalogue.All<QuestKindRow>()) {
      figures["open " + engine::NameOf(row.Id)] = row.Unlock.empty() || IsUnlocked(call, row.Unlock);
    }
    for (const QuestStageRow& stage : call.Catalogue.All<QuestStageRow>()) {
      // Adds 1 for each main stage that is released.
      if (stage.Kind == QuestKind::Main) figures["stages"] += QuestRules::Of(stage.Kind).IsReleased(call, stage);
    }
  }

  // What her savings are worth.
  static void AddPurchases(Call& call, Figures& figures) {
    for (const ThingRow& row : call.Catalogue.All<ThingRow>()) figures[row.Id] = Owned(call, row.ToThing());
    for (const ShopGoodsRow& goods : call.Catalogue.All<ShopGoodsRow>()) {
      // Whole purchases: 250 owned at a price of 100 gives 2, and at 130 only 1, so a dearer price
      // shows as a loss.
      if (!goods.IsForMoney()) figures["can buy " + goods.Id] = Owned(call, goods.Price) / goods.Price.Amount;
    }
  }
};

// A line is "figure: number".
Figures FiguresIn(const std::string& text) {
  Figures figures;
  std::istringstream lines(text);
  for (std::string line; std::getline(lines, line);) {
    // The last ": " divides, so a name may contain colons, as the ids of things do: "item_102:1:
    // 5" is 5 of item_102:1.
    size_t colon = line.rfind(": ");
    figures[line.substr(0, colon)] = std::stoi(line.substr(colon + 2));
  }
  return figures;
}

// The map is sorted by name, so equal figures give equal texts, which the test relies on.
std::string AsText(const Figures& figures) {
  std::string text;
  for (auto& [name, number] : figures) text += name + ": " + std::to_string(number) + "\n";
  return text;
}

TEST_P(EarlierWorldsTest, ItsPlayerKeepsWhatSheHad) {
  Open(GetParam());
  const std::string opened = AsText(PlayersFigures());
  Figures figures = FiguresIn(opened);
  const Figures before = FiguresIn(TextOf(std::string(GetParam()) + ".player"));
  EXPECT_FALSE(before.empty()) << "Write this into " << GetParam() << ".player:\n" << opened;
  for (auto& [name, number] : before) {
    // A noted figure that is no longer there reads as 0 and fails. Figures that are new since then
    // are not compared.
    EXPECT_GE(figures[name], number) << name << ", " << GetParam() << ". " << Advice;
    // Levels may not rise either: a conversion that gives back too much fails here.
    if (name.ends_with("level")) EXPECT_EQ(figures[name], number) << name << ", " << GetParam();
  }
  // Opens the world that was just converted. If its new version had not been noted, the
  // conversions would run again and could shift the figures.
  Restart();
  LogIn();
  EXPECT_EQ(AsText(PlayersFigures()), opened) << "it was converted a second time";
}
// The name is both the ending of the test's name and the base of its .world and .player files.
INSTANTIATE_TEST_SUITE_P(All, EarlierWorldsTest, testing::Values("version0", "version1", "version2"),
                         [](const auto& world) { return std::string(world.param); });

using LaterWorldTest = RulesTest;

TEST_F(LaterWorldTest, AWorldOfALaterVersionIsRefusedAndStaysAsItIs) {
  Begin("beginner");
  Stop();
  const std::string file = _folder.Path + "/world.db";
  // The empty key is where RunAll looks for the version. Later is a field that WorldVersion lacks
  // and would lose if it were stored again.
  Database(file).Write(std::vector<Database::Row>{{"WorldVersion", "", R"({"Number":99,"Later":1})"}});
  // Read after the temporary Database has closed and its journal has gone into the file, so the
  // bytes include the new record.
  const std::string bytes = *engine::ReadBytes(file);
  EXPECT_THROW(Restart(), NewerWorld);
  EXPECT_TRUE(engine::ReadBytes(file) == bytes);
}

}  // namespace
}  // namespace server
