/*
 * Lets the player choose a stamp by category and passes the choice on for sending. The selected
 * category and the server's stamp list both live in ChatData, and a change of either one refills
 * the grid through ShowCategory. Tabs therefore only write the category and never touch the grid
 * themselves. A clicked stamp goes by way of the parent input panel to the post panel, which sends
 * it.
 */
#include "game/team/chat/ChatStampInputPanel.h"

#include "game/framework/window/WindowBase.h"
#include "game/team/chat/ChatData.h"
#include "game/team/chat/ChatInputPanel.h"
#include "game/team/chat/ChatPostPanel.h"
#include "game/team/chat/ChatStampScroller.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"

REGISTER(ChatStampInputPanel);

void ChatStampInputPanel::OnInitialization() {
  _chatData = RootWindow->GetData<ChatData>();
  SetParentAndRootAndInitializationUis(
      *this, {_stampKindButtonGroup, _defaultButton, _usedButton, _appendedButton, _chatStampScroller});
  // The kind is captured by value, because the pair it comes from belongs to a temporary list that
  // is gone after the loop.
  for (const auto& [tab, kind] : Tabs())
    tab->OnClickAsObservable().Subscribe(*this, [this, kind] { _chatData->CurrentStampKind.Set(kind); });
  _chatData->CurrentStampKind.Changes().Subscribe(*this, [this] { ShowCategory(); });
  _chatData->StampList.Changes().Subscribe(*this, [this] { ShowCategory(); });
  _chatStampScroller->OnClickStampAsObservable().Subscribe(*this, [this](const ChatStampScrollerData& stamp) {
    engine::As<ChatInputPanel>(Parent)->PostPanel().SendStamp(stamp);
  });
}

std::vector<std::pair<engine::Ref<ToggleButton>, CorvaneServer::ChatStampCategoryKind>> ChatStampInputPanel::Tabs()
    const {
  using enum CorvaneServer::ChatStampCategoryKind;
  // The one place that ties a tab to its category. Both the click handlers and the selection at
  // opening go through it, so a new tab needs its pair here.
  return {{_usedButton, Used}, {_defaultButton, Default}, {_appendedButton, Appended}};
}

void ChatStampInputPanel::OnShow() {
  ShowUis({_defaultButton, _usedButton, _appendedButton, _chatStampScroller});
  SetCategoryKind();
}

void ChatStampInputPanel::SetCategoryKind() {
  using enum CorvaneServer::ChatStampCategoryKind;
  using State = ToggleButton::ToggleButtonState;
  auto first = FindCategory(Used).Has() ? Used : Default;
  // The tabs are set from the same value right after, so the one marked as selected agrees with
  // the stored category at each opening.
  _chatData->CurrentStampKind.SetForced(first);
  for (const auto& [tab, kind] : Tabs()) tab->SetState(kind == first ? State::Selected : State::Default);
}

void ChatStampInputPanel::ShowCategory() {
  _chatStampScroller->SetData(*FindCategory(_chatData->CurrentStampKind.Value()));
}

ChatStampInputPanel::Category ChatStampInputPanel::FindCategory(CorvaneServer::ChatStampCategoryKind kind) const {
  // The first category of the kind wins if the list holds several.
  for (const Category& category : _chatData->StampList.Value()->StampCategoryList) {
    if (category->StampCategoryKind == kind) return category;
  }
  return {};
}
