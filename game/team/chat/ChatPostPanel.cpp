/*
 * Ties the chat's data, controller, list and input together. A changed PostList goes from ChatData
 * to the scroller, while scrolling near the top makes the controller fetch an older page. A send
 * goes the other way: a local row first, then the request.
 */
#include "game/team/chat/ChatPostPanel.h"

#include "engine/app/Time.h"
#include "engine/stream/Sources.h"
#include "engine/ui/Scrollbar.h"
#include "game/core/define/Chat.h"
#include "game/framework/window/WindowBase.h"
#include "game/team/chat/ChatController.h"
#include "game/team/chat/ChatData.h"
#include "game/team/chat/ChatInputPanel.h"
#include "game/team/chat/ChatPostScroller.h"
#include "game/team/chat/ChatStampScrollerData.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(ChatPostPanel);

void ChatPostPanel::OnInitialization() {
  _chatData = RootWindow->GetData<ChatData>();
  _controller = RootWindow->GetController<ChatController>();
  SetParentAndRootAndInitializationUis(*this, {_chatPostScroller, _chatInputPanel, _jumpToBottomButton});
  _chatData->PostList.Changes().Subscribe(*this, [this](const auto& list) { SetPostList(*list); });
  FollowScrolling();
  _jumpToBottomButton->OnClickAsObservable().Subscribe(*this, [this] {
    _chatPostScroller->JumpToBottom();
    SetJumpButtonVisible(false);
  });
}

// One older page for each arrival near the top.
void ChatPostPanel::FollowScrolling() {
  engine::Stream<float> moves = _chatPostScroller->Scrollbar().OnValue();
  // Distinct must see the false values too, so it stands before the last Where. Near, near, away,
  // near thus asks twice, not three times. Nothing is asked before a first list is there, nor
  // while an own post awaits the list after it.
  moves
      .Where([this](float value) {
        return value > 0 && _chatData->PostList.Value().Has() && !_chatData->IsWaitingPostResponse;
      })
      .Select([this](float) { return _chatPostScroller->IsPullBack(Define::Chat::IsPullBackRange); })
      .Distinct()
      .Where([](bool isNearTop) { return isNearTop; })
      .Subscribe(*this, [this] {
        // Keeps requests a second apart: after a page asked for at 10.0, an arrival at 10.4 waits
        // another 0.6.
        const double rest = _nextPageTime - engine::Time::UnscaledNow();
        if (rest <= 0) return GetOlderPage();
        _olderPage.Subscribe(engine::Timer(static_cast<float>(rest), engine::Clock::Unscaled), *this,
                             [this] { GetOlderPage(); });
      });
  moves.Subscribe(*this, [this] {
    if (_chatPostScroller->IsBottom(Define::Chat::IsBottomRange)) SetJumpButtonVisible(false);
  });
}

void ChatPostPanel::GetOlderPage() {
  constexpr double pagingRest = 1;  // seconds
  // Asked again because the player may have scrolled away while the timer ran.
  if (!_chatPostScroller->IsPullBack(Define::Chat::IsPullBackRange)) return;
  _nextPageTime = engine::Time::UnscaledNow() + pagingRest;
  _controller->GetPrevPostList(_chatData->EarliestPostId);
}

void ChatPostPanel::OnShow() {
  ShowUis({_chatPostScroller, _chatInputPanel});
  SetJumpButtonVisible(false);
  Refresh();
}

void ChatPostPanel::Refresh() { _chatInputPanel->Refresh(); }

// The local row comes first: a post that fails at once takes it away again.
void ChatPostPanel::SendInputMessage(const std::string& messageText) {
  _chatPostScroller->AddLocalMessage(messageText);
  // Empties the field before the request starts, so that a failure at once finds it empty and
  // GiveMessageBack can restore the text.
  _chatInputPanel->ExecuteSendMessageComplete();
  // The callback keeps its own copy of the text, as the reference may be gone by the time the
  // answer comes.
  _controller->ExecutePostMessage(messageText, {*this, [=, this] { _chatInputPanel->GiveMessageBack(messageText); }});
}

void ChatPostPanel::SendStamp(const ChatStampScrollerData& stampData) {
  _chatPostScroller->AddLocalStamp(stampData.StampAssetName);
  _controller->ExecutePostStamp(stampData.StampMoukoId, stampData.StampMoukoKind);
  _chatInputPanel->ExecuteSendStampComplete();
  // Closes the stamps: the message panel's Refresh sets InputState to Default and calls
  // RefreshStamp.
  Refresh();
}

void ChatPostPanel::SetPostList(const CorvaneServer::ChatGetMessageListResponse& response) {
  _chatPostScroller->SetData(response.Posts);
}

void ChatPostPanel::SetJumpButtonVisible(bool visible) { _jumpToBottomButton->SetVisible(visible); }
