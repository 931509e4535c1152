/*
 * Drives the story window as a player would and compares what is on screen with the window's data.
 * The tests open a place by its code, and some then alter an answer with Change or make a request
 * fail to reach states that the accounts do not offer. They cover the choice of panel and group,
 * the order of report and lists, the way back from an episode, odd episodes, the category buttons
 * and the card filter.
 */
#include "game/story/select/EpisodeSelectWindow.h"

#include "game/card/grid/CardThumbnailCellData.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/OnlineWindowTest.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/story/select/EpisodeSelectController.h"
#include "game/story/select/EpisodeSelectData.h"
#include "game/story/select/dress/EpisodeCardThumbnailGridScroller.h"
#include "game/story/select/dress/EpisodeFilter.h"

namespace {

class EpisodeSelectWindowTest : public OnlineWindowTest<EpisodeSelectWindow> {
protected:
  using Story = CorvaneServer::EpisodeStoryKind;

  // Fetched anew for each use, as the window differs from test to test.
  static EpisodeSelectData& Data() { return *Window().EpisodeSelectData(); }
  // Needs a list that has arrived; while TitleList is empty there is nothing to refer to.
  static const CorvaneServer::EpisodeGetEpisodeListResponse& Episodes() { return *Data().TitleList.Value(); }
};

TEST_F(EpisodeSelectWindowTest, ACodeChoosesPanelAndGroup) {
  Open("settled", "home");
  Fail(R"({"Path": "Episode/GetCategoryKindList", "ErrorCode": 26000})");  // would show: no list needs the categories
  // Each case has the code, the title, and the expected kind and group. Chapter 9 is not found, so
  // the default 1 is taken. "kizuna" in lower case is no kind and becomes Story, yet its group 2
  // still counts. "READ" in capitals is no report, so no reward popup may open.
  const std::tuple<std::string, std::string, Story, std::string> cases[]{
      {"episode/10", "メインストーリー", Story::Story, "1"},
      {"episode/10/3", "メインストーリー", Story::Story, "3"},  // locked
      {"episode/10/9", "メインストーリー", Story::Story, "1"},
      {"episode/Kizuna/3", "キズナストーリー", Story::Kizuna, "3"},
      {"episode/kizuna/2", "メインストーリー", Story::Story, "2"},
      {"episode/20", "キズナストーリー", Story::Kizuna, "1"},
      {"episode/30/602", "ドレスストーリー", Story::Card, "602"},
      {"episode/30/1234", "ドレスストーリー", Story::Card, "102"},
      {"episode/99/twins", "エクストラストーリー", Story::BirthDay, "twins"},
      {"episode/80/1", "エクストラストーリー", Story::CharacterSelection, "1"},
      {"episode/10/1/1", "メインストーリー", Story::Story, "1"},
      {"episode/10/1/1/READ", "メインストーリー", Story::Story, "1"}};
  for (auto& [code, title, story, group] : cases) {
    SCOPED_TRACE(code);
    Follow(code);
    player.See(title);
    EXPECT_EQ(Episodes().StoryKind, story);
    EXPECT_EQ(Episodes().ChapterId, group);
    // Preselect empties it even when the group was not found; otherwise it would also steer the
    // next list.
    EXPECT_EQ(Data().SelectedGroupId, "");
    EXPECT_FALSE(Common::PopUp().IsOpen());
  }
}

TEST_F(EpisodeSelectWindowTest, TheReportComesBeforeTheLists) {
  Open("settled", "episode/10/1/1/read");
  player.Wait("読破報酬");
  // Both lists must already know of the reading, which shows that they were requested after the
  // report.
  EXPECT_FALSE(Data().ChapterList.Value()->ChapterList.at(0)->HasUnread);
  EXPECT_TRUE(Episodes().EpisodeList.at(0)->IsRead);
}

TEST_F(EpisodeSelectWindowTest, AnEpisodeReturnsToTheListThatShowedIt) {
  Open("veteran", "home");
  // Each case has the code, the episode to tap and the code that leads back. The last is opened
  // with kind 40 but comes back with 50, as the way back goes by the kind of the episode list and
  // not by the opening code.
  const std::tuple<std::string, std::string, std::string> cases[]{
      {"episode/10/2", "ねむれない竜", "episode/10/2/2"},
      {"episode/Kizuna/4", "失敗作のたな", "episode/20/4/1/read"},
      {"episode/30/1204", "最後の招待状", "episode/30/1204/1/read"},
      {"episode/40/twins", "蒼のないしょ #2", "episode/50/twins/1/read"}};
  for (auto& [code, title, wayBack] : cases) {
    EnterHome(code);
    // The way back must still name group 2 in the first case, not this 3.
    Data().SelectedChapterId.Edit() = "3";  // as when another group was tapped and its list is not there yet
    player.Tap(title);
    EXPECT_EQ(Common::Window().TransitionCode(), wayBack);
    Settle();
  }
}

TEST_F(EpisodeSelectWindowTest, OfTwoBannersWithOneGroupIdTheKindDecides) {
  Open("settled", "episode/80/1");
  // Opening the window has used up the group, so it is set again for the changed list.
  Data().SelectedGroupId = "1";
  Change(Data().EventList, [](auto& list) {
    // A deep copy, so that the new kind does not reach the selected banner as well.
    auto other = engine::DeepCopy(Data().SelectedEvent.Value());
    other.Edit().StoryKind = Story::Tower;
    // Put in front, so that a search by group id alone would find the wrong banner first.
    list.BannerList.insert(list.BannerList.begin(), other);
  });
  EXPECT_EQ(Episodes().StoryKind, Story::CharacterSelection);
}

TEST_F(EpisodeSelectWindowTest, OddEpisodesExplainThemselvesAndKeysWorkInAnyPanel) {
  Open("regular", "episode/50/twins");
  // An episode with a key comes from the extras and is then placed in a main chapter, to show that
  // the release does not depend on the panel.
  auto withKey = Episodes().EpisodeList.at(1);
  Follow("episode/10/1");
  Change(Data().TitleList, [&](auto& list) {
    list.EpisodeList = {withKey};
    withKey.Edit().KeyReleaseStartDateTime = "そのうち";
    withKey.Edit().EpisodeReward = {};
  });
  // The episode has lost its reward, so no cell may be drawn for it.
  player.SeeNot("_rewardCell");
  player.Tap("丹のないしょ");
  Step(30);
  EXPECT_EQ(Message(), "前のクエストをクリアすると解放されます。");
  Confirm();

  // The release is refused here, and the server's own message has to reach the player.
  Fail(R"({"Path": "Episode/Release", "ErrorCode": 26000, "Message": "とどきました"})");
  player.Tap("ReleaseEpisodeButton");
  player.Tap("OK");
  player.Wait("とどきました");
}

TEST_F(EpisodeSelectWindowTest, CategoriesFollowTheServerAndAReviewHidesTheExtras) {
  Open("settled", "episode");
  Change(Data().CategoryKindList, [](auto& list) {
    // The second category is locked and the third gets the unknown kind 5. The extras button must
    // still be enabled, so an unknown entry does not stop the others.
    list.CategoryKindList[1].Edit().Button.Edit().StateKind = CorvaneServer::CommonButtonStateKind::Locked;
    list.CategoryKindList[2].Edit().CategoryKind = static_cast<CorvaneServer::EpisodeCategoryKind>(5);
  });
  player.SeeEnabled("BOND STORY", false);
  player.SeeEnabled("EXTRA STORY");
  // The first screen reads this only during its set-up, so the test goes into a list and back to
  // have the screen made again.
  Common::Data().IsReview = true;
  player.Tap("MAIN STORY");
  player.Wait("消えた灯り");
  Window().Return();
  player.Wait("MAIN STORY");
  player.SeeNot("EXTRA STORY");
  // Closing the list screen has emptied the list through ResetData.
  EXPECT_FALSE(Data().TitleList.Value().Has());
}

TEST_F(EpisodeSelectWindowTest, OnlyTheServerLocksTheExtras) {
  Open("veteran", "episode/10");
  // With the server paused, no category list can arrive. The screen must appear all the same, with
  // the lock hidden because nothing is known yet.
  Common::Server().Pause();
  Window().Return();
  Step(120);
  player.See("EXTRA STORY");
  player.SeeNot("lock in _extraButton");
  Common::Server().Resume();
  Step(30);
  player.SeeEnabled("EXTRA STORY");
  // Now the server does lock the categories, and the lock must show.
  Change(Data().CategoryKindList, [](auto& list) {
    for (auto& category : list.CategoryKindList) {
      category.Edit().Button.Edit().StateKind = CorvaneServer::CommonButtonStateKind::Locked;
    }
  });
  Step(10);
  player.See("lock in _extraButton");
}

TEST_F(EpisodeSelectWindowTest, TheFilterThinsOutTheCards) {
  Open("veteran", "episode/30");
  auto grid = engine::FindFirst<EpisodeCardThumbnailGridScroller>();
  grid->AddEpisodeFilter(Window().AddCorvaneBehaviour<EpisodeFilter>("Prefab/story/filter", Window().Transform()));
  // Picks a filter option, lets 30 steps pass and returns how many cards the grid still holds.
  auto choose = [&](const char* option) {
    player.Tap("_dropdown");
    player.Tap(option);
    Step(30);
    return grid->CardThumbnailDataList.size();
  };
  EXPECT_EQ(choose("未読エピソードありのドレス"), 6u);
  EXPECT_EQ(choose("ドレスLVMAX達成済み"), 4u);
  // The two level options split the cards between them: 4 have reached the maximum, so all but 4
  // must remain here.
  EXPECT_EQ(choose("ドレスLVMAX未達成"), Data().DressList.Value()->CardList.size() - 4);
  EXPECT_EQ(Episodes().ChapterId, "504");

  // With no cards at all, the grid says so and reading all at once is disabled.
  Change(Data().DressList, [](auto& list) { list.CardList.clear(); });
  player.See("ドレスがありません");
  player.SeeEnabled("まとめて既読", false);
}

}  // namespace
