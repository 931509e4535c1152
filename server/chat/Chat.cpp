/*
 * Keeps one chat for each team and, for each player, what was read and which stamps were used
 * last. Texts and stamps are checked first, then signed with the player's id, and reach the chat
 * through AddChatPost, which numbers them and holds the chat to its size. News are only built here
 * as posts with a click action; apart from the news of a UR card, which is posted as soon as the
 * card is added, sending them is left to the caller. Joining a team marks its chat as read, and
 * dissolving it erases the chat.
 */
#include "server/chat/Chat.h"

#include "game/core/define/Chat.h"
#include "game/core/define/Transition.h"
#include "game/net/records/Runes.h"
#include "server/core/Call.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Counters.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Players.h"
#include "server/core/tables/CardRow.h"
#include "server/core/tables/TypedText.h"
#include "server/team/Teams.h"

namespace server {

namespace {

// Only posts made this way carry an author and count as chatting; news do neither.
void PostAsPlayer(Call& call, ChatPost post) {
  post.UserId = call.UserId();
  AddChatPost(call, std::move(post));
  Count(call, Counter::Chat);
}

// The name that every player begins with is polite by itself.
std::string PoliteName(Call& call) {
  const std::string& name = call.Mine<Account>().Name;
  const std::string honorific = call.Catalogue.Text("chat.honorific");
  return name.ends_with(honorific) ? name : name + honorific;
}

// The catalogue text receives the player's name first and the subject second.
ChatPost News(Call& call, const char* textId, const std::string& subject, ChatMessageClickActionResponse action) {
  return {.Text = call.Catalogue.Text(textId, {PoliteName(call), subject}),
          .ClickAction = Rec<ChatMessageClickActionResponse>::New(std::move(action))};
}

void AnnounceRareCard(Call& call, const OwnedCard& card) {
  // Needs no check for a team, as AddChatPost does nothing without one.
  if (call.Catalogue.Get<CardRow>(card.CardId).Rarity == RarityKind::UR) AddChatPost(call, CardNews(call, card.CardId));
}
const OnCardAdded rareCardNews(AnnounceRareCard);

// What was said before does not count as unread.
const OnTeamJoined chatOfNewMember([](Call& call, const std::string&) { MarkChatRead(call); });
const OnTeamDissolved chatOfDissolvedTeam([](Call& call, const Team& team) { call.Store.Erase<TeamChat>(team.Id); });

}  // namespace

const TeamChat& ChatOf(Call& call) { return call.Store.Get<TeamChat>(TeamIdOf(call)); }

void AddChatPost(Call& call, ChatPost post) {
  // Returns quietly instead of refusing, so that getting a card outside a team does not fail over
  // its news.
  if (!TeamOf(call)) return;
  post.Id = call.Store.NextId("chat_post", TeamChat::FirstPostId);
  // The least time means that none was given; a post that brings its own keeps it.
  if (post.Time == engine::DateTime::Min) post.Time = call.Now;
  std::vector<ChatPost>& posts = call.Store.Edit<TeamChat>(TeamIdOf(call)).Posts;
  // Makes room before adding, so the chat never holds more than its limit. The oldest post goes
  // first.
  if (std::ssize(posts) >= TeamChat::MostPosts) posts.erase(posts.begin());
  posts.push_back(std::move(post));
}

void PostChatText(Call& call, const std::string& text) {
  Require(TeamOf(call), ErrorCodeKind::TeamAlreadyLeft);
  Require(!text.empty() && IsFitText(call.Catalogue, text, Define::Chat::MaxCommentLength),
          ErrorCodeKind::TeamInvalidRequest);
  PostAsPlayer(call, {.Text = text});
}

void PostChatStamp(Call& call, const std::string& stampId) {
  Require(TeamOf(call), ErrorCodeKind::TeamAlreadyLeft);
  Thing stamp{ThingKind::Stamp, stampId};
  // The stamp must be known to the catalogue before the player's amount is asked for.
  Require(call.Catalogue.Find<ThingRow>(stamp.Key()) && Owned(call, stamp) > 0, ErrorCodeKind::TeamInvalidRequest);
  std::vector<std::string>& used = call.Edit<ChatReader>().UsedStampIds;
  // Taking the stamp out before putting it in front keeps each one in the list once: A, B, C
  // becomes C, A, B after C is used. The list grows by one at most, so dropping one is enough.
  std::erase(used, stampId);
  used.insert(used.begin(), stampId);
  if (std::ssize(used) > ChatReader::MostUsedStamps) used.pop_back();
  PostAsPlayer(call, {.StampId = stampId});
}

// Writes only when there is something new: an open chat asks every minute.
void MarkChatRead(Call& call) {
  const std::vector<ChatPost>& posts = ChatOf(call).Posts;
  // New posts are added at the end with rising ids, so the last one alone tells whether anything
  // is unread.
  if (!posts.empty() && posts.back().Id > call.Mine<ChatReader>().LastReadId)
    call.Edit<ChatReader>().LastReadId = posts.back().Id;
}

ChatPost CardNews(Call& call, int cardId) {
  return News(call, "chat.card", call.Catalogue.Get<CardRow>(cardId).Name,
              {.ClickActionKind = ChatMessageClickActionKind::CardPopup,
               .MoukoKind = ThingKind::Card,
               .MoukoId = std::to_string(cardId)});
}

ChatPost RuneNews(Call& call, const OwnedRune& rune) {
  ChatPost post = News(call, "chat.rune", DescribeRune(call.Catalogue, rune)->Name,
                       {.ClickActionKind = ChatMessageClickActionKind::RunePopup, .UserRuneId = rune.Id});
  // The rune travels inside the post, where FindRuneInChat can find it without looking into its
  // owner's box.
  post.Rune = Rec<OwnedRune>::New(rune);
  return post;
}

ChatPost RaidBossNews(Call& call, const std::string& bossName) {
  return News(call, "chat.raid_boss", bossName,
              {.ClickActionKind = ChatMessageClickActionKind::Transition,
               .TransitionCode = Define::TransitionCode::Root::TeamRaid});
}

// Gives the rune from the oldest post that shows it, or null when none does. The pointer leads
// into the chat itself, so it must not be kept once posts are added or dropped.
const OwnedRune* FindRuneInChat(Call& call, int userRuneId) {
  for (const ChatPost& post : ChatOf(call).Posts) {
    if (post.Rune.Has() && post.Rune->Id == userRuneId) return &*post.Rune;
  }
  return nullptr;
}

}  // namespace server
