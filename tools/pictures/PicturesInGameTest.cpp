/*
 * Checks the built content from the side of the game. The server's tables give the names of the
 * bundles that must exist, spelled by the same rules as in the programme of the pictures, and the
 * faces of the characters are loaded to see that they hold their animation and skins.
 */
#include "engine/assets/AssetKit.h"
#include "engine/files/Csv.h"
#include "engine/files/Files.h"
#include "engine/files/Paths.h"
#include "engine/skeleton/SkeletonGraphic2D.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/puppet/assets/PuppetTest.h"

namespace {

class PicturesInGameTest : public PuppetTest {
protected:
  // Without the names of the columns.
  static std::vector<std::vector<std::string>> RowsOf(const std::string& table) {
    auto rows = engine::ParseCsv(*engine::ReadText(engine::Paths::BuiltContent() + "/Server/World/core/" + table));
    rows.erase(rows.begin());
    return rows;
  }
};

TEST_F(PicturesInGameTest, AllThatTheServerKnowsHasItsPictures) {
  std::vector<std::string> names;
  for (auto& card : RowsOf("cards.csv")) {
    // The inner sum comes first because it makes a string; two plain literals cannot be added.
    for (const char* kind : {"mouko--card_101", "card--art", "card--cutout"}) names.push_back(kind + ("--" + card[0]));
    names.push_back("mouko--card_101--" + card[0] + "--small");
  }
  int kind = 0;
  for (auto& character : RowsOf("characters.csv")) {
    // Pictures are numbered by the place of the row, from 1, not by the Id. Moving a row in the
    // table therefore gives her another number.
    const std::string number = std::to_string(++kind);
    names.insert(names.end(), {"character--chara_list--" + number + "_kizuna", "character--standing--" + number,
                               "user_icon--" + character[1], "user_icon--" + character[1] + "--small"});
  }
  for (auto& enemy : RowsOf("enemies.csv")) {
    // One picture for each element, with its number put behind the Id. This holds as long as the
    // table of elements has six rows.
    for (char element = '1'; element <= '6'; element++) names.push_back("enemy--" + enemy[0] + element);
  }
  for (auto& thing : RowsOf("things.csv")) {
    // The prefix has 10 characters, so "stamp_101:7" leaves "7".
    if (thing[0].starts_with("stamp_101:")) names.push_back("mouko--stamp_101--" + thing[0].substr(10));
  }
  // Goes on after a missing one, so that a single run names them all.
  for (const std::string& name : names) EXPECT_TRUE(engine::AssetKit::HasBundle("ui--" + name)) << name;
}

TEST_F(PicturesInGameTest, EachOfTheTwelveHasAFaceWithHerExpressions) {
  for (auto& character : RowsOf("characters.csv")) {
    const std::string bundle = "spine--" + character[1];
    SCOPED_TRACE(bundle);
    auto face = Await(Common::Delvo().LoadAsset<engine::SceneObject>(bundle, bundle))->Get<engine::SkeletonGraphic2D>();
    // Stops here on failure, since the checks below go through both pointers.
    ASSERT_TRUE(face && face->Data());
    EXPECT_TRUE(face->Data()->FindAnimation("idle"));
    for (const char* skin : {"default", "smile", "surprise", "sad", "angry", "shy"}) {
      EXPECT_TRUE(face->Data()->FindSkin(skin)) << skin;
    }
  }
}

}  // namespace
