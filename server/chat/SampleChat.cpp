// What the sample players say: the last days' talk in a new world, and a few lines at each change of the day.
#include "server/chat/Chat.h"
#include "server/core/Call.h"
#include "server/core/Clock.h"
#include "server/core/ControlOrder.h"
#include "server/core/Situation.h"
#include "server/core/player/Players.h"
#include "server/core/tables/CardRow.h"
#include "server/core/tables/Thing.h"
#include "server/team/Teams.h"

namespace server {

namespace {

constexpr int SpeakersOfDay = 3;
constexpr int FirstSampleRuneId = 900000001;  // far from those that players own

// A text, a stamp, or news about the speaker.
struct ChatHistoryRow {
  int MinutesAgo = 0;
  int Speaker = 0;  // a place in the list of members, counted round
  std::string Text, Stamp;
  int Card = 0, Rune = 0;
  std::vector<int> RuneEffects;
  std::string Boss;
  void Check(const Catalogue& catalogue) const {
    if (!Stamp.empty()) RequireKnown(catalogue, {ThingKind::Stamp, Stamp});
    if (Card != 0) catalogue.Get<CardRow>(Card);
    if (Rune != 0) RequireKnown(catalogue, Things::Rune(Rune));
  }
  FIELDS(MinutesAgo, Speaker, Text, Stamp, Card, Rune, RuneEffects, Boss)
};
const Table<ChatHistoryRow> chatHistoryTable("chat/history");

struct ChatLineRow {
  std::string Text, Stamp;
  FIELDS(Text, Stamp)
};
const Table<ChatLineRow> chatLineTable("chat/lines");

ChatPost PostOfHistory(Call& speaker, const ChatHistoryRow& row) {
  if (row.Card != 0) return CardNews(speaker, row.Card);
  if (!row.Boss.empty()) return RaidBossNews(speaker, row.Boss);
  if (row.Rune == 0) return {.UserId = speaker.UserId(), .Text = row.Text, .StampId = row.Stamp};
  int id = speaker.Store.NextId("sample_rune", FirstSampleRuneId);
  return RuneNews(speaker, {.Id = id, .RuneId = row.Rune, .SubEffects = row.RuneEffects});
}

// In place of what the team has said so far.
void WriteHistory(Call& call, const Team& team) {
  call.Store.Edit<TeamChat>(team.Id).Posts.clear();
  for (const ChatHistoryRow& row : call.Catalogue.All<ChatHistoryRow>()) {
    Call& speaker = call.For(team.Members[row.Speaker % team.Members.size()].UserId);
    ChatPost post = PostOfHistory(speaker, row);
    post.Time = call.Now - engine::TimeSpan(0, row.MinutesAgo, 0);
    AddChatPost(speaker, std::move(post));
  }
}

void WriteAllHistories(Call& call) {
  for (auto [id, team] : call.Store.All<Team>()) WriteHistory(call, team);
}
const OnNewWorld sampleHistories(WriteAllHistories, 1);

void CatchUpWithHistory(Call& call) {
  WriteHistory(call, *TeamOf(call));
  MarkChatRead(call);
}
const SituationShare captainsChat({.Of = "captain", .Build = CatchUpWithHistory, .Turn = 1});
// Without the news of all those cards.
const SituationShare veteransChat({.Of = "veteran", .Build = CatchUpWithHistory, .Turn = 100});

void LetSamplePlayersTalk(Call& call) {
  Dice dice(call.Calendar.Day);
  for (auto [id, team] : call.Store.All<Team>()) {
    std::vector<TeamMember> speakers = team.Members;
    std::erase_if(speakers,
                  [&](const TeamMember& one) { return call.Store.Get<Account>(one.UserId).SampleNumber == 0; });
    auto all = call.Catalogue.All<ChatLineRow>();
    std::vector<ChatLineRow> lines(all.begin(), all.end());
    dice.Shuffle(speakers);
    dice.Shuffle(lines);
    for (int i = 0; i < SpeakersOfDay && i < std::ssize(speakers); i++) {
      Call& speaker = call.For(speakers[i].UserId);
      const ChatLineRow& line = lines.at(i);
      line.Stamp.empty() ? PostChatText(speaker, line.Text) : PostChatStamp(speaker, line.Stamp);
    }
  }
}
const OnWorldDay sampleTalk(LetSamplePlayersTalk);

// {"Chat": ["こんばんは"]}: the longest-serving other member says these.
void SayInChat(Call& call, const std::vector<std::string>& texts) {
  const std::vector<TeamMember>& members = RequireRole(call, TeamRoleKind::Member).Members;
  auto other = std::ranges::find_if(members, [&](const TeamMember& one) { return one.UserId != call.UserId(); });
  Require(other != members.end(), "the player is alone in the team");
  for (const std::string& text : texts) PostChatText(call.For(other->UserId), text);
}
const ControlOrder chatOrder("Chat", SayInChat);

}  // namespace

}  // namespace server
