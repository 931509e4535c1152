/*
 * Describes the chat traffic: paging through messages, posting, deleting, the unread count and the
 * stamps on offer. A stamp is identified by StampMoukoKind together with StampMoukoId, and a post
 * names its stamp by that same pair from the stamp list. A MessageId from the message list can
 * likewise serve as the start of the next page or the target of a deletion.
 */
#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

// Values start at 1, so a member initialised with {} holds 0, which matches no enumerator; a
// request has to set its kind explicitly.
enum class ChatGetMessageKind { Previous = 1, Next = 2, Latest = 3 };
ENUM_NAMES(ChatGetMessageKind, Previous, Next, Latest)

enum class ChatMessageClickActionKind { None = 1, CardPopup = 2, Transition = 3, RunePopup = 4 };
ENUM_NAMES(ChatMessageClickActionKind, None, CardPopup, Transition, RunePopup)

enum class ChatStampCategoryKind { Default = 1, Appended = 2, Used = 3 };
ENUM_NAMES(ChatStampCategoryKind, Default, Appended, Used)

struct ChatDeleteMessageRequest {
  int MessageId = 0;
  FIELDS(MessageId)
};

struct ChatGetMessageListRequest {
  int MessageId = 0;  // to page from; 0 for the latest
  ChatGetMessageKind GetMessageKind{};
  FIELDS(MessageId, GetMessageKind)
};

struct ChatGetMessageListResponse {
  std::vector<Rec<ChatMessageResponse>> Posts;
  FIELDS(Posts)
};

struct ChatGetStampListResponse {
  std::vector<Rec<ChatStampCategoryListResponse>> StampCategoryList;
  FIELDS(StampCategoryList)
};

struct ChatGetUnreadCountResponse {
  int Count = 0;
  bool IsInTeam = false;
  FIELDS(Count, IsInTeam)
};

struct ChatMessageClickActionResponse {
  // Decides which field below counts: with Transition (3), for example, it is TransitionCode, and
  // UserRuneId has no meaning. A freshly made record holds 0 here, which is not the same as None
  // (1).
  ChatMessageClickActionKind ClickActionKind{};
  std::string MoukoKind;
  std::string MoukoId;         // for CardPopup
  std::string TransitionCode;  // for Transition
  int UserRuneId = 0;          // for RunePopup
  FIELDS(ClickActionKind, MoukoKind, MoukoId, TransitionCode, UserRuneId)
};

struct ChatMessageResponse {
  int MessageId = 0;
  std::string UserId;  // empty: posted by the system
  std::string UserName;
  std::string UserIconAssetName;
  std::string Text;  // empty for a stamp
  std::string StampAssetName;
  std::string PostDateTime;
  Rec<ChatMessageClickActionResponse> ClickAction;
  FIELDS(MessageId, UserId, UserName, UserIconAssetName, Text, StampAssetName, PostDateTime, ClickAction)
};

struct ChatPostMessageRequest {
  // The text check has to come before the post, since its answer supplies this id.
  std::string TextId;  // from the check of typed texts
  std::string Text;
  std::string StampMoukoKind;
  std::string StampMoukoId;
  FIELDS(TextId, Text, StampMoukoKind, StampMoukoId)
};

struct ChatStampCategoryListResponse {
  ChatStampCategoryKind StampCategoryKind{};
  std::vector<Rec<ChatStampResponse>> StampList;
  FIELDS(StampCategoryKind, StampList)
};

struct ChatStampResponse {
  std::string StampMoukoKind;
  std::string StampMoukoId;
  std::string StampAssetName;
  FIELDS(StampMoukoKind, StampMoukoId, StampAssetName)
};

}  // namespace CorvaneServer

EXTERN_RECORD(CorvaneServer::ChatDeleteMessageRequest);
EXTERN_RECORD(CorvaneServer::ChatGetMessageListRequest);
EXTERN_RECORD(CorvaneServer::ChatGetMessageListResponse);
EXTERN_RECORD(CorvaneServer::ChatGetStampListResponse);
EXTERN_RECORD(CorvaneServer::ChatGetUnreadCountResponse);
EXTERN_RECORD(CorvaneServer::ChatMessageClickActionResponse);
EXTERN_RECORD(CorvaneServer::ChatMessageResponse);
EXTERN_RECORD(CorvaneServer::ChatPostMessageRequest);
EXTERN_RECORD(CorvaneServer::ChatStampCategoryListResponse);
EXTERN_RECORD(CorvaneServer::ChatStampResponse);
