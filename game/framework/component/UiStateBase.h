#pragma once
#include <functional>

#include "engine/animation/StateMachine.h"
#include "game/framework/fwd.h"
#include "game/widgets/fwd.h"

// A state of a screen flow that is drawn as a graph: what to show and hide when it begins, and buttons that lead on.
class UiStateBase : public engine::StateBehaviour {
public:
  enum class VisibleState { Show, Hide };
  struct UiComponentData {
    VisibleState Visible = VisibleState::Show;
    engine::Ref<ComponentUiBase> Ui;
    FIELDS(Visible, Ui)
  };
  struct StateLinkData {
    int LinkId = 0;
    engine::Ref<ScalableButton> Button;
    engine::Link StateLink;  // may be unset
    FIELDS(LinkId, Button, StateLink)
  };

  std::vector<UiComponentData> UIs;
  std::vector<StateLinkData> StateLinks;
  engine::Link NextStateLink;
  engine::Link BackStateLink;

  engine::State* CurrentState() const { return Machine()->Current(); }
  // None when the present state is of another kind.
  engine::Ref<UiStateBase> CurrentBehaviour() const { return CurrentState()->Behaviour<UiStateBase>(); }

  void OnStateAwake() override;
  void OnStateBegin() override;
  virtual void NextState() { Machine()->Go(NextStateLink); }
  virtual void BackState() { Machine()->Go(BackStateLink); }
  // Nothing when no entry of that number has a link.
  virtual void GotoLinkState(int id);

protected:
  // A click goes to the state that is the present one then.
  void SetUpButtons(const std::vector<StateLinkData>& links, std::function<void(UiStateBase&, int)> follow);
  // Null without one.
  static const engine::Link* FindLink(const std::vector<StateLinkData>& links, int id);
  FIELDS(UIs, StateLinks, NextStateLink, BackStateLink)
};
ENUM_NAMES(UiStateBase::VisibleState, Show, Hide)
