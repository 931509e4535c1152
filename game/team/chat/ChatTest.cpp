/*
 * Checks the chat from the measuring of a single row up to whole exchanges with the test server.
 * Enter logs in under a named situation and picks out the window, its data, the post panel and the
 * list; Open then shows the screen in the current window. Tests change the server's state through
 * Control and let time run with Step or PassSeconds before they look at rows, data and scroll
 * position. Nothing arrives without such steps, so the order of change, wait and check matters.
 */
#include "engine/net/AnswerDelay.h"
#include "engine/text/Font.h"
#include "game/core/define/Chat.h"
#include "game/framework/window/MainCanvas.h"
#include "game/net/OnlineTest.h"
#include "game/team/chat/ChatController.h"
#include "game/team/chat/ChatData.h"
#include "game/team/chat/ChatInputPanel.h"
#include "game/team/chat/ChatPostPanel.h"
#include "game/team/chat/ChatPostScroller.h"
#include "game/team/chat/ChatPostScrollerData.h"
#include "game/team/chat/ChatScreen.h"
#include "game/team/chat/ChatTimeUtility.h"
#include "game/team/chat/ChatWindow.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

namespace {

std::string Repeated(const std::string& text, int count) {
  std::string all;
  for (int i = 0; i < count; i++) all += text;
  return all;
}

class ChatTest : public OnlineTest {
protected:
  void Enter(const std::string& situation) {
    LogInAs(situation);
    Common::PlayerPrefs().SetMyUserId("10000001");
    EnterHome();
    _window = Common::MainCanvas().ChatWindow();
    _data = _window->ChatData();
    _panel = _window->ChatScreen()->SceneObject()->GetBelow<ChatPostPanel>(true).at(0);
    _list = _panel->SceneObject()->GetBelow<CorvaneEnhancedScroller>(true).at(0);
  }
  void Open() {
    _window->ChatScreen()->ShowPanel(Common::Window().CurrentWindow()->RectTransform());
    Step(20);
  }
  const std::vector<ChatPostScroller::Row>& Rows() const { return _panel->PostScroller()->Rows(); }
  // Runs in quarter seconds, four steps to a second: 61 seconds take 244 steps.
  static void PassSeconds(int seconds) {
    for (int i = 0; i < 4 * seconds; i++) engine::App::Step(0.25f);
  }

  engine::Ref<ChatWindow> _window;
  engine::Ref<ChatData> _data;
  engine::Ref<ChatPostPanel> _panel;
  engine::Ref<CorvaneEnhancedScroller> _list;
};

// Each line adds 28 to the bubble, and a row of another player has 32 more for the name: two lines
// give 64, or 96 with the name. A typed break after a full line must not add an empty one, while
// two breaks in a row must keep theirs. The last case ends in a sign of four UTF-8 bytes, which
// has to move down whole.
TEST_F(ChatTest, RowsAreWrappedAndMeasured) {
  struct Case {
    std::string Text, Wrapped;
    SenderKind Sender;
    float Bubble, Cell;
  };
  std::string full = Repeated("あ", 15);  // 14 wide each: the sixteenth passes 216
  const Case cases[] = {{"はい", "はい", SenderKind::Myself, 36, 36},
                        {full, full, SenderKind::Others, 36, 68},
                        {full + "い", full + "\nい", SenderKind::Myself, 64, 64},
                        {full + "\nい", full + "\nい", SenderKind::Others, 64, 96},
                        {"あ\n\nい", "あ\n\nい", SenderKind::Myself, 92, 92},
                        {full + "𠮷", full + "\n𠮷", SenderKind::Myself, 64, 64}};
  for (const Case& one : cases) {
    ChatPostScrollerData row{.SenderKind = one.Sender, .Message = one.Text};
    row.RegulateCellView(*engine::Resources::Load<engine::Font>("Font/body"));
    EXPECT_EQ(std::tie(row.Message, row.FillingHeight, row.CellHeight), std::tie(one.Wrapped, one.Bubble, one.Cell));
  }
}

TEST_F(ChatTest, TimesAreWrittenByTheirDay) {
  EXPECT_TRUE(ChatTimeUtility::IsSameDay("2030-01-02 00:00:00", "2030/01/02 23:59"));
  // Equal texts are still not the same day when neither can be read as a time.
  EXPECT_FALSE(ChatTimeUtility::IsSameDay("soon", "soon"));
  EXPECT_EQ(ChatTimeUtility::GetDisplayTime(engine::DateTime::Now().Format("yyyy-MM-dd") + " 09:05:00"), "09:05");
  EXPECT_EQ(ChatTimeUtility::GetDisplayTime("2029-03-04 09:05:00"), "2029/03/04");
  EXPECT_EQ(ChatTimeUtility::GetDisplayTime("soon"), "soon");
}

// Writes one letter for each answer, u for the unread count, l for the posts and s for the stamps,
// and compares the letters of each span of time. While the chat is closed the count is asked for
// once a minute; while it is open the posts are asked for instead.
TEST_F(ChatTest, TheServerIsAskedByThreeTimers) {
  Enter("teamless");
  std::string asked;
  Common::Data().Response.Changes().Subscribe(engine::App::Owner(), [&](const auto& answer) {
    if (answer->ChatGetUnreadCountResponse.Has()) asked += "u";
    if (answer->ChatGetMessageListResponse.Has()) asked += "l";
    if (answer->ChatGetStampListResponse.Has()) asked += "s";
  });
  auto askedWithin = [&](int seconds) {
    PassSeconds(seconds);
    // Taking the letters also empties them, so each span sees only its own answers.
    return std::exchange(asked, "");
  };
  EXPECT_EQ(askedWithin(280), "");
  _server->Control(R"({"JoinTeam":"1"})");
  EXPECT_EQ(askedWithin(30), "uu") << "a new member is asked for once more";
  _server->Control(R"({"Chat":["やあ","どうも"]})");
  EXPECT_EQ(askedWithin(120), "uu");
  EXPECT_EQ(_data->UnreadCount.Value(), 2);
  Open();
  // The first l and s come from the opening itself, the other two from the minutes that pass
  // within 130 seconds.
  EXPECT_EQ(askedWithin(130), "lsll");
  _window->ChatScreen()->Hide();
  EXPECT_EQ(askedWithin(60), "u");
  EXPECT_EQ(_data->UnreadCount.Value(), 0);
}

TEST_F(ChatTest, DatesStandBetweenDaysAndUnreadableTimesAreLeftOut) {
  Enter("regular");
  ChatPosts posts;
  for (const char* time : {"2030-01-01 23:59:00", "2030-01-02 00:00:00", "2030-01-02 09:00:00", "?", "2030-01-04 1:00"})
    posts.emplace_back().Edit() = {
        .MessageId = static_cast<int>(posts.size()) + 10, .Text = "あ", .PostDateTime = time};
  _panel->PostScroller()->SetData(posts);
  std::vector<int> ids;
  for (auto& row : Rows()) ids.push_back(row->PostId);
  // A date, with id -1, stands only where the day changes: before 11 and before 14. The first post
  // gets none, and 13 is missing because its time is unreadable.
  EXPECT_EQ(ids, (std::vector{10, -1, 11, 12, -1, 14}));

  _panel->PostScroller()->AddLocalMessage("い");
  _data->ChatGetMessageKind = CorvaneServer::ChatGetMessageKind::Next;
  _panel->PostScroller()->SetData({posts[3]});
  // The local row goes with the new data, and the only post in that data has no readable time.
  EXPECT_TRUE(Rows().empty());
}

TEST_F(ChatTest, AnOlderPageComesOnceAndLeavesTheViewWhereItIs) {
  Enter("regular");
  Open();
  EXPECT_TRUE(_list->IsBottom(1));
  _list->SetScrollPosition(100);
  // Keeps the shared pointer itself. The later comparison is of pointers, so it holds only if the
  // same row object is still in view.
  ChatPostScroller::Row inView = Rows()[_list->FirstVisibleIndex()];
  _window->ChatController()->GetPrevPostList(_data->EarliestPostId);  // as on a slow line
  Step(20);
  // A page taken in twice would make the number larger.
  EXPECT_EQ(_data->PostList.Value()->Posts.size(), 40u);
  EXPECT_EQ(Rows()[_list->FirstVisibleIndex()], inView) << "nor is it measured again";

  // The request is still under way when the screen hides, so its answer arrives at a closed chat.
  _window->ChatController()->GetPostList();
  _window->ChatScreen()->Hide();
  _server->Control(R"({"Chat":["やあ"]})");
  Step(20);
  EXPECT_EQ(_data->LatestPostId, ChatData::NoPostId) << "an answer after the closing is dropped";
}

// Looks after every single frame, since a jump that is put right one frame later would pass a
// check at the end. It covers a change of the input area, a confirmed post with another player's
// post before it, and a confirmation that arrives during a scroll.
TEST_F(ChatTest, TheLastPostNeverLeavesItsPlaceForAFrame) {
  Enter("regular");
  Open();
  auto input = _panel->SceneObject()->GetBelow<ChatInputPanel>().at(0);
  for (ChatInputState state : {ChatInputState::StampSelecting, ChatInputState::Default}) {
    input->InputState.Set(state);
    for (int frame = 0; frame < 5; frame++) {
      Step(1);
      EXPECT_TRUE(_list->IsBottom(1)) << static_cast<int>(state) << " " << frame;
    }
  }

  _server->Control(R"({"Chat":["やあ"]})");
  // Holds the answers back, so that the local row is on screen for a while before the confirmed
  // post replaces it.
  engine::SetAnswerDelay([](auto&) { return 0.5f; });  // seconds
  _panel->SendInputMessage("こんばんは");
  Step(20);
  for (int frame = 0; frame < 60; frame++) {
    EXPECT_TRUE(_list->IsBottom(1)) << "the other post comes in above";
    Step(1);
  }
  EXPECT_NE(Rows().back()->PostId, Define::Chat::LocalPostId);
  EXPECT_EQ(Rows()[Rows().size() - 2]->Message, "やあ");

  _server->Control(R"({"Chat":["やあ"]})");
  _panel->SendInputMessage("おやすみ");
  Step(5);
  _list->SetScrollPosition(_list->ScrollSize() - 40);  // a chat of few posts is longer on its way
  _list->JumpToBottom(engine::ListTween::EaseOutExpo, 5);
  // Stops at the first frame in which the confirmed post has replaced the local row, or gives up
  // after 100.
  for (int frame = 0; frame < 100 && Rows().back()->PostId == Define::Chat::LocalPostId; frame++) Step(1);
  // The list jumps only from the next frame on.
  Step(1);
  EXPECT_TRUE(_list->IsBottom(1));
}

// The post itself gets through and only the fetching of the list is cut. The local row then stays,
// no error is shown, and the wait for the answer is over, so the next regular request can bring in
// the confirmed post.
TEST_F(ChatTest, APostWhoseListFailsComesWithTheNextTick) {
  Enter("regular");
  Open();
  Fail(R"({"Path":"Chat/GetMessageList","IsCut":true})");
  _panel->SendInputMessage("こんばんは");
  Step(30);
  EXPECT_EQ(Rows().back()->PostId, Define::Chat::LocalPostId);
  EXPECT_FALSE(_data->IsWaitingPostResponse);
  EXPECT_EQ(Message(), "");
  // Just over a minute, enough for one tick of the timer for posts.
  PassSeconds(61);
  EXPECT_EQ(Rows().back()->PostId, _data->LatestPostId);
  EXPECT_EQ(Rows().back()->Message, "こんばんは");
  EXPECT_EQ(Rows().back()->SenderKind, SenderKind::Myself);
}

// The place of the list after a deletion follows from the kind of the last answer, not from where
// the player has scrolled. Closing and opening again makes that last answer one for the latest
// posts, so the list ends at the bottom although it stood at 500.
TEST_F(ChatTest, ADeletionShowsTheListAsItsLastAnswerDid) {
  Enter("regular");
  Open();
  _panel->SendInputMessage("こんばんは");
  Step(30);
  _window->ChatScreen()->Hide();
  Step(20);
  Open();  // with the latest posts, at their end
  _list->SetScrollPosition(500);
  Step(20);
  EXPECT_FALSE(_list->IsBottom(1));
  _window->ChatController()->ExecuteDeletePost(_data->LatestPostId);
  Step(20);
  EXPECT_NE(Rows().back()->Message, "こんばんは");
  EXPECT_TRUE(_list->IsBottom(1));
}

// The post belongs to someone else, so the server refuses; the player gets a message and the row
// must remain.
TEST_F(ChatTest, ARefusedDeletionKeepsThePost) {
  Enter("regular");
  Open();
  int othersPost = _data->LatestPostId;
  _window->ChatController()->ExecuteDeletePost(othersPost);
  Step();
  EXPECT_NE(Message(), "");
  EXPECT_EQ(Rows().back()->PostId, othersPost);
}

}  // namespace
