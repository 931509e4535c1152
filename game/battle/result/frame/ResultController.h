#pragma once
#include "game/battle/result/frame/StageData.h"
#include "game/core/define/Battle.h"
#include "game/framework/component/ControllerBase.h"
#include "game/framework/component/StateMachineSet.h"
#include "game/net/records/Arena.h"
#include "game/net/records/Battle.h"

class BattleQuery;
class BattleResultPanelBase;
class ResultScreenBase;
class ResultWindow;

// Runs the graph of the result, whose states have it make the panels and play them by name.
class ResultController : public ControllerBase {
public:
  ::StageData StageData;
  Define::Result::QuestResultKind QuestResultKind{};
  CorvaneServer::SabbathResultKind SabbathResultKind{};

  void OnInitialization() override;

  ::ResultWindow& ResultWindow() const;
  BattleQuery& Query() const;
  bool IsSabbath() const;
  bool IsDemo() const;
  bool IsBossDefeated() const;
  const engine::Rec<CorvaneServer::BattleResultResponse>& ResultData() const;
  std::string CurrentState() const;
  engine::Stream<std::string> OnChangeStateAsObservable() const { return _stateMachine->Changed(); }

  // Fills in what the list of stages says. A failed call ends those who await it.
  engine::Routine GetNextStage();
  ResultScreenBase& GetScreen() const;
  void ShowScreen();
  void StartState() { _stateMachine->Play(); }

  // Hidden. A name keeps its first panel.
  void CreatePanel(const std::string& panelName, const engine::Ref<BattleResultPanelBase>& panel);
  engine::Ref<BattleResultPanelBase> GetPanel(const std::string& panelName) const;
  // Ends with the panel's sequence.
  engine::Routine PlayPanel(std::string panelName);
  engine::Routine PlayBestTime(bool show);
  void ClickTouchArea();

private:
  engine::Routine GetBoxGachaStage();
  void ShowOutcome();

  engine::Ref<StateMachineSet> _resultStateMachine;
  engine::Ref<BattleResultPanelBase> _bestTimePanel;
  engine::Ref<engine::StateMachine> _stateMachine;
  std::map<std::string, engine::Ref<BattleResultPanelBase>> _panelDict;
  engine::Ref<BattleResultPanelBase> _currentPanel;
  FIELDS_ON(ControllerBase, _resultStateMachine, _bestTimePanel)
};
