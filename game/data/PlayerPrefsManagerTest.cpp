/*
 * Checks the preferences and the marks of NewFlagEntity against a real app that runs on a test
 * folder and a manual clock. SetUp starts the app at noon; Restart shuts it down and starts it at
 * another time on the same folder, so what is read afterwards must have come from the disk.
 */
#include "game/data/PlayerPrefsManager.h"

#include <gtest/gtest.h>

#include "engine/app/App.h"
#include "engine/files/Files.h"
#include "engine/files/Prefs.h"
#include "engine/files/TestFolder.h"
#include "game/data/NewFlagEntity.h"
#include "game/framework/Common.h"

namespace {

constexpr int64_t Noon = 1893499200;  // 2030-01-01 12:00 UTC

class PlayerPrefsManagerTest : public testing::Test {
protected:
  void SetUp() override { Start(Noon); }
  void TearDown() override { engine::App::Shutdown(); }
  void Start(int64_t second) {
    // The app counts its start time in microseconds, hence the factor of a million.
    engine::App::Start({.ManualClock = true, .StartTime = second * 1000000, .DataPath = _folder.Path});
  }
  void Restart(int64_t second) {
    engine::App::Shutdown();
    Start(second);
  }

  // Belongs to the fixture, so it outlives a Restart, while each test gets its own.
  const engine::TestFolder _folder;
};

TEST_F(PlayerPrefsManagerTest, FreshDeviceReadsTheDefaults) {
  PlayerPrefsManager& preferences = Common::PlayerPrefs();
  EXPECT_EQ(preferences.MyUserId(), "1");
  EXPECT_EQ(preferences.DebugQuestKind(), 101);
  EXPECT_EQ(preferences.DebugStageId(), "1_1_2");
  EXPECT_TRUE(preferences.EnergySaving());
  EXPECT_EQ(preferences.GraphicQuality(), 2);
  EXPECT_EQ(preferences.LocalVoiceVolume(), 1);
  preferences.SetEnergySaving(false);
  EXPECT_FALSE(preferences.EnergySaving());
  engine::Prefs::SetInt("EnergySaving", 2);
  EXPECT_FALSE(preferences.EnergySaving()) << "only 1 means true";
  preferences.SetIsEpisodeDebug(true);
  // The accessor and its key have different names; this pins the key.
  EXPECT_TRUE(preferences.GetBool("IsTutorial"));
}

TEST_F(PlayerPrefsManagerTest, AnObjectIsKeptUnderItsKey) {
  const std::vector<int> places{3, 1};
  EXPECT_TRUE(Common::PlayerPrefs().GetObject<std::vector<int>>("Places").empty());
  Common::PlayerPrefs().SetObject("Places", places);
  EXPECT_EQ(Common::PlayerPrefs().GetObject<std::vector<int>>("Places"), places);
}

TEST_F(PlayerPrefsManagerTest, InstallationIdIsOnTheDiskAtOnce) {
  std::string id = Common::PlayerPrefs().UuId();
  // Sixteen random bytes at two hex digits each.
  EXPECT_EQ(id.size(), 32u);
  EXPECT_EQ(id.find_first_not_of("0123456789abcdef"), id.npos);
  EXPECT_EQ(Common::PlayerPrefs().UuId(), id);
  // Reads the file while the app still runs, so a write at shutdown cannot make this pass.
  EXPECT_NE(engine::ReadText(_folder.Path + "/preferences.json")->find(id), std::string::npos);
}

TEST_F(PlayerPrefsManagerTest, NewMarksGoTwelveHoursAfterTheLast) {
  constexpr int64_t HalfADay = 43200;
  NewFlagEntity marks;
  marks.Initialization();
  marks.AddNewFlag(7);
  marks.AddNewFlag(8);
  // A repeated id is not added twice, which leaves just one 7 once 8 is removed.
  marks.AddNewFlag(7);
  marks.RemoveNewFlag(8);
  EXPECT_EQ(engine::Prefs::GetText("NewFlag"), R"({"ObtainTime":1893499200,"NewFlagList":[7]})");

  // Exactly 43200 seconds have passed, and the limit must be exceeded, so the entry stays. One
  // second more deletes it.
  Restart(Noon + HalfADay);
  NewFlagEntity inTime;
  inTime.Initialization();
  EXPECT_TRUE(inTime.GetNewFlag(7));
  EXPECT_TRUE(engine::Prefs::Has("NewFlag"));

  Restart(Noon + HalfADay + 1);
  NewFlagEntity late;
  late.Initialization();
  EXPECT_TRUE(late.GetNewFlag(7)) << "for the rest of this run";
  EXPECT_FALSE(engine::Prefs::Has("NewFlag"));
}

}  // namespace
