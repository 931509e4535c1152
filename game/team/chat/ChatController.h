#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/net/ApiCall.h"
#include "game/team/chat/ChatApi.h"
#include "game/team/chat/fwd.h"

// Keeps ChatData up to date. The server pushes nothing, so in the main scene it is asked by the clock: for newer posts
// while the chat is open, else for the number of unread ones, which also tells whether the player has a team.
class ChatController : public ControllerBase {
public:
  void OnInitialization() override;

  // The latest page at first, then what has come since.
  void GetPostList();
  void GetLatestPostList();
  void GetNextPostList(int postId);
  void GetPrevPostList(int postId);
  void GetStampList();
  void GetPostAndStamp();
  void GetUnreadCount();

  // The callback comes when the message has not reached the team.
  void ExecutePostMessage(const std::string& messageText, engine::Callback onFailed = {});
  void ExecutePostStamp(const std::string& stampMoukoId, const std::string& stampMoukoKind);
  void ExecuteDeletePost(int postId);

private:
  void TrackPostIds(const ChatPosts& posts);
  void ExecutePeriodicallyPolling();
  void FollowPanel(bool isOpen);
  void FollowMembership(bool isMember);
  void AskForNewer(const CorvaneServer::ChatGetMessageListRequest& request,
                   void (ChatController::*take)(const ChatPosts&));
  void TakeLatest(const ChatPosts& posts);
  void TakeNext(const ChatPosts& posts);
  ApiCall<> Post(const CorvaneServer::ChatPostMessageRequest& request);
  void TellRefusal(const CorvaneServer::ErrorResponse& error);
  ChatPosts& HeldPosts();
  void AnnouncePosts();

  ChatApi _chatApi;
  engine::Ref<ChatData> _data;
  engine::SubscriptionSlot _postTimer, _unreadTimer;
  engine::Subscriptions _listCalls;  // whose answers are of no use once the chat has closed
  FIELDS_ON(ControllerBase)
};
