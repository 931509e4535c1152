/*
 * Turns the posts of ChatData into rows and decides where the list stands after a change. SetData
 * rebuilds the rows, keeping known ones, then picks the reload by the kind of the last answer. Own
 * sends are appended as local rows, which last until the next rebuild. The list view asks back for
 * heights and cells by index, so a change to _postDataList has to be followed by a reload.
 */
#include "game/team/chat/ChatPostScroller.h"

#include <unordered_map>

#include "engine/stream/Sources.h"
#include "engine/text/Font.h"
#include "engine/ui/Scrollbar.h"
#include "game/core/define/Chat.h"
#include "game/data/DataManager.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/framework/window/WindowBase.h"
#include "game/team/chat/ChatController.h"
#include "game/team/chat/ChatData.h"
#include "game/team/chat/ChatPostCellView.h"
#include "game/team/chat/ChatPostPanel.h"
#include "game/team/chat/ChatPostScrollerData.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"
#include "game/widgets/list/ScrollInitializer.h"

REGISTER(ChatPostScroller);

void ChatPostScroller::OnInitialization() {
  _chatData = RootWindow->GetData<ChatData>();
  _scrollInitializer->Initialization();
  _postScroller->SetDelegate(*this);
}

void ChatPostScroller::SetData(const ChatPosts& postList) {
  // Looked at first, because MakeRows drops the local rows.
  const bool endedWithLocalRow = !_postDataList.empty() && _postDataList.back()->PostId == Define::Chat::LocalPostId;
  MakeRows(postList);
  // A chat that closes is emptied too, and must not open with that picture.
  _emptyObject->SetActive(_postDataList.empty() && IsLive());
  // Also guards the Next branch, which reads the last row.
  if (_postDataList.empty()) return _postScroller->ReloadData();
  switch (_chatData->ChatGetMessageKind) {
    case CorvaneServer::ChatGetMessageKind::Previous:
      // An older page goes in front and shifts the index of the rows already there, hence a reload
      // of its own.
      return _postScroller->ReloadPrevDataWithNoResize();
    case CorvaneServer::ChatGetMessageKind::Next:
      // When an own post has taken the place of its local row at the end, the player sees nothing
      // new, so the list is put there without an animation.
      return JudgeJumpToBottom(endedWithLocalRow && _postDataList.back()->SenderKind == SenderKind::Myself);
    case CorvaneServer::ChatGetMessageKind::Latest:
      return _postScroller->ReloadData(1);
  }
}

// A post never changes, so one that has a row keeps it and is not measured again.
void ChatPostScroller::MakeRows(const ChatPosts& postList) {
  std::unordered_map<int, Row> known(_postDataList.size());
  for (Row& row : _postDataList) {
    // Local rows fail this test and are dropped, whether or not the new list holds their post; the
    // confirmed one gets a row of its own.
    if (row->PostId > Define::Chat::LocalPostId) known.emplace(row->PostId, std::move(row));
  }
  _postDataList.clear();
  engine::DateTime lastDay;
  for (size_t i = 0; i < postList.size(); i++) {
    auto kept = known.find(postList[i]->MessageId);
    // The kept row is copied out of the map, not moved, so an id that came twice would still find
    // it.
    Row row = kept != known.end() ? kept->second : RowOf(*postList[i]);
    // RowOf gives null for a time that cannot be parsed, and such a post is left out.
    if (!row) continue;
    engine::DateTime day = row->PostTime.Date();
    // Compares with the day of the row before and stores the new day in one step. Posts of 3, 3
    // and 4 May become post, post, date, post: the first post of the list gets no date above it.
    if (std::exchange(lastDay, day) != day && i > 0) {
      _postDataList.push_back(Measure({.PostId = ChatPostScrollerData::DatePostId,
                                       .SenderKind = SenderKind::System,
                                       .PostKind = PostKind::Date,
                                       .PostTime = row->PostTime}));
    }
    _postDataList.push_back(std::move(row));
  }
}

ChatPostScroller::Row ChatPostScroller::RowOf(const CorvaneServer::ChatMessageResponse& post) const {
  std::optional<engine::DateTime> time = engine::DateTime::Parse(post.PostDateTime);
  if (!time) return nullptr;
  // A post without a user id counts as another's, even if the player's own id were empty too.
  bool isOwn = !post.UserId.empty() && post.UserId == Common::PlayerPrefs().MyUserId();
  return Measure({.PostId = post.MessageId,
                  .OtherUserId = post.UserId,
                  .SenderKind = isOwn ? SenderKind::Myself : SenderKind::Others,
                  .PostKind = post.Text.empty() ? PostKind::Stamp : PostKind::Message,
                  .Message = post.Text,
                  .PostTime = *time,
                  .OtherIconSpriteName = post.UserIconAssetName,
                  .StampAssetName = post.StampAssetName,
                  .OtherUserName = post.UserName,
                  .ClickAction = post.ClickAction});
}

// Sizes the row before it becomes const: kept rows pass from one rebuild to the next, and
// GetCellViewSize only reads the height found here.
ChatPostScroller::Row ChatPostScroller::Measure(ChatPostScrollerData row) const {
  row.RegulateCellView(*_chatFont);
  return std::make_shared<const ChatPostScrollerData>(std::move(row));
}

void ChatPostScroller::AddLocalMessage(const std::string& message) {
  AddLocalRow({.Message = message, .PostTime = Common::Data().Now()});
}

void ChatPostScroller::AddLocalStamp(const std::string& stampAssetName) {
  AddLocalRow({.PostKind = PostKind::Stamp, .PostTime = engine::DateTime::Now(), .StampAssetName = stampAssetName});
}

// The row goes into the list only, not into ChatData, so the next SetData removes it whether the
// send worked or failed.
void ChatPostScroller::AddLocalRow(ChatPostScrollerData row) {
  row.PostId = Define::Chat::LocalPostId;
  _postDataList.push_back(Measure(std::move(row)));
  _emptyObject->SetActive(false);
  JudgeJumpToBottom(false);
}

// A list that is on its way to the end counts as there: the answer to an own post comes during the jump.
void ChatPostScroller::JudgeJumpToBottom(bool isLastConfirmed) {
  // Asked before the reload, since rows added below move the end away from a list that stood at
  // it.
  bool isFollowing = IsBottom(Define::Chat::IsBottomRange) || _jump.IsActive() || _postScroller->IsTweening();
  _postScroller->ReloadDataWithNoResize();
  if (isFollowing && isLastConfirmed) return _postScroller->JumpToBottom(engine::ListTween::Immediate, 0);
  if (isFollowing) return JumpToBottom();
  // A player who is reading older posts is not moved; the button is offered if the last Next
  // answer brought something.
  if (_chatData->GetNextPostWithUpdate) engine::As<ChatPostPanel>(Parent)->SetJumpButtonVisible(true);
}

void ChatPostScroller::JumpToBottom() {
  // Both the new local row and the completed send ask for a jump, and they share this slot. The
  // chat may close or the list have nothing to scroll by the next frame, so that is tested then.
  _jump.Subscribe(engine::NextFrame(), *this, [this] {
    if (!IsLive() || _postScroller->ScrollSize() <= 0) return;
    float rest = 1 - _postScroller->NormalizedScrollPosition();
    // The time shrinks with the way left: from position 0.75 the jump takes a quarter of
    // _baseTweenTime.
    _postScroller->JumpToBottom(engine::ListTween::EaseOutExpo, _baseTweenTime * rest);
  });
}

bool ChatPostScroller::IsBottom(float range) const { return _postScroller->IsBottom(range); }

bool ChatPostScroller::IsPullBack(float range) const { return _postScroller->IsPullBack(range); }

engine::Scrollbar& ChatPostScroller::Scrollbar() const { return *_postScroller->ScrollView()->VerticalScrollbar(); }

float ChatPostScroller::GetCellViewSize(engine::ListView&, int dataIndex) {
  return _postDataList[dataIndex]->CellHeight;
}

engine::Ref<engine::ListCell> ChatPostScroller::GetCellView(engine::ListView& list, int dataIndex, int) {
  auto cell = engine::As<ChatPostCellView>(list.TakeCell(_postCellViewTemplate));
  cell->SetData(*_postDataList[dataIndex]);
  // A reused cell keeps its subscription, which stays right because the stream gives the id shown
  // at the click.
  if (!cell->DeleteDisposable.IsActive()) SetClickDeleteCommentEvent(*cell);
  return cell;
}

void ChatPostScroller::SetClickDeleteCommentEvent(ChatPostCellView& cell) {
  cell.DeleteDisposable.Subscribe(cell.OnClickDeleteAsObservable(), *this,
                                  [this](int postId) { engine::Start(*this, AskToDelete(postId)); });
}

// Takes the id by value, so the answer still concerns the post that was tapped even if its cell
// shows another one by then.
engine::Routine ChatPostScroller::AskToDelete(int postId) {
  if (co_await Common::PopUp().Select(PostDeleteText).Ask()) DeletePost(postId);
}

void ChatPostScroller::DeletePost(int postId) {
  // No row is removed here; it goes when a list without the post comes through SetData.
  RootWindow->GetController<ChatController>()->ExecuteDeletePost(postId);
}
