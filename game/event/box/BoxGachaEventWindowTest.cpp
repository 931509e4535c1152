/*
 * Plays through the event window against a test server and checks what the player sees and hears.
 * Open brings a player with prepared server state straight to one panel by a transition code; the
 * cases then tap, step and look. Several also read the event data, to tell an answer that has not
 * come from one that is not shown yet.
 */
#include "engine/testing/ExpectedErrors.h"
#include "engine/ui/LayoutGroups.h"
#include "game/event/box/BoxGachaEventData.h"
#include "game/home/HomeTest.h"

namespace {

class BoxGachaEventWindowTest : public HomeTest {
protected:
  void Open(const std::string& way, const std::string& order) {
    Begin("veteran");
    // The order is given before the window opens, so that the first answers already follow it.
    _server->Control(order);
    EnterHome("boxGachaEvent/9_1/" + way);
  }
  // The drawn counts add up to 1 + 4 + 10 + 15 + 20 = 50, which leaves nothing in box 3.
  static constexpr const char* EmptyLastBox = R"({"PrizeBox": {"Number": 3, "Drawn":
      {"item_109:1": 1, "item_101:2": 4, "item_108:1": 10, "item_107:2": 15, "item_102:1": 20}}})";
};

TEST_F(BoxGachaEventWindowTest, APanelThatIsWantedInMidSlideFollowsAtItsEnd) {
  Open("itemGacha", R"({"ClearEvent": {"Kind": 9, "Stage": "1_1_2"}})");
  player.Tap("quest_tab");
  Step(3);
  player.Tap({771, 86});  // the boss's tab, at once
  Step(3);
  // With the answer known to be here, a quest panel that is still visible shows that its slide is
  // being finished first.
  ASSERT_TRUE(engine::FindFirst<BoxGachaEventData>()->BossBattleListResponse.Value().Has());
  player.See("quest_panel");
  player.Pass(1);
  player.See("ねぼすけ竜モグ");
  player.SeeNot("quest_panel");
}

TEST_F(BoxGachaEventWindowTest, ATabWhoseAnswerFailedCanBeTappedAgain) {
  Open("quest", "{}");
  Fail(R"({"Path": "BoxGachaEvent/GetGachaDetail", "ErrorCode": 26000, "Message": "準備中です"})");
  player.Tap("gacha_tab");
  Confirm();
  player.Tap("gacha_tab");
  player.Wait("1箱目ラインナップ");
}

TEST_F(BoxGachaEventWindowTest, AnEmptyResultShowsNoPopupAndAnEmptyLastBoxCannotBeDrawn) {
  Open("itemGacha", R"({"PrizeBox": {"Number": 3}})");
  // The box is emptied behind the screen's back, so draw_2 can still be tapped and the draw
  // returns nothing.
  _server->Control(EmptyLastBox);
  player.Tap("draw_2");
  player.Pass(1);
  player.SeeNot("アイテムガチャ結果");
  player.See("1箱 in draw_1");
  player.SeeEnabled("draw_1", false);
  // A flag left set would keep the result popup from being closed later.
  EXPECT_FALSE(engine::FindFirst<BoxGachaEventData>()->IsPlayingGachaResultSequence);
}

TEST_F(BoxGachaEventWindowTest, TheCharacterPlaysAWaitingActionOnce) {
  Open("quest", "{}");
  player.Wait("ちょうちん横丁");
  auto data = engine::FindFirst<BoxGachaEventData>();
  auto action = data->TopResponse.Value()->CharacterEvent->Click.front();
  // The first speech has to be over, or it could be mistaken for the action set below.
  player.WaitGone("speech");
  data->CurrentAction.Set(action);
  player.Wait("一回まわしていかへん");
  EXPECT_TRUE(StepUntil([&] { return !data->CurrentAction.Value().Has(); }));
}

// That quest is not among ours.
TEST_F(BoxGachaEventWindowTest, TheCollaborationAsksForItsOwnMusic) {
  Begin("regular");
  EnterHome("card");
  engine::ExpectError("InvalidRequest");
  Common::Window().Transit(TransitionCode("boxGachaEvent/9_4/quest"));
  player.Wait("タイトルに戻ります");
  // The window picks the music while it reads the code, before the server refuses the quest, so it
  // is heard in spite of the error.
  player.Hear("sound_bgm_collabo_event_outgame_stg_01");
  player.HearNot("sound_bgm_box_event");
}

TEST_F(BoxGachaEventWindowTest, ALineupThatStandsStillIsNotLaidOutAgain) {
  Open("itemGacha", "{}");
  player.Tap("1箱目ラインナップ");
  player.Wait("50/50");
  player.Pass(1);
  // Refresh must return false for live groups once a second has passed without a change.
  for (auto& group : engine::FindAll<engine::LayoutGroup>()) EXPECT_FALSE(group->IsLive() && group->Refresh());
}

}  // namespace
