/*
 * Adds a second list of links to the state, whose targets are told where to lead back to before
 * the machine goes there.
 */
#include "game/framework/component/UiStateBehaviour.h"

#include "game/widgets/button/ScalableButton.h"

REGISTER(UiStateBehaviour);

void UiStateBehaviour::OnStateAwake() {
  UiStateBase::OnStateAwake();
  SetUpButtons(SubStateLinks, [](UiStateBase& state, int id) {
    if (auto* behaviour = dynamic_cast<UiStateBehaviour*>(&state)) behaviour->GotoLinkSubState(id);
  });
}

void UiStateBehaviour::OnStateBegin() {
  UiStateBase::OnStateBegin();
  for (auto& data : SubStateLinks) data.Button->Show();
}

void UiStateBehaviour::GotoLinkSubState(int id) {
  const engine::Link* link = FindLink(SubStateLinks, id);
  engine::State* state = link ? Machine()->Find(link->Target()) : nullptr;
  auto target = state ? state->Behaviour<UiStateBase>() : engine::Ref<UiStateBase>();
  if (!target) return;
  // Must come before Go, which changes the present state. Entered from "second", the target gets
  // "second" as its way back.
  target->BackStateLink.SetTarget(CurrentState()->Name());
  Machine()->Go(*link);
}
