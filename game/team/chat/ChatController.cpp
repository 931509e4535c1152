/*
 * Keeps ChatData in step with the server through two timers. The one for posts runs while the chat
 * panel is open, and the one for the unread count also finds out whether the player is in a team.
 * New pages go into PostList, and a subscription to that list derives the earliest and latest ids,
 * from which the next request is chosen. IsWaitingPostResponse pauses the post timer from the
 * sending of an own post until a list call ends or the post fails.
 */
#include "game/team/chat/ChatController.h"

#include <algorithm>

#include "engine/object/Scene.h"
#include "engine/stream/Sources.h"
#include "game/core/define/Chat.h"
#include "game/core/define/Window.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Errors.h"
#include "game/shop/VexaApiManager.h"
#include "game/team/chat/ChatData.h"

REGISTER(ChatController);

namespace {

int IdOfPost(const ChatPosts::value_type& post) { return post->MessageId; }
// A row with LocalPostId has no id from the server yet, so it must not serve as a mark for the
// next request.
bool IsConfirmed(const ChatPosts::value_type& post) { return post->MessageId != Define::Chat::LocalPostId; }

}  // namespace

void ChatController::OnInitialization() {
  _data = RootWindow->GetData<ChatData>();
  // In other scenes the data is still set, but nothing polls and the ids are not tracked.
  if (engine::ActiveSceneName() != Define::Scene::Home) return;
  // Stands before the polling, so that the ids are right from the first list on.
  _data->PostList.Subscribe(*this, [this](const auto& list) { TrackPostIds(list->Posts); });
  ExecutePeriodicallyPolling();
}

// Looks from both ends past unconfirmed rows: 5, 6 and a local row give 5 and 6. With no confirmed
// post both become NoPostId, and the next fetch asks for the latest page again.
void ChatController::TrackPostIds(const ChatPosts& posts) {
  auto first = std::find_if(posts.begin(), posts.end(), IsConfirmed);
  auto last = std::find_if(posts.rbegin(), posts.rend(), IsConfirmed);
  _data->EarliestPostId = first != posts.end() ? IdOfPost(*first) : ChatData::NoPostId;
  _data->LatestPostId = last != posts.rend() ? IdOfPost(*last) : ChatData::NoPostId;
}

void ChatController::ExecutePeriodicallyPolling() {
  _data->IsOpeningChatPanel.Subscribe(*this, [this](bool isOpen) { FollowPanel(isOpen); });
  _data->IsTeamMember.Subscribe(*this, [this](bool isMember) { FollowMembership(isMember); });
}

void ChatController::FollowPanel(bool isOpen) {
  if (!isOpen) {
    _postTimer.Clear();
    _listCalls.Clear();
    // Left set, the flag would hold back the timer when the panel opens next.
    _data->IsWaitingPostResponse = false;
    return;
  }
  _postTimer.Subscribe(engine::Interval(Define::Chat::PostUpdateInterval), *this, [this] {
    if (!_data->IsWaitingPostResponse) GetPostList();
  });
}

// GetUnreadCount sets IsTeamMember, which leads back here. The circle ends because Set passes on a
// changed value alone, unlike SetForced.
void ChatController::FollowMembership(bool isMember) {
  GetUnreadCount();
  int seconds = isMember ? Define::Chat::UnreadBatchUpdateInterval : Define::Chat::IsMemberCheckInterval;
  _unreadTimer.Subscribe(engine::Interval(seconds), *this, [=, this] {
    // A member with the panel open sees the posts, so the count can rest. Someone without a team
    // is asked about even then, since this is how joining one is noticed.
    if (!isMember || !_data->IsOpeningChatPanel.Value()) GetUnreadCount();
  });
}

void ChatController::GetUnreadCount() {
  _chatApi.GetUnreadCount().Subscribe(*this, [this](const auto& unread) {
    // A count that was on its way when the chat opened is of posts that the player sees by now.
    _data->UnreadCount.Set(_data->IsOpeningChatPanel.Value() ? 0 : unread->Count);
    _data->IsTeamMember.Set(unread->IsInTeam);
  });
}

void ChatController::GetPostAndStamp() {
  GetPostList();
  GetStampList();
}

void ChatController::GetStampList() {
  _chatApi.GetStampList().Subscribe(*this, [this](const auto& stamps) { _data->StampList.Set(stamps); });
}

void ChatController::GetPostList() {
  _data->LatestPostId == ChatData::NoPostId ? GetLatestPostList() : GetNextPostList(_data->LatestPostId);
}

void ChatController::GetLatestPostList() {
  AskForNewer({0, CorvaneServer::ChatGetMessageKind::Latest}, &ChatController::TakeLatest);
}

void ChatController::GetNextPostList(int postId) {
  AskForNewer({postId, CorvaneServer::ChatGetMessageKind::Next}, &ChatController::TakeNext);
}

// Also a list that fails ends the wait after an own post: the next tick then brings that post.
void ChatController::AskForNewer(const CorvaneServer::ChatGetMessageListRequest& request,
                                 void (ChatController::*take)(const ChatPosts&)) {
  auto call = _chatApi.GetMessageList(request)
                  .OnFailed(*this, [this] { GetUnreadCount(); })  // it tells who may not read on
                  .Finally(*this, [this] { _data->IsWaitingPostResponse = false; });
  // Kept in _listCalls, so that closing the panel drops an answer still under way.
  _listCalls.Add(call.Subscribe(*this, [this, take, kind = request.GetMessageKind](const auto& page) {
    // Set before the posts are taken in, so that whoever reacts to PostList finds the kind of this
    // page.
    _data->ChatGetMessageKind = kind;
    (this->*take)(page->Posts);
  }));
}

// Replaces the whole list, unconfirmed rows included.
void ChatController::TakeLatest(const ChatPosts& posts) {
  _data->PostList.Set(engine::Rec<CorvaneServer::ChatGetMessageListResponse>::New({posts}));
}

void ChatController::TakeNext(const ChatPosts& posts) {
  ChatPosts& held = HeldPosts();
  size_t countBefore = held.size();
  for (const auto& post : posts) {
    // The timer and an own post can both ask from the same latest id. With 5 and 6 held, a page of
    // 6 and 7 adds just 7.
    if (std::ranges::find(held, post->MessageId, IdOfPost) == held.end()) held.push_back(post);
  }
  _data->GetNextPostWithUpdate = held.size() > countBefore;
  if (!_data->GetNextPostWithUpdate) return;
  // Unconfirmed rows go once a new post is in: 5, 6, local and a new 7 leave 5, 6 and 7. A page
  // without news returns above and leaves them standing.
  std::erase_if(held, std::not_fn(IsConfirmed));
  AnnouncePosts();
}

void ChatController::GetPrevPostList(int postId) {
  auto call = _chatApi.GetMessageList({postId, CorvaneServer::ChatGetMessageKind::Previous});
  _listCalls.Add(call.Subscribe(*this, [=, this](const auto& page) {
    // If two calls ask for posts before 40 and the first brings 20 to 39, the earliest id is 20 by
    // the time the second answers, and its page is dropped. The insertion below checks no ids
    // itself.
    if (_data->EarliestPostId < postId) return;  // on a slow line the same page can be asked for twice
    _data->ChatGetMessageKind = CorvaneServer::ChatGetMessageKind::Previous;
    ChatPosts& held = HeldPosts();
    held.insert(held.begin(), page->Posts.begin(), page->Posts.end());
    AnnouncePosts();
  }));
}

void ChatController::ExecutePostMessage(const std::string& messageText, engine::Callback onFailed) {
  // Set before the inspection and not just in Post, so that the timer starts no fetch meanwhile: a
  // page with a new post would remove the unconfirmed row.
  _data->IsWaitingPostResponse = true;
  Common::VexaApi().Inspection().Create(messageText).Subscribe(*this, [=, this](const auto& checked) {
    // What is sent is the text that the inspection gives back with its id, not the typed one.
    Post({.TextId = checked.TextId, .Text = checked.Text}).OnFailed(*this, [=] { onFailed(); });
  });
}

void ChatController::ExecutePostStamp(const std::string& stampMoukoId, const std::string& stampMoukoKind) {
  _data->IsWaitingPostResponse = true;
  Post({.StampMoukoKind = stampMoukoKind, .StampMoukoId = stampMoukoId}).Subscribe(*this, [this] { GetStampList(); });
}

ApiCall<> ChatController::Post(const CorvaneServer::ChatPostMessageRequest& request) {
  auto fetch = [this] {
    // While the panel is open, the flag stays set until this fetch ends. With the panel closed,
    // FollowPanel has cleared it already.
    if (_data->IsOpeningChatPanel.Value()) GetPostList();
  };
  auto dropLocalRow = [this] {
    // No list call follows a failed post, so the flag has to be cleared here for the timer to go
    // on.
    _data->IsWaitingPostResponse = false;
    AnnouncePosts();
  };
  return _chatApi.PostMessage(request)
      .OnAnswer(*this, fetch)
      .OnRefused(*this, [this](const auto& error) { TellRefusal(error); })
      .OnFailed(*this, dropLocalRow);
}

void ChatController::ExecuteDeletePost(int postId) {
  _chatApi.DeleteMessage({postId})
      .OnRefused(*this, [this](const auto& error) { TellRefusal(error); })
      .Subscribe(*this, [=, this] {
        // The row goes after the server has agreed. The announcement then corrects the ids:
        // without 7, the list 5, 6, 7 has 6 as its latest.
        std::erase_if(HeldPosts(), [=](const auto& post) { return post->MessageId == postId; });
        AnnouncePosts();
      });
}

// Most likely the player is no longer in the team; the count tells.
void ChatController::TellRefusal(const CorvaneServer::ErrorResponse& error) {
  Common::PopUp().Error(error.Message).Show();
  GetUnreadCount();
}

// Changes made through this reference reach no subscriber by themselves, so whoever makes them
// calls AnnouncePosts afterwards.
ChatPosts& ChatController::HeldPosts() { return _data->PostList.Edit().Edit().Posts; }

// Forced, because the property already holds this very value and a plain Set would see no change.
// TrackPostIds runs from here too.
void ChatController::AnnouncePosts() { _data->PostList.SetForced(_data->PostList.Value()); }
