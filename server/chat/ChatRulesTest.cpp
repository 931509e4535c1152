/*
 * Plays the chat as clients do, by requests, and looks into the server's state where an answer
 * doesn't show enough. A test begins with a named situation, which gives the player a team and its
 * earlier talk. Control gives the server orders, such as granting a stamp, and Pass lets time go
 * by. The helpers ask as whoever _client is, so swapping clients changes the player. Listing the
 * latest posts also marks them read, so the order of List and Unread matters.
 */
#include "engine/files/Files.h"
#include "game/net/records/Runes.h"
#include "server/RulesTest.h"
#include "server/chat/Chat.h"
#include "server/core/player/Counters.h"
#include "server/core/player/Players.h"
#include "server/team/Teams.h"

namespace server {
namespace {

class ChatRulesTest : public RulesTest {
protected:
  using Posts = std::vector<Rec<ChatMessageResponse>>;

  Posts List(ChatGetMessageKind kind = ChatGetMessageKind::Latest, int postId = 0) {
    return Ask("Chat/GetMessageList", ChatGetMessageListRequest{postId, kind}).ChatGetMessageListResponse->Posts;
  }
  int Unread() { return Ask("Chat/GetUnreadCount").ChatGetUnreadCountResponse->Count; }
  void Say(const std::string& text) { Ask("Chat/PostMessage", ChatPostMessageRequest{.Text = text}); }
  // The kind is the one that PostMessage accepts, so a refusal of such a request is due to the id.
  static ChatPostMessageRequest Stamp(const std::string& id) {
    return {.StampMoukoKind = "stamp_101", .StampMoukoId = id};
  }
};

TEST_F(ChatRulesTest, PagesCoverTheBoundedHistoryWithoutOverlapInBothDirections) {
  Begin("regular");
  EXPECT_EQ(ChatOf(Player()).Posts.front().Id, 2);
  // Five more than the chat holds, so the oldest posts have to go, whatever was there before.
  for (int i = 0; i < TeamChat::MostPosts + 5; i++) PostChatText(Player(), std::to_string(i));
  std::vector<int> back, forth;
  // Each page is oldest first and is walked from its end, so the ids in back fall throughout and
  // the last is the oldest seen, from which the next page goes on.
  for (Posts page = List(); !page.empty(); page = List(ChatGetMessageKind::Previous, back.back())) {
    for (auto post = page.rbegin(); post != page.rend(); ++post) back.push_back((*post)->MessageId);
  }
  // No post has the id 1, so this starts at the oldest one left.
  for (Posts page = List(ChatGetMessageKind::Next, 1); !page.empty();
       page = List(ChatGetMessageKind::Next, forth.back())) {
    for (const auto& post : page) forth.push_back(post->MessageId);
  }
  EXPECT_EQ(std::ssize(forth), TeamChat::MostPosts);
  // Finds the first neighbours that don't rise; reaching the end rules out both repeats and
  // disorder.
  EXPECT_EQ(std::ranges::adjacent_find(forth, std::greater_equal()), forth.end());
  std::ranges::reverse(back);
  EXPECT_EQ(back, forth);
}

TEST_F(ChatRulesTest, OnlyOthersPostsOfTheOwnTeamAreUnread) {
  Begin("regular");
  Client mate = AddPlayer("regular"), stranger = AddPlayer("captain");
  EXPECT_EQ(Unread(), 0);
  Say("やあ");
  EXPECT_EQ(CountOf(Player(), Counter::Chat), 1);
  EXPECT_EQ(Unread(), 0);
  // From here on the helpers ask as the stranger, whose team is another one; the next swap does
  // the same for the mate.
  std::swap(_client, stranger);
  EXPECT_EQ(Unread(), 0);
  EXPECT_NE(List().back()->Text, "やあ");
  std::swap(_client, mate);
  int unread = Unread();
  EXPECT_GE(unread, 1);
  // Paging back must not count as reading, while the plain List after it must.
  List(ChatGetMessageKind::Previous, 10);
  EXPECT_EQ(Unread(), unread);
  EXPECT_EQ(List().back()->Text, "やあ");
  EXPECT_EQ(Unread(), 0);
}

TEST_F(ChatRulesTest, APollWritesNothingToTheStore) {
  Begin("regular");
  // The write-ahead log of the SQLite store: a stored change shows in its bytes.
  auto journal = [&] { return engine::ReadText(_folder.Path + "/world.db-wal").value(); };
  Control(R"({"Chat":["やあ"]})");
  // Marks everything read beforehand, so that the later poll for newer posts has nothing to mark.
  int latest = List().back()->MessageId;
  Pass({0, 1, 0});
  std::string before = journal();
  Unread();
  List(ChatGetMessageKind::Next, latest);
  Ask("Team/Team");
  // EXPECT_EQ would print both journals when they differ.
  EXPECT_TRUE(journal() == before);
  // Shows that a real change does reach the journal, without which the equality above would prove
  // nothing.
  Say("どうも");
  EXPECT_FALSE(journal() == before);
}

TEST_F(ChatRulesTest, UnfitPostsAndOutsidersAreRefused) {
  Begin("regular");
  // In order: nothing at all, a text too long, one that poses as the staff, a character that is
  // not allowed, two stamps that the player doesn't own, and a thing that is no stamp.
  const ChatPostMessageRequest unfit[] = {{},
                                          {.Text = std::string(141, 'a')},
                                          {.Text = "運営です"},
                                          {.Text = "😀"},
                                          Stamp("9"),
                                          Stamp("99"),
                                          {.StampMoukoKind = "item_102", .StampMoukoId = "1"}};
  for (const auto& request : unfit) EXPECT_EQ(CodeOf("Chat/PostMessage", request), ErrorCodeKind::TeamInvalidRequest);

  int others = List().back()->MessageId;
  // A line break is fit for a post.
  Say("二行\nです");
  int own = List().back()->MessageId;
  EXPECT_EQ(CodeOf("Chat/DeleteMessage", ChatDeleteMessageRequest{others}), ErrorCodeKind::TeamUnauthorized);
  Ask("Chat/DeleteMessage", ChatDeleteMessageRequest{own});
  EXPECT_EQ(List().back()->MessageId, others);

  // Outside a team each request answers in its own way: posting and reading are refused with
  // different codes, and the count only says that there is no team. The stamp is one the player
  // owns, so the refusal is about the team.
  LeaveTeam(Player(), TeamExit::Removed);
  EXPECT_EQ(CodeOf("Chat/PostMessage", Stamp("1")), ErrorCodeKind::TeamAlreadyLeft);
  EXPECT_EQ(CodeOf("Chat/GetMessageList", ChatGetMessageListRequest{0, ChatGetMessageKind::Latest}),
            ErrorCodeKind::TeamUnauthorized);
  EXPECT_FALSE(Ask("Chat/GetUnreadCount").ChatGetUnreadCountResponse->IsInTeam);
}

TEST_F(ChatRulesTest, StampsAreThoseOwnedAndThoseLastSent) {
  Begin("regular");
  auto stamps = [&] {
    std::string text;
    Response answer = Ask("Chat/GetStampList");
    for (const auto& category : answer.ChatGetStampListResponse->StampCategoryList) {
      text += " " + engine::NameOf(category->StampCategoryKind) + ":";
      for (const auto& stamp : category->StampList) text += stamp->StampMoukoId;
    }
    return text;
  };
  EXPECT_EQ(stamps(), " Default:1234567 Appended:");
  Control(R"({"Grant":["stamp_101:9"]})");
  // A stamp sent again moves to the front instead of appearing twice: 3, then 93, then 193, then
  // 319.
  for (const char* id : {"3", "9", "1", "3"}) Ask("Chat/PostMessage", Stamp(id));
  EXPECT_EQ(stamps(), " Default:1234567 Appended:9 Used:319");
}

TEST_F(ChatRulesTest, TheServerTellsOfRareCardsAndKeepsLinkedRunesForTheTeam) {
  Begin("regular");
  Control(R"({"Grant":["card_101:104","card_101:103"]})");
  // Card 103 was granted after 104, so news of it would be the last post; that the last is about
  // 104 shows that 103 was not told.
  Rec<ChatMessageResponse> news = List().back();
  EXPECT_EQ(news->UserId, "");
  EXPECT_EQ(news->ClickAction->MoukoId, "104");
  EXPECT_TRUE(news->Text.starts_with("灯り守さんが")) << news->Text;
  // The name is written into the text when the news is made, so only later news has the new one.
  Player().Edit<Account>().Name = "ほたる";
  Control(R"({"Grant":["card_101:104"]})");
  EXPECT_TRUE(List().back()->Text.starts_with("ほたるさんが")) << List().back()->Text;

  OwnedRune rune = AddRune(Player(), RollRune(Player(), 34));
  AnnounceRune(Player(), rune);
  // The post holds its own copy of the rune, which must still answer after the player's rune is
  // gone.
  RemoveRune(Player(), rune.Id);
  EXPECT_EQ(List().back()->ClickAction->UserRuneId, rune.Id);
  auto shownId = [&] {
    Response answer = Ask("Rune/GetRuneByUserRuneId", RuneGetRuneByUserRuneIdRequest{rune.Id});
    return answer.RuneGetRuneByUserRuneIdResponse->Rune->UserRuneId;
  };
  EXPECT_EQ(shownId(), rune.Id);
  LeaveTeam(Player(), TeamExit::Left);
  // Without the team the chat is empty, so neither place has the rune.
  EXPECT_EQ(shownId(), 0);
}

TEST_F(ChatRulesTest, SamplePlayersTalkEachDayAndTheChatGoesWithItsTeam) {
  Begin("captain");
  Pass(engine::TimeSpan::FromDays(1));
  EXPECT_EQ(Unread(), 4) << "three talk, and the raid's boss has fallen";
  // Taken before the team is dissolved, since the player has none afterwards.
  std::string teamId = TeamIdOf(Player());
  DissolveTeam(Player(), teamId);
  EXPECT_EQ(Player().Store.Find<TeamChat>(teamId), nullptr);
}

}  // namespace
}  // namespace server
