#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/team/chat/fwd.h"
#include "game/widgets/fwd.h"

enum class ChatInputState { Default, MessageInputing, StampSelecting };

// The foot of the chat. One state decides its height, and whether the field or the stamps are open.
class ChatInputPanel : public SimplePanel {
public:
  engine::Rx<ChatInputState> InputState;

  void OnInitialization() override;
  void OnShow() override;
  void Refresh() override;

  // Closes the stamps.
  void RefreshStamp();
  void SetInputFieldText(const std::string& text);
  // After a refusal, unless the player has begun another one.
  void GiveMessageBack(const std::string& text);
  void ExecuteSendMessageComplete();
  void ExecuteSendStampComplete();
  ChatPostPanel& PostPanel() const;

private:
  void SwitchStampAvailability();
  void SetPanelHeight();
  void SwitchMessageAndStamp();

  engine::Ref<ChatStampInputPanel> _stampInputPanel;
  engine::Ref<ChatMessageInputPanel> _messageInputPanel;
  engine::Ref<ToggleButton> _stampToggleButton;
  engine::Ref<engine::LayoutElement> _inputLayoutElement;
  engine::Ref<SimpleButton> _hideStampPanelButton;  // over the posts
  float _defaultPreferredHeight = 90;
  float _messagePreferredHeight = 100;
  engine::Ref<ChatPostScroller> _scroller;
  FIELDS_ON(SimplePanel, _stampInputPanel, _messageInputPanel, _stampToggleButton, _inputLayoutElement,
            _hideStampPanelButton, _defaultPreferredHeight, _messagePreferredHeight)
};
