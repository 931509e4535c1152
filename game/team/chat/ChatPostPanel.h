#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/team/chat/fwd.h"
#include "game/widgets/fwd.h"

// The posts with the input below them. What the player sends shows at once, before the server has it.
class ChatPostPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void OnShow() override;
  void Refresh() override;

  void SendInputMessage(const std::string& messageText);
  void SendStamp(const ChatStampScrollerData& stampData);
  void SetPostList(const CorvaneServer::ChatGetMessageListResponse& response);
  void SetJumpButtonVisible(bool visible);
  // The posts end above the stamps.
  void SetStampsVisible(bool visible) { _stampRoom->SetActive(visible); }
  const engine::Ref<ChatPostScroller>& PostScroller() const { return _chatPostScroller; }

private:
  void FollowScrolling();
  void GetOlderPage();

  engine::Ref<ChatInputPanel> _chatInputPanel;
  engine::Ref<ChatPostScroller> _chatPostScroller;
  engine::Ref<SimpleButton> _jumpToBottomButton;
  engine::Ref<engine::SceneObject> _stampRoom;
  engine::Ref<ChatData> _chatData;
  engine::Ref<ChatController> _controller;
  engine::SubscriptionSlot _olderPage;
  double _nextPageTime = 0;
  FIELDS_ON(SimplePanel, _chatInputPanel, _chatPostScroller, _jumpToBottomButton, _stampRoom)
};
