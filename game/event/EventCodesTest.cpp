/*
 * Checks where transition codes lead, by driving the game against a test server. The first test
 * runs a table of codes through one session and compares the screen, a visible text and whether
 * reading an episode was reported. The second makes a request fail and expects the event's top
 * after the message.
 */
#include "game/event/EventWindowBase.h"
#include "game/home/HomeTest.h"

namespace {

// Schedule is the state the events are put in before the transition, Seen a text that must be
// visible afterwards, and ReportsReading whether the code makes the client call
// Episode/ReadEpisode.
struct EventCodeCase {
  const char* Code;
  int Schedule;
  const char* Screen;
  const char* Seen;
  bool ReportsReading = false;
};

using EventCodesTest = HomeTest;

TEST_F(EventCodesTest, EachCodeLeadsToAScreenAtOnce) {
  // The same code may end elsewhere under another schedule: nymphEvent/quest/1_1_1 opens the unit
  // screen under 1 but the event screen under 2. Codes naming an unknown stage, such as
  // nymphEvent/quest/none, are expected on the event screen too. The cases share a session, so
  // each starts from the window the one before it left.
  const EventCodeCase cases[]{
      {"nymphEvent", 1, "nymph_event_screen", "くすくす小道"},
      {"nymphEvent/3", 1, "nymph_event_screen", "くすくす小道"},
      {"nymphEvent/quest", 1, "nymph_event_screen", "くすくす小道"},
      {"nymphEvent/quest/1_1_1", 1, "nymph_event_unit_screen", "くすくす小道"},
      {"nymphEvent/quest/1_1_5", 1, "nymph_event_screen", "泉のうたひめ"},
      {"nymphEvent/quest/none", 1, "nymph_event_screen", "くすくす小道"},
      {"nymphEvent/episode", 1, "nymph_event_screen", "減っていく泉"},
      {"nymphEvent/episode/1/1/opening", 1, "nymph_event_screen", "くすくす小道", true},
      {"nymphEvent/episode/1/4", 3, "nymph_event_screen", "泉のうた", true},
      {"nymphEvent/quest/1_1_1", 2, "nymph_event_screen", "減っていく泉"},
      {"runeEvent/episode", 1, "rune_event_screen", "きらきら落ち葉"},
      {"runeEvent/episode/1/1", 1, "rune_event_screen", "きらきら落ち葉"},
      {"runeEvent/quest/2", 1, "rune_event_screen", "流れ星のあと"},
      {"runeEvent/quest/9/none", 1, "rune_event_screen", "きらきら落ち葉"},
      {"runeEvent/quest/1/1_1_1", 1, "rune_event_unit_screen", "きらきら落ち葉"},
      {"runeEvent/quest/1/1_1_1", 3, "rune_event_screen", "法珠生成可能 : "},
      {"towerEvent", 1, "tower_event_screen", "プロローグ"},
      {"towerEvent/episode", 1, "tower_event_screen", "プロローグ"},
      {"towerEvent/episode/1/1", 1, "tower_event_screen", "プロローグ", true},
      {"towerEvent/quest/1_1_1", 1, "tower_event_unit_screen", "1階"},
      {"towerEvent/quest/1_1_1", 2, "tower_event_screen", "プロローグ"},
      {"boxGachaEvent/9_1", 1, "box_gacha_event_screen", "わたあめ通り"},
      {"boxGachaEvent/9_1/quest/", 1, "box_gacha_event_screen", "わたあめ通り"},
      {"boxGachaEvent/9_1/quest/none", 1, "box_gacha_event_screen", "わたあめ通り"},
      {"boxGachaEvent/9_1/quest/1_1_2", 1, "box_gacha_event_unit_screen", "消費スタミナ"},
      {"boxGachaEvent/9_1/boss", 1, "box_gacha_event_screen", "ねぼすけ竜モグ"},
      {"boxGachaEvent/9_1/boss/2_1_1", 1, "box_gacha_event_unit_screen", "消費デーモンコア"},
      {"boxGachaEvent/9_1/boss/2_1_3", 1, "box_gacha_event_screen", "ねぼすけ竜モグ"},
      {"boxGachaEvent/9_1/itemGacha", 1, "box_gacha_event_screen", "1箱目ラインナップ"},
      {"boxGachaEvent/9_1/episode", 1, "box_gacha_event_screen", "わたあめ通り"},
      {"boxGachaEvent/9_1/episode/1/3", 3, "box_gacha_event_screen", "アイテム交換可能", true},
      {"boxGachaEvent/9_1/boss/2_1_1", 2, "box_gacha_event_screen", "1箱目ラインナップ"},
  };
  Begin("regular");
  _server->Control(R"({"ClearEvent": {"Kind": 9, "Stage": "1_1_2"}})");
  EnterHome("card");
  for (const EventCodeCase& one : cases) {
    SCOPED_TRACE(one.Code);
    // All four kinds get the case's schedule, so the table needn't say which kind a code belongs
    // to.
    for (int kind : {3, 4, 6, 9}) {
      _server->Control(R"({"Schedule": {"Kind": )" + std::to_string(kind) + R"(, "Schedule": )" +
                       std::to_string(one.Schedule) + "}}");
    }
    Fail(R"({"Path": "Episode/ReadEpisode"})");  // harmless; it waits until that action comes
    Common::Window().Transit(TransitionCode(one.Code));
    player.Pass(4);
    // An assertion rather than an expectation, since the lines below use the window.
    auto window = engine::As<EventWindowBase>(Common::Window().CurrentWindow());
    ASSERT_TRUE(window && window->IsReady());
    EXPECT_EQ(window->CurrentScreenName(), one.Screen);
    player.See(one.Seen);
    // The planted failure is used up when the action is called. If the server's answer no longer
    // lists it, the reading was reported; if it is still listed, no call was made.
    EXPECT_EQ(_server->Control("{}").find("Episode/ReadEpisode") == std::string::npos, one.ReportsReading);
  }
}

// Here the request for the tower fails, so the stage in the code can't be opened. The text awaited
// at the end is the one the plain towerEvent code shows in the table above.
TEST_F(EventCodesTest, AQuestCodeWithoutAnAnswerShowsTheTop) {
  Begin("regular");
  EnterHome("card");
  Fail(R"({"Path": "Tower", "ErrorCode": 26000, "Message": "塔は点検中です"})");
  Common::Window().Transit(TransitionCode("towerEvent/quest/1_1_1"));
  player.Wait("塔は点検中です");
  Confirm();
  player.Wait("プロローグ");
}

}  // namespace
