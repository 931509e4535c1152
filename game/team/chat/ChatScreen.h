#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/team/chat/fwd.h"

// The team chat inside the panel that opens it. Hiding gives it back to its window.
class ChatScreen : public ScreenBase {
public:
  void OnInitialization() override;
  void OnHide() override;

  // Also takes it from another panel that shows it.
  void ShowPanel(const engine::Ref<engine::RectTransform>& parent);

private:
  void Setup(const engine::Ref<engine::RectTransform>& parent);
  void HidePanel();

  engine::Ref<ChatPostPanel> _chatPostPanel;
  engine::Ref<ChatData> _chatData;
  engine::Ref<ChatController> _chatController;
  FIELDS_ON(ScreenBase, _chatPostPanel)
};
