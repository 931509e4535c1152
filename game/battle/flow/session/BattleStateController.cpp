/*
 * Clones the state machine from its template, starts it a frame later and passes on the name of
 * each state it enters. Other code reads or moves the battle by state labels, while the
 * InitializedBattle flag lives in the Parameters of the scene object. Closing stops the states
 * before the controller itself.
 */
#include "game/battle/flow/session/BattleStateController.h"

#include "game/battle/flow/states/BattleStateBase.h"
#include "game/framework/component/StateMachineSet.h"

REGISTER(BattleStateController);

namespace {

constexpr const char* InitializedBattleParameter = "InitializedBattle";

}  // namespace

void BattleStateController::OnInitialization() {
  engine::Ref<StateMachineSet> set = AddCorvaneBehaviour(_stateMachineTemplate, Transform());
  set->SetStateController(*this);
  set->Show();
  _stateMachine = set->StateMachine();
  // Not by its own start: the canvas above it stays inactive until the battle is ready.
  engine::NextFrame().Subscribe(*this, [this] { _stateMachine->Play(); });
  _stateMachine->Changed().Subscribe(*this, [this](const std::string& state) { _stateChanged.Next(state); });
}

void BattleStateController::Close() {
  Stop();
  BattleControllerBase::Close();
}

void BattleStateController::Stop() {
  // The machine is tested in the condition, so a call before OnInitialization does nothing. States
  // whose behaviour is no BattleStateBase are passed over.
  for (int i = 0; _stateMachine && i < _stateMachine->Count(); i++) {
    if (auto behaviour = _stateMachine->At(i)->Behaviour<BattleStateBase>()) behaviour->Close();
  }
}

std::string BattleStateController::CurrentState() const {
  return _stateMachine && _stateMachine->Current() ? _stateMachine->Current()->Name() : "";
}

bool BattleStateController::IsIn(StateName state) const { return CurrentState() == engine::LabelOf(state); }

// Needs the machine that OnInitialization sets; unlike Stop and CurrentState it does not test for
// it.
void BattleStateController::Go(StateName state) { _stateMachine->Go(_stateMachine->Find(engine::LabelOf(state))); }

engine::Ref<engine::Parameters> BattleStateController::StateParameter() const {
  return SceneObject()->Get<engine::Parameters>();
}

bool BattleStateController::InitializedBattle() const { return StateParameter()->GetBool(InitializedBattleParameter); }

void BattleStateController::SetInitializedBattle(bool isInitialized) {
  StateParameter()->SetBool(InitializedBattleParameter, isInitialized);
}
