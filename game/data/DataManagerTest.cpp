/*
 * Checks the session state by feeding it server answers and moving time by hand. Answer sets the
 * Response property directly, so the manager applies a common part without a request, while Wait
 * steps the application in slices of at most ten seconds. Most expected values follow from the
 * server time given in the answer and the seconds stepped since. Other cases log in, enter the
 * home screen and read the message shown there.
 */
#include "game/data/DataManager.h"

#include "engine/app/Frame.h"
#include "engine/render/Screen.h"
#include "game/data/SettingController.h"
#include "game/data/SettingManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/toast/ToastManager.h"
#include "game/net/OnlineTest.h"
#include "game/net/records/CommonResponse.h"

namespace {

using engine::DateTime;

class DataManagerTest : public OnlineTest {
protected:
  // As if the server had answered so.
  static void Answer(const std::string& commonResponse) {
    // The text becomes the common part of an envelope, because that is the part the manager
    // applies.
    auto envelope = engine::Json::Read<CorvaneServer::Response>(R"({"CommonResponse":)" + commonResponse + "}");
    Common::Data().Response.Set(engine::Rec<CorvaneServer::Response>::New(envelope));
  }
  static void Wait(float seconds) {
    // 25 seconds become steps of 10, 10 and 5, so the per-frame streams run several times on the
    // way.
    for (; seconds > 0; seconds -= 10) engine::App::Step(std::min(seconds, 10.0f));
  }
  static DateTime Noon(float seconds = 0) { return DateTime(2030, 1, 1, 12) + engine::TimeSpan::FromSeconds(seconds); }
};

TEST_F(DataManagerTest, ClockIsThatOfTheLastAnswer) {
  DataManager& data = Common::Data();
  // Set before the login, so that the login already brings this time.
  _server->Control(R"({"Time":"2031-06-01 08:00:00"})");
  LogIn();
  DateTime start = data.Now();
  EXPECT_EQ(start.Format("yyyy-MM-dd HH:mm"), "2031-06-01 08:00");
  Wait(7200);
  EXPECT_EQ((data.Now() - start).TotalSeconds(), 7200);
  // An answer without a server time must leave the offset as it was.
  Answer("{}");
  EXPECT_EQ((data.Now() - start).TotalSeconds(), 7200);
  Answer(R"({"ServerTime":"2031-06-01 10:30:00"})");
  EXPECT_EQ(data.Now(), DateTime(2031, 6, 1, 10, 30));
}

TEST_F(DataManagerTest, StaminaComesBackPointByPoint) {
  UserQuestStaminaData& stamina = Common::Data().User().QuestStamina;
  Answer(R"({"ServerTime":"2030-01-01 12:00:00","Header":{"QuestStamina":{"IsUpdate":true,"Stamina":5,"Max":10,)"
         R"("RecoverMax":99,"RecoveredTime":"2030-01-01 11:57:00","RecoverInterval":300}}})");
  // The last point came at 11:57 and the interval is 300 seconds, so the next is due at 12:02, in
  // 120 seconds. Five points are missing up to Max, hence four more intervals: 1320 seconds in
  // all. RecoverMax, at 99, plays no part.
  EXPECT_EQ(stamina.GetRecoverTotalSecond(), 120 + 300 * 4);
  EXPECT_TRUE(stamina.CanRecovery());
  // Stops at 12:01:50, ten seconds before the point is due.
  Wait(110);
  Answer(R"({"Header":{"QuestStamina":{"Stamina":1}}})");
  EXPECT_EQ(stamina.CurrentStamina.Value(), 5) << "a part without its mark changes nothing";
  Wait(10);
  EXPECT_EQ(stamina.CurrentStamina.Value(), 6);
  // After the point of 12:02 the next one is due at 12:07, 420 seconds past noon.
  EXPECT_EQ(stamina.RecoveryTime, Noon(420));
  // Battles stop the game time.
  engine::Time::SetScale(0);
  // Three hours hold 36 intervals, yet the count stops at Max. The moment of full stamina, 12:22,
  // is then long past, which makes the remaining total negative.
  Wait(3 * 3600);
  EXPECT_EQ(stamina.CurrentStamina.Value(), 10);
  EXPECT_FALSE(stamina.IsNotMax());
  EXPECT_LT(stamina.GetRecoverTotalSecond(), 0);
}

TEST_F(DataManagerTest, StaminaComesBackWhileTheComputerSleeps) {
  UserQuestStaminaData& stamina = Common::Data().User().QuestStamina;
  Answer(R"({"ServerTime":"2030-01-01 12:00:00","Header":{"QuestStamina":{"IsUpdate":true,"Stamina":2,"Max":50,)"
         R"("RecoveredTime":"2030-01-01 12:00:00","RecoverInterval":300}}})");
  // The clock jumps an hour at once. The single frame after it must make up for 3600 / 300 = 12
  // points, taking 2 to 14.
  engine::detail::MoveManualClock(engine::TimeSpan::FromSeconds(3600).TotalMicroseconds());  // no frame passes
  Step();
  EXPECT_EQ(stamina.CurrentStamina.Value(), 14);
}

TEST_F(DataManagerTest, StaminaCatchesUpAfterAPause) {
  struct Case {
    std::string RecoveredTime;
    int Interval;
    // From 11:43:20 to noon are 1000 seconds, three whole intervals, so 2 becomes 5. Ten hours
    // would bring 120 points and are capped at 10. Four minutes are less than one interval and
    // bring none. An interval of 0 brings none either, however long the pause.
    int Stamina;
  } cases[] = {{"11:43:20", 300, 5}, {"02:00:00", 300, 10}, {"11:56:00", 300, 2}, {"02:00:00", 0, 2}};
  UserPvpStaminaData& stamina = Common::Data().User().PvpStamina;
  for (const Case& c : cases) {
    Answer(R"({"ServerTime":"2030-01-01 12:00:00","Header":{"ArenaStamina":{"IsUpdate":true,"Stamina":2,"Max":10,)"
           R"("RecoveredTime":"2030-01-01 )" +
           c.RecoveredTime + R"(","RecoverInterval":)" + std::to_string(c.Interval) + "}}}");
    // Reckons at once, without a frame in between.
    stamina.UpdateForce();
    EXPECT_EQ(stamina.CurrentStamina.Value(), c.Stamina) << c.RecoveredTime;
  }
  Step();
  EXPECT_EQ(stamina.CurrentStamina.Value(), 2) << "without an interval only the server brings points back";
}

TEST_F(DataManagerTest, HeaderTellsWhatThePlayerOwns) {
  UserDataHolder& user = Common::Data().User();
  // Starts at -1 so that the 0 expected below proves that subscribing delivers a value at once.
  int bellChanges = 0, gachaTickets = -1;
  user.Bell.Changes().Subscribe(engine::App::Owner(), [&] { bellChanges++; });
  user.ExtUserAmountAsObservable("item_200", "7").Subscribe(engine::App::Owner(), [&](int n) { gachaTickets = n; });
  EXPECT_EQ(gachaTickets, 0);
  // The same answer comes twice, and the single bell change expected below shows that an equal
  // amount is not announced again.
  for (int answer = 0; answer < 2; answer++) {
    Answer(R"({"Header":{"Bell":{"IsUpdate":true,"Amount":500},)"
           R"("Jewel":{"IsUpdate":true,"TotalJewel":30,"PaymentJewel":10},)"
           R"("CharacterMedal":{"IsUpdate":true,"CharacterMedalList":[{"MoukoId":"3","Amount":8}]},)"
           R"("EventShopCurrency":{"IsUpdate":true,"CurrencyList":[{"MoukoId":"1","Amount":9}]}}})");
  }
  // This kind is not part of the answer, so its amount is set directly.
  user.SetCurrentExtUserAmount("item_200", "7", 4);
  EXPECT_EQ(bellChanges, 1);
  EXPECT_EQ(gachaTickets, 4);
  // For item_101, id 1 gives the paid jewels and id 2 the total. For item_116, the amount listed
  // under 1 is also found when asking for 5.
  struct Case {
    const char* Kind;
    const char* Id;
    int Amount;
  } cases[] = {{"item_101", "1", 10}, {"item_101", "2", 30}, {"item_102", "1", 500}, {"item_106", "3", 8},
               {"item_106", "4", 0},  {"item_116", "5", 9},  {"item_200", "7", 4},   {"vexapt", "1", 0}};
  for (const Case& c : cases) EXPECT_EQ(user.GetCurrentUserAmount(c.Kind, c.Id), c.Amount) << c.Kind << c.Id;
  // Has to be checked before the unknown kind is asked for, since that request logs this very
  // message.
  EXPECT_FALSE(HasLogged("ショップ対象通貨が実装されていません"));
  EXPECT_EQ(user.GetCurrentUserAmount("item_999", "1"), 0);
  EXPECT_TRUE(HasLogged("ショップ対象通貨が実装されていません"));
}

TEST_F(DataManagerTest, AStreamOfAnAmountMayOutliveTheSession) {
  Common::Data().User().SetCurrentExtUserAmount("item_200", "7", 4);
  engine::Stream<int> amounts = Common::Data().User().ExtUserAmountAsObservable("item_200", "7");
  Common::Cleanup();
  Step();
  int amount = 0;
  // Subscribes only after the cleanup, so the stream itself must still reach the amount.
  amounts.Subscribe(engine::App::Owner(), [&](int value) { amount = value; });
  EXPECT_EQ(amount, 4);
}

TEST_F(DataManagerTest, AClockMayOutliveTheSessionAndStandsStillThen) {
  float rest = 0;
  // The subscription belongs to the application, not to the manager, and so is still there after
  // Clean.
  Common::Data()
      .Countdown(Common::Data().Now() + engine::TimeSpan::FromSeconds(60))
      .Subscribe(engine::App::Owner(), [&](float now) { rest = now; });
  Wait(10);
  DataManager::Clean();
  Wait(1);
  float last = rest;
  // Only 21 of the 60 seconds have passed by now, so the value does not stand still because the
  // countdown ran out.
  Wait(10);
  EXPECT_EQ(rest, last);
}

// The record is fetched once before the loop, and each new quality must show through that same
// pointer. The kinds run 1, 2, 3 with one notice each, so the count of notices equals the kind.
// All three sizes keep a shape of about 16 to 9.
TEST_F(DataManagerTest, QualitiesChangeOneRecordAndKeepTheShapeOfTheWindow) {
  auto quality = Common::Data().CurrentQuality.Value();
  int notices = 0;
  Common::Data().CurrentQuality.Changes().Subscribe(engine::App::Owner(), [&] { notices++; });
  for (auto [kind, width, height, samples] : {std::tuple{1, 2276, 1280, 4}, {2, 1138, 640, 2}, {3, 853, 480, 1}}) {
    Common::Setting().SettingData.GraphicQuality = Common::Setting().SettingData.EffectQuality = kind;
    Common::Data().ApplyGameQuality();
    EXPECT_EQ(notices, kind);
    EXPECT_EQ(static_cast<int>(quality->EffectQualitySetting.QualityKind), kind);
    EXPECT_EQ(std::tuple(engine::Screen::Width(), engine::Screen::Height(), engine::Screen::MultiSample()),
              std::tuple(width, height, samples));
  }
}

TEST_F(DataManagerTest, UnlockedContentsAreToldOneByOne) {
  LogIn();
  EnterHome();
  DataManager& data = Common::Data();
  Answer(R"({"UnlockedContentsList":[{"PopupMessage":""}]})");
  Step();
  EXPECT_EQ(data.UnLockMessageCount(), 1) << "it waits for one that says something";
  Answer(R"({"UnlockedContentsList":[{"PopupMessage":"一つ目"},{"PopupMessage":"二つ目"}]})");
  // An answer without a list must neither add a notice nor drop the waiting ones.
  Answer("{}");
  Step();
  EXPECT_EQ(Message(), "一つ目");
  Confirm();
  Step();
  EXPECT_EQ(Message(), "二つ目");
  Confirm();
  Step();
  EXPECT_EQ(Message(), "");
  // The entry without a text has gone as well, although it was never shown.
  EXPECT_EQ(data.UnLockMessageCount(), 0);
}

TEST_F(DataManagerTest, AnUnlockNoticeWaitsForTheEndOfABattleAndComesBackUntilItIsConfirmed) {
  LogIn();
  EnterHome();
  Common::Toast().Playable = false;  // as from the way into a battle to its result
  Answer(R"({"UnlockedContentsList":[{"PopupMessage":"新しいお知らせ"}]})");
  Step();
  EXPECT_EQ(Message(), "");
  Common::Toast().Playable = true;
  Step();
  EXPECT_EQ(Message(), "新しいお知らせ");
  // Entering the home screen anew brings the unconfirmed notice back each time; only Confirm
  // removes it.
  for (int change = 0; change < 2; change++) {
    EnterHome();
    EXPECT_EQ(Message(), "新しいお知らせ");
  }
  Confirm();
  Step();
  EXPECT_EQ(Message(), "");
  EXPECT_EQ(Common::Data().UnLockMessageCount(), 0);
}

TEST_F(DataManagerTest, AutoQuestRestsInTheArenaAndEndsWithAnError) {
  DataManager& data = Common::Data();
  data.SetIsAutoQuest(true);
  // No kind of battle has been set yet, so this also relies on a new manager starting with the
  // quest kind.
  EXPECT_TRUE(data.IsAutoQuest());
  data.BattleKind = Define::Battle::BattleKind::Sabbath;
  EXPECT_FALSE(data.IsAutoQuest());
  data.BattleKind = Define::Battle::BattleKind::Quest;
  LogIn();
  // Between two battles, with the picture at its lowest.
  SettingManager& settings = Common::Setting();
  // Takes the snapshot to which the settings are later rolled back, and notes its value for the
  // comparison.
  int own = settings.Controller()->SaveCache(settings.SettingData).GraphicQuality;
  settings.SettingData.GraphicQuality = 3;
  // This mark alone makes the error path restore the settings.
  data.AutoQuestTempSettings.IsUpdate = true;
  Fail(R"({"ErrorCode":26005})");
  // The failing answer has to lead to the clean-up by itself; the test does not call it directly.
  Server::Instance().Post("Setting");
  Step();
  EXPECT_FALSE(data.IsAutoQuest());
  EXPECT_EQ(settings.SettingData.GraphicQuality, own);
}

}  // namespace
