/*
 * Checks the events by reading the calls that the recorder logged under "analytics". One test
 * plays a stage of several quest kinds and compares the complete list of new calls; the other sets
 * user ids and looks at the end of the last call. TakeCalls remembers how far the log has been
 * read, so each case sees its own events alone.
 */
#include "game/boot/AnalyticsTrackHelper.h"

#include "engine/services/Recorder.h"
#include "game/boot/AnalyticsUtility.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"
#include "game/framework/FrameworkTest.h"
#include "game/net/records/Battle.h"

namespace {

using CorvaneServer::QuestKind;

class AnalyticsTrackHelperTest : public FrameworkTest {
protected:
  // The calls since the last time.
  static Lines TakeCalls() {
    // Static, so the position outlasts a single test. A log shorter than the position must have
    // been started afresh, and reading then begins at 0 again.
    static size_t taken;
    Lines calls = engine::Recorder::Calls("analytics");
    if (taken > calls.size()) taken = 0;
    // std::exchange stores the new length and hands back the old one: with 3 taken and 5 logged,
    // the first 3 are erased, 2 are returned and taken becomes 5.
    calls.erase(calls.begin(), calls.begin() + static_cast<ptrdiff_t>(std::exchange(taken, calls.size())));
    return calls;
  }
};

TEST_F(AnalyticsTrackHelperTest, NamesTheQuestThatIsPlayed) {
  AnalyticsUtility::Setup(false);
  // Throws away what was logged up to here, including calls from Setup, so the first case starts
  // clean.
  TakeCalls();
  struct Case {
    QuestKind Kind;
    std::string StageId;
    Lines Events;
  };
  // Besides the usual ids, the cases cover a main quest id with too few parts, which leaves the
  // general event alone, and a kind that sends nothing.
  const Case cases[] = {
      {QuestKind::Main,
       "1_1_5",
       {"クエスト_【完了】メインストーリー_プレイ",
        R"(クエスト_【完了】メインストーリー_ノーマル_プレイ, {"Id":"0105"})"}},
      {QuestKind::Main,
       "3_2_7",
       {"クエスト_【完了】メインストーリー_プレイ",
        R"(クエスト_【完了】メインストーリー_ハード_プレイ, {"Id":"0307"})"}},
      {QuestKind::Main, "1_2", {"クエスト_【完了】メインストーリー_プレイ"}},
      {QuestKind::Tower,
       "a_b_2_15",
       {"クエスト_【完了】zirazav", R"(クエスト_【完了】zirazav_ハード, {"Floor":"15"})"}},
      {QuestKind::BoxGacha, "x", {R"(クエスト_【完了】ボックスガチャイベント_バトル, {"Id":"quest"})"}},
      {QuestKind::RuneEvent, "x", {R"(クエスト_【完了】法珠生成イベント_バトル, {"Id":"quest"})"}},
      {QuestKind::NymphEvent, "x", {}}};
  for (const Case& one : cases) {
    engine::Rec<CorvaneServer::QuestBattleStageMasterResponse> stage;
    stage.Edit() = {.QuestKind = one.Kind, .QuestId = "quest", .StageId = one.StageId};
    AnalyticsUtility::TrackHelper()->PlayQuest(stage);
    Lines expected;
    for (auto& event : one.Events) expected.push_back("Track(" + event + ")");
    EXPECT_EQ(TakeCalls(), expected) << one.StageId;
  }
}

TEST_F(AnalyticsTrackHelperTest, LeavesOutOnePlayerInFive) {
  AnalyticsUtility::Setup(false);
  for (auto& [userId, target] : std::map<std::string, std::string>{
           {"10000000", "0"}, {"10000001", "0"}, {"10000002", "1"}, {"10000009", "1"}, {"", "1"}}) {
    Common::PlayerPrefs().SetMyUserId(userId);
    AnalyticsUtility::TrackHelper()->SetIsAnalyticsTarget();
    // The comma and space belong to the comparison, so the whole last argument has to match and
    // not just its final digit.
    EXPECT_TRUE(engine::Recorder::Calls("analytics").back().ends_with(", " + target + ")")) << userId;
  }
}

}  // namespace
