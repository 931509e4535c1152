#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/home/PanelSlide.h"
#include "game/widgets/fwd.h"

class ChatScreen;

// Slides in and borrows the chat of the player's team.
class HomeChatPanel : public SimplePanel {
public:
  using SimplePanel::Hide;
  void OnInitialization() override;
  void OnShow() override;
  // It only slides away.
  void Hide() override;

  bool IsOpen() const;
  // Before the panel goes: the chat outlives it.
  void ReturnChatScreen();

private:
  bool HasChatScreen() const;

  engine::Ref<SimpleButton> _closeButton;
  float _animationTime = 0.2f;  // seconds
  float _openPositionX = 0, _closePositionX = 0;
  PanelSlide _slide;
  engine::Ref<ChatScreen> _chatScreen;
  FIELDS_ON(SimplePanel, _closeButton, _animationTime, _openPositionX, _closePositionX)
};
