/*
 * Runs one state of a screen flow: awake prepares its parts and buttons, begin sets what is seen,
 * and a click follows a link through the machine.
 */
#include "game/framework/component/UiStateBase.h"

#include <algorithm>

#include "game/widgets/button/ScalableButton.h"

REGISTER(UiStateBase);

void UiStateBase::OnStateAwake() {
  for (auto& data : UIs) data.Ui->Initialization();
  SetUpButtons(StateLinks, [](UiStateBase& state, int id) { state.GotoLinkState(id); });
}

void UiStateBase::OnStateBegin() {
  for (auto& data : UIs) data.Ui->SetVisible(data.Visible == VisibleState::Show);
}

void UiStateBase::GotoLinkState(int id) {
  if (const engine::Link* link = FindLink(StateLinks, id)) Machine()->Go(*link);
}

void UiStateBase::SetUpButtons(const std::vector<StateLinkData>& links, std::function<void(UiStateBase&, int)> follow) {
  for (auto& data : links) {
    data.Button->Initialization();
    data.Button->Show();
    // The subscription keeps the number, not the link: the state that is present at the click
    // looks it up, so a button shared by several states leads on from the right one.
    data.Button->OnClickAsObservable().Subscribe(*this, [this, follow, id = data.LinkId] {
      if (auto state = CurrentBehaviour()) follow(*state, id);
    });
  }
}

const engine::Link* UiStateBase::FindLink(const std::vector<StateLinkData>& links, int id) {
  // An entry without a target is passed over, so a later one with the same number can still match.
  auto found = std::find_if(links.begin(), links.end(),
                            [&](auto& data) { return data.LinkId == id && !data.StateLink.Target().empty(); });
  return found == links.end() ? nullptr : &found->StateLink;
}
