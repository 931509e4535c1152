/*
 * Answers what the client asks of the team chat: pages of posts, the unread count, posting,
 * deleting and the stamps to choose from. The table at the end ties each rule to its path. Posts
 * are stored with ids and turned into records only when they are read. The searches are binary, so
 * they need the posts in rising order of id. Reading moves the player's mark, and the unread count
 * starts from that mark.
 */
#include <algorithm>

#include "game/core/define/Api.h"
#include "server/chat/Chat.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Players.h"
#include "server/team/Teams.h"

namespace server {

namespace {

// The order of the rows is the order of the stamps within a category. A row with a stamp that the
// catalogue doesn't know stops the loading.
struct ChatStampRow {
  std::string Id;
  ChatStampCategoryKind Category{};
  void Check(const Catalogue& catalogue) const { RequireKnown(catalogue, {ThingKind::Stamp, Id}); }
  FIELDS(Id, Category)
};
const Table<ChatStampRow> chatStampTable("chat/stamps");

std::string StampPicture(Call& call, const std::string& stampId) {
  return IconOf(call.Catalogue, {ThingKind::Stamp, stampId});
}

// None to a dress whose row was taken out.
Rec<ChatMessageClickActionResponse> LinkOf(Call& call, const ChatPost& post) {
  // A link with an empty id names no thing, so there is nothing to look up and it stays. Otherwise
  // an unknown thing costs the post its link, but not its text.
  const Thing shown{post.ClickAction->MoukoKind, post.ClickAction->MoukoId};
  return shown.Id.empty() || IsKnown(call.Catalogue, shown) ? post.ClickAction : Rec<ChatMessageClickActionResponse>();
}

// With the name and icon that its author has now.
Rec<ChatMessageResponse> DescribePost(Call& call, const ChatPost& post) {
  // The server's posts must not reach call.For: a call for an empty id refuses to give a record,
  // and one such post would fail the whole page.
  bool isNews = post.UserId.empty();
  return Rec<ChatMessageResponse>::New(
      {.MessageId = post.Id,
       .UserId = post.UserId,
       .UserName = isNews ? call.Catalogue.Text("chat.staff_name") : call.For(post.UserId).Mine<Account>().Name,
       .UserIconAssetName = isNews ? call.Catalogue.Text("chat.staff_icon") : UserIconOf(call.For(post.UserId)),
       .Text = post.Text,
       .StampAssetName = post.StampId.empty() ? "" : StampPicture(call, post.StampId),
       .PostDateTime = TimeText(post.Time),
       .ClickAction = LinkOf(call, post)});
}

// The id itself need not be there, since posts are deleted: with 2, 3 and 5 left, both 3 and 4
// give the posts from 5 on.
std::span<const ChatPost> PostsAfter(std::span<const ChatPost> posts, int postId) {
  return {std::ranges::upper_bound(posts, postId, {}, &ChatPost::Id), posts.end()};
}

// A page is oldest first whichever way the client goes, and leaves out the post it was asked from.
// With ids 2 to 46, Previous from 27 gives 7 to 26, and Next from 26 begins with 27.
std::span<const ChatPost> PageOf(std::span<const ChatPost> posts, const ChatGetMessageListRequest& request) {
  // Counted when called, after a case has narrowed the posts; first and last must not be asked for
  // more than there are.
  auto length = [&] { return std::min<size_t>(posts.size(), TeamChat::PostsOfPage); };
  switch (request.GetMessageKind) {
    case ChatGetMessageKind::Next:
      posts = PostsAfter(posts, request.MessageId);
      return posts.first(length());
    case ChatGetMessageKind::Previous:
      posts = {posts.begin(), std::ranges::lower_bound(posts, request.MessageId, {}, &ChatPost::Id)};
      return posts.last(length());
    case ChatGetMessageKind::Latest:
      return posts.last(length());
  }
  throw Refusal(ErrorCodeKind::TeamInvalidRequest);
}

ChatGetMessageListResponse GetMessageList(Call& call, const ChatGetMessageListRequest& request) {
  RequireRole(call, TeamRoleKind::Member);
  ChatGetMessageListResponse answer;
  for (const ChatPost& post : PageOf(ChatOf(call).Posts, request)) answer.Posts.push_back(DescribePost(call, post));
  // Going back to older posts doesn't show the newest, so it leaves the unread count as it is.
  if (request.GetMessageKind != ChatGetMessageKind::Previous) MarkChatRead(call);
  return answer;
}

// Asks for no role, unlike the list: without a team the answer is zero and IsInTeam is false. News
// from the server has an empty author and so counts as another's post.
ChatGetUnreadCountResponse GetUnreadCount(Call& call) {
  auto isOthers = [&](const ChatPost& post) { return post.UserId != call.UserId(); };
  auto unread = PostsAfter(ChatOf(call).Posts, call.Mine<ChatReader>().LastReadId);
  return {.Count = static_cast<int>(std::ranges::count_if(unread, isOthers)), .IsInTeam = TeamOf(call) != nullptr};
}

void PostMessage(Call& call, const ChatPostMessageRequest& request) {
  if (request.StampMoukoId.empty()) return PostChatText(call, request.Text);
  // A message is a text or a stamp, not both. One with neither has gone to PostChatText above,
  // which refuses the empty text.
  Require(request.Text.empty() && request.StampMoukoKind == ThingKind::Stamp, ErrorCodeKind::TeamInvalidRequest);
  PostChatStamp(call, request.StampMoukoId);
}

void DeleteMessage(Call& call, const ChatDeleteMessageRequest& request) {
  const Team& team = RequireRole(call, TeamRoleKind::Member);
  auto isThatOwnPost = [&](const ChatPost& post) {
    return post.Id == request.MessageId && post.UserId == call.UserId();
  };
  // Another's post and one that is already gone get the same refusal, as in both cases nothing is
  // erased.
  Require(std::erase_if(call.Store.Edit<TeamChat>(team.Id).Posts, isThatOwnPost) > 0, ErrorCodeKind::TeamUnauthorized);
}

// Used is there only when it has stamps, since the client opens it first.
ChatGetStampListResponse GetStampList(Call& call) {
  ChatGetStampListResponse answer;
  auto addCategory = [&](ChatStampCategoryKind kind, const std::vector<std::string>& ids) {
    ChatStampCategoryListResponse& category = answer.StampCategoryList.emplace_back().Edit();
    category.StampCategoryKind = kind;
    for (const std::string& id : ids)
      category.StampList.emplace_back().Edit() = {ThingKind::Stamp, id, StampPicture(call, id)};
  };
  // These two categories are sent even when they are empty.
  for (ChatStampCategoryKind kind : {ChatStampCategoryKind::Default, ChatStampCategoryKind::Appended}) {
    std::vector<std::string> ids;
    for (const ChatStampRow& row : call.Catalogue.All<ChatStampRow>()) {
      if (row.Category == kind && Owned(call, {ThingKind::Stamp, row.Id}) > 0) ids.push_back(row.Id);
    }
    addCategory(kind, ids);
  }
  const std::vector<std::string>& used = call.Mine<ChatReader>().UsedStampIds;
  if (!used.empty()) addCategory(ChatStampCategoryKind::Used, used);
  return answer;
}

const ActionTable chatActions{{Define::Api::ChatAction::GetMessageList, GetMessageList, {.IsPolled = true}},
                              {Define::Api::ChatAction::GetUnreadCount, GetUnreadCount, {.IsPolled = true}},
                              {Define::Api::ChatAction::PostMessage, PostMessage},
                              {Define::Api::ChatAction::DeleteMessage, DeleteMessage},
                              {Define::Api::ChatAction::GetStampList, GetStampList}};

}  // namespace

}  // namespace server
