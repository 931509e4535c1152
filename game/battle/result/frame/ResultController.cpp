/*
 * Conducts the result of a battle: it builds the state graph, shows the outcome and keeps the
 * panels by name. CreatePanel makes a panel and fills it at once, PlayPanel shows it and waits for
 * its sequence, and ClickTouchArea sends taps to the panel played last. GetNextStage updates
 * StageData from the server, and because panels read it while being created, it has to finish
 * before the panels that depend on it are made.
 */
#include "game/battle/result/frame/ResultController.h"

#include "engine/animation/StateMachine.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/session/BattleWindow.h"
#include "game/battle/result/frame/BattleResultPanelBase.h"
#include "game/battle/result/frame/ResultScreenBase.h"
#include "game/battle/result/frame/ResultWindow.h"
#include "game/boot/AnalyticsUtility.h"
#include "game/core/LogUtility.h"
#include "game/core/define/Analytics.h"
#include "game/data/DataManager.h"
#include "game/event/box/BoxGachaEventApi.h"
#include "game/framework/Common.h"
#include "game/framework/window/MainCanvas.h"
#include "game/quest/QuestSelectApi.h"

REGISTER(ResultController);

void ResultController::OnInitialization() {
  engine::Ref<StateMachineSet> graph = AddCorvaneBehaviour(_resultStateMachine, Transform());
  // The graph gets its controller before it is shown, so its states can already reach it then.
  graph->SetStateController(*this);
  graph->Show();
  // StartState, CurrentState and the change stream use this without a test, so they may be called
  // only after initialization.
  _stateMachine = graph->StateMachine();
}

ResultWindow& ResultController::ResultWindow() const { return *engine::As<::ResultWindow>(RootWindow); }
// Goes through the battle window on every call, so that window has to stay for as long as the
// result is up.
BattleQuery& ResultController::Query() const { return *Common::MainCanvas().BattleWindow()->Query(); }
bool ResultController::IsSabbath() const { return Common::Data().BattleKind == Define::Battle::BattleKind::Sabbath; }
bool ResultController::IsDemo() const { return Query().GetBattleData()->IsDemo; }
const engine::Rec<CorvaneServer::BattleResultResponse>& ResultController::ResultData() const {
  return Query().Result();
}

// A boss that isn't found, or has no unit record for the current turn, counts as not defeated.
// Otherwise 0 HP is a defeat and 1 is not.
bool ResultController::IsBossDefeated() const {
  BattlePawn boss = Query().GetBossPawn();
  auto unit = boss ? Query().GetCurrentTurnUnit(boss->UnitId) : BattleRecords::Unit();
  return unit.Has() && unit->CurrentHp < 1;
}

std::string ResultController::CurrentState() const {
  return _stateMachine->Current() ? _stateMachine->Current()->Name() : "";
}

// Each early return leaves StageData as the battle left it, without a next stage from here.
engine::Routine ResultController::GetNextStage() {
  using enum CorvaneServer::QuestKind;
  if (StageData.QuestKind == SoloRaid || StageData.QuestKind == TeamRaid) co_return;
  if (StageData.QuestKind == BoxGacha) co_return co_await GetBoxGachaStage();
  auto call = QuestSelectApi().GetStageList({StageData.QuestKind, StageData.QuestId, StageData.ChapterId});
  // Asks first whether the call was accepted, and takes no answer for a refusal, so a failure ends
  // this routine quietly and not the whole result.
  if (!(co_await call.IsAccepted()).value_or(false)) co_return;  // the result needs no next stage
  auto list = co_await call;
  const auto& stages = list->StageList;
  auto fought = std::ranges::find_if(stages, [this](const auto& stage) { return stage->StageId == StageData.StageId; });
  if (fought == stages.end()) co_return;  // its dungeon has closed meanwhile
  StageData.IsOpen = (*fought)->HasReleased;
  StageData.DeckNumber = (*fought)->DefaultDeckNumber;
  StageData.Stamina = (*fought)->Stamina;
  // Has to come last, as it moves the iterator off the fought stage. In a list of 101, 102 and
  // 103, a fight at 102 yields 103, while one at 103 reaches the end and sets nothing.
  if (++fought != stages.end()) StageData.NextStage = *fought;
}

engine::Routine ResultController::GetBoxGachaStage() {
  // Bosses and normal stages come from different calls but end up in this one list. If the call is
  // refused it stays empty, and the loop below changes nothing.
  std::vector<engine::Rec<CorvaneServer::BoxGachaEventStageResponse>> stages;
  if (StageData.IsBoss) {
    auto call = BoxGachaEventApi().GetBossBattleList({StageData.QuestId});
    if ((co_await call.IsAccepted()).value_or(false)) stages = (co_await call)->StageList;
  } else {
    auto call = BoxGachaEventApi().GetNormalQuestList({StageData.QuestId});
    if ((co_await call.IsAccepted()).value_or(false)) stages = (co_await call)->StageList;
  }
  for (const auto& entry : stages) {
    if (entry->Stage->StageId != StageData.StageId) continue;
    StageData.IsOpen = entry->Stage->HasReleased;
    StageData.DeckNumber = entry->Stage->DefaultDeckNumber;
    StageData.RemainPlayCount = entry->RemainPlayCount;
    // Writes only the price this kind of stage asks: tickets for a boss, stamina for the others.
    StageData.IsBoss ? StageData.ConsumeBossTicketCount = entry->ConsumeBossTicketCount
                     : StageData.Stamina = entry->Stage->Stamina;
    break;
  }
}

ResultScreenBase& ResultController::GetScreen() const {
  return IsSabbath() ? *ResultWindow().SabbathResultScreen() : *ResultWindow().QuestResultScreen();
}

void ResultController::ShowScreen() {
  GetScreen().Show();
  ShowOutcome();
  // At most one event is sent: the sabbath one for a lost battle that was no demo, or else the
  // quest one if QuestResultKind is Failed.
  if (IsSabbath() && SabbathResultKind == CorvaneServer::SabbathResultKind::Lose && !IsDemo()) {
    AnalyticsUtility::Track(Define::AnalyticsTrackEvent::Sabbath::ShowDefeat);
  } else if (QuestResultKind == Define::Result::QuestResultKind::Failed) {
    AnalyticsUtility::Track(Define::AnalyticsTrackEvent::Battle::ShowDefeat);
  }
}

void ResultController::ShowOutcome() {
  using Kind = CorvaneServer::SabbathResultKind;
  using enum Define::Result::GvgResultKind;
  ResultAnimationController& word = GetScreen().Animation();
  // Whatever is neither a win nor a loss is played as a draw.
  if (IsSabbath())
    return word.PlayGvgResult(SabbathResultKind == Kind::Win ? Win : SabbathResultKind == Kind::Lose ? Lose : Draw);
  // Raids and box gacha bosses get the neutral word, whatever QuestResultKind says.
  Query().IsRaidBattle() || Query().IsBoxGachaBossBattle() ? word.PlayPlainResult()
                                                           : word.PlayQuestResult(QuestResultKind);
}

void ResultController::CreatePanel(const std::string& panelName, const engine::Ref<BattleResultPanelBase>& panel) {
  // Tested before the map is indexed, as indexing would itself add an entry for the name.
  if (_panelDict.contains(panelName)) return;
  auto made = _panelDict[panelName] = AddCorvaneBehaviour(panel, GetScreen().Transform());
  // This fills the panel now, while it is being created. Later changes to StageData don't reach it
  // by themselves.
  made->SetController(*this);
  made->Hide();
}

engine::Ref<BattleResultPanelBase> ResultController::GetPanel(const std::string& panelName) const {
  // Uses find, because indexing would add an empty panel for an unknown name and isn't possible in
  // a const method.
  auto found = _panelDict.find(panelName);
  return found != _panelDict.end() ? found->second : nullptr;
}

// Takes the name by value, since a coroutine may outlive a string its caller passed by reference.
engine::Routine ResultController::PlayPanel(std::string panelName) {
  if (panelName.empty()) co_return LogUtility::Log("パネル名が指定されていません.");
  // Replaced even when the name is unknown, in which case taps go nowhere until another panel is
  // played.
  _currentPanel = GetPanel(panelName);
  if (!_currentPanel) co_return LogUtility::Log("指定されたパネルのインスタンスがありません. :" + panelName);
  _currentPanel->Show();
  co_await engine::Start(*_currentPanel, _currentPanel->PlaySequence());  // which its closing ends too
}

engine::Routine ResultController::PlayBestTime(bool show) {
  // Returns at once when there is nothing to show, so a caller can await this without a test of
  // its own.
  if (!show) co_return;
  const std::string name = "best time";
  CreatePanel(name, _bestTimePanel);
  co_await PlayPanel(name);
}

void ResultController::ClickTouchArea() {
  if (_currentPanel) _currentPanel->OnClick();
}
