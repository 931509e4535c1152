#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/Chat.h"
#include "game/team/chat/fwd.h"
#include "game/widgets/fwd.h"

// The stamps that the player may send, under three tabs.
class ChatStampInputPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void OnShow() override;
  // Closes it.
  void Refresh() override { Hide(); }

private:
  using Category = engine::Rec<CorvaneServer::ChatStampCategoryListResponse>;

  // The stamps last used if the server lists any, else the basic ones.
  void SetCategoryKind();
  void ShowCategory();
  // Absent when the server has none of that kind.
  Category FindCategory(CorvaneServer::ChatStampCategoryKind kind) const;
  std::vector<std::pair<engine::Ref<ToggleButton>, CorvaneServer::ChatStampCategoryKind>> Tabs() const;

  engine::Ref<ChatStampScroller> _chatStampScroller;
  engine::Ref<ToggleButton> _defaultButton, _usedButton, _appendedButton;
  engine::Ref<ToggleButtonGroup> _stampKindButtonGroup;
  engine::Ref<ChatData> _chatData;
  FIELDS_ON(SimplePanel, _chatStampScroller, _defaultButton, _usedButton, _appendedButton, _stampKindButtonGroup)
};
