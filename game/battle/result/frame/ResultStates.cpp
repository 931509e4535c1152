/*
 * Decides which panels a battle result shows and in what order. Branch states pick their successor
 * at once from the result kind and the stage, while panel states run a routine that plays one
 * named panel and then follow NextStateLink. A branch begins with a state that creates its panels
 * under names, and later states find them by those names. The states share no data directly: they
 * reach the same ResultController through the machine's scene object, so the result kind and
 * StageData must be stored there before the machine starts.
 */
#include "engine/animation/StateMachine.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/result/frame/BattleResultPanelBase.h"
#include "game/battle/result/frame/ResultController.h"
#include "game/battle/result/frame/ResultScreenBase.h"
#include "game/battle/result/frame/ResultWindow.h"
#include "game/boot/TutorialManager.h"
#include "game/core/LogUtility.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/toast/ToastManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/net/records/TeamRaid.h"

// The behaviours of Prefab/result/state_machine. Each state runs once in a result.

class ResultStateBase : public engine::StateBehaviour {
public:
  std::string PanelName;
  engine::Link NextStateLink;

  // Keeps the handle so that OnStateEnd can stop a sequence that is still waiting when the machine
  // leaves the state.
  void OnStateBegin() override { _run = engine::Start(*this, Execute()); }
  void OnStateEnd() override { _run.Stop(); }

protected:
  using Kind = CorvaneServer::QuestKind;

  // Plays its panel and goes on.
  virtual engine::Routine Execute() {
    if (IsDue()) {
      // The caption goes in before the panel plays, because a reward panel reads it as its heading
      // during PlaySequence. A state without a Caption of its own writes an empty string here.
      if (auto panel = Controller().GetPanel(PanelName)) panel->Caption = Caption();
      co_await Controller().PlayPanel(PanelName);
    }
    // Stands outside the condition, so a state whose panel is not due still moves on instead of
    // holding up the result.
    Machine()->Go(NextStateLink);
  }
  virtual bool IsDue() const { return true; }
  virtual std::string Caption() const { return ""; }

  // Requires that the machine's scene object carries a StateMachineSet whose StateController is a
  // ResultController, since the result of the cast is dereferenced directly.
  ResultController& Controller() const {
    return *engine::As<ResultController>(Machine()->SceneObject()->Get<StateMachineSet>()->StateController());
  }
  // Meaningful for quests: ResultWindow::Start stores QuestResultKind on its quest path, while the
  // arena path stores SabbathResultKind instead.
  bool IsSucceeded() const { return Controller().QuestResultKind == Define::Result::QuestResultKind::Succeeded; }

private:
  engine::Run _run;
  FIELDS(PanelName, NextStateLink)
};
REGISTER(ResultStateBase);

// Branches

class ResultBranchBehaviour : public ResultStateBase {
public:
  engine::Link VictoryStateLink, DefeatedStateLink;

  // Replaces the base version, so Execute is not started: the choice is made and followed within
  // this one call, and no panel plays.
  void OnStateBegin() override { Machine()->Go(Choose()); }

private:
  // An empty link stays.
  virtual engine::Link Choose() = 0;
  FIELDS_ON(ResultStateBase, VictoryStateLink, DefeatedStateLink)
};

// Sets the header for the kind of stage and then chooses the branch. The checks are ordered: the
// arena comes before the tutorial, and the tutorial before the kind of quest, so a tower stage
// played during the tutorial takes TutorialStateLink and not TowerStateLink.
class ResultStartBehaviour : public ResultBranchBehaviour {
  engine::Link Choose() override {
    using enum CommonHeaderScreen::ComponentKind;
    Kind kind = Controller().StageData.QuestKind;
    std::vector panels{Booster, QuestStamina, PvpStamina};
    // A box gacha puts its two tickets in front of the three usual entries, which makes five. A
    // team raid replaces the whole list with its own stamina.
    if (kind == Kind::BoxGacha) panels.insert(panels.begin(), {BoxGachaEventItemGachaTicket, BoxGachaEventBossTicket});
    if (kind == Kind::TeamRaid) panels = {TeamRaidStamina};
    Common::MainCanvas().Edge()->SetHeader(panels).Show();
    if (Controller().IsSabbath()) return SabbathStateLink;
    if (Common::Tutorial().InProgress) return TutorialStateLink;
    switch (kind) {
      case Kind::NymphEvent:
        return NymphStateLink;
      case Kind::Tower:
        return TowerStateLink;
      case Kind::SoloRaid:
        return SoloraidStateLink;
      case Kind::TeamRaid:
        return TeamraidStateLink;
      case Kind::BoxGacha:
        return BoxgachaStateLink;
      // Kinds without a branch of their own share the common one, which tells victory from defeat
      // by itself.
      default:
        return QuestDefaultStateLink;
    }
  }

  engine::Link QuestDefaultStateLink, TutorialStateLink, NymphStateLink, SoloraidStateLink, TowerStateLink,
      TeamraidStateLink, BoxgachaStateLink, SabbathStateLink;
  FIELDS_ON(ResultBranchBehaviour, QuestDefaultStateLink, TutorialStateLink, NymphStateLink, SoloraidStateLink,
            TowerStateLink, TeamraidStateLink, BoxgachaStateLink, SabbathStateLink)
};
REGISTER(ResultStartBehaviour);

class ResultQuestDefaultBehaviour : public ResultBranchBehaviour {
  // Both outcomes are tested by name because QuestResultKind is cast from a number in the
  // transition code and may match neither. Such a value is logged and yields an empty link, so the
  // machine stays in this state.
  engine::Link Choose() override {
    if (IsSucceeded()) return VictoryStateLink;
    if (Controller().QuestResultKind == Define::Result::QuestResultKind::Failed) return DefeatedStateLink;
    LogUtility::Log("クエストリザルト判定が想定外.");
    return {};
  }
  FIELDS_ON(ResultBranchBehaviour)
};
REGISTER(ResultQuestDefaultBehaviour);

class ResultSabbathBehaviour : public ResultBranchBehaviour {
  engine::Link Choose() override {
    using enum CorvaneServer::SabbathResultKind;
    // Comes before the switch, so a demo battle goes to its own state whatever its result kind
    // says.
    if (Controller().IsDemo()) return TestBattleStateLink;
    switch (Controller().SabbathResultKind) {
      case Win:
        return VictoryStateLink;
      case Lose:
        return DefeatedStateLink;
      case Draw:
        return DrawStateLink;
      default:
        LogUtility::LogWarning("サバトリザルト判定が想定外.");
        return {};
    }
  }

  engine::Link DrawStateLink, TestBattleStateLink;
  FIELDS_ON(ResultBranchBehaviour, DrawStateLink, TestBattleStateLink)
};
REGISTER(ResultSabbathBehaviour);

// Splits three ways: a boss battle, a stage with unlimited plays and a stage with a limited
// number. Except for bosses, whatever is not Succeeded counts as a defeat here, without the log
// entry of ResultQuestDefaultBehaviour.
class ResultBoxgachaEventBehaviour : public ResultBranchBehaviour {
  engine::Link Choose() override {
    // A boss battle is judged by whether the boss fell and not by QuestResultKind, so this test
    // has to precede the others.
    if (Controller().Query().GetIsBossBattle())
      return Controller().IsBossDefeated() ? BossVictoryStateLink : BossResultStateLink;
    // The text decides by being empty, not by its number: "3" and "0" both lead to the Ex states.
    if (Controller().StageData.RemainPlayCount.empty()) return IsSucceeded() ? VictoryStateLink : DefeatedStateLink;
    return IsSucceeded() ? ExVictoryStateLink : ExDefeatedStateLink;
  }

  engine::Link ExVictoryStateLink, ExDefeatedStateLink, BossVictoryStateLink, BossResultStateLink;
  FIELDS_ON(ResultBranchBehaviour, ExVictoryStateLink, ExDefeatedStateLink, BossVictoryStateLink, BossResultStateLink)
};
REGISTER(ResultBoxgachaEventBehaviour);

// The first state of a branch makes its panels, one a frame.

class ResultCreatePanelBehaviour : public ResultStateBase {
public:
  // Name is the key under which the controller gets the panel; a state that plays it must carry
  // the same text in PanelName.
  struct PanelData {
    std::string Name;
    engine::Ref<BattleResultPanelBase> Panel;
    FIELDS(Name, Panel)
  };

  bool IsEnableBestTime = false;
  std::vector<PanelData> Panels;

private:
  engine::Routine Execute() override {
    for (const PanelData& data : Panels) {
      Controller().CreatePanel(data.Name, data.Panel);
      // Giving up a frame after each panel spreads the cost of creating them, so a long list does
      // not stall a single frame.
      co_await engine::NextFrame();
    }
    ResultScreenBase& screen = Controller().GetScreen();
    screen.SetTouchArea();
    // The best time is awaited, so neither the click handling nor the next state begins before it
    // is done.
    co_await Controller().PlayBestTime(IsEnableBestTime);
    // Runs on the screen and is not kept in _run, so it outlives this state and goes on while the
    // later panels play.
    engine::Start(screen, screen.StartClickToNext());
    Machine()->Go(NextStateLink);
  }
  FIELDS_ON(ResultStateBase, IsEnableBestTime, Panels)
};
REGISTER(ResultCreatePanelBehaviour);

// Panels

class ResultFirstVictoryBehaviour : public ResultStateBase {
  // Skips the panel when there is no first victory reward. QuestBattleResult is dereferenced, so
  // this state belongs in branches whose response carries one.
  bool IsDue() const override { return !Controller().ResultData()->QuestBattleResult->FirstVictoryRewardList.empty(); }
  std::string Caption() const override { return Define::Battle::TextContent::FirstVictoryRewardLabel; }
  FIELDS_ON(ResultStateBase)
};
REGISTER(ResultFirstVictoryBehaviour);

// Always due, like the solo raid bonus below: these states differ from the base in their heading
// alone.
class ResultRewardBehaviour : public ResultStateBase {
  std::string Caption() const override { return Define::Battle::TextContent::VictoryRewardLabel; }
  FIELDS_ON(ResultStateBase)
};
REGISTER(ResultRewardBehaviour);

class ResultSoloraidBonusBehaviour : public ResultStateBase {
  std::string Caption() const override { return Define::Battle::TextContent::BonusRewardLabel; }
  FIELDS_ON(ResultStateBase)
};
REGISTER(ResultSoloraidBonusBehaviour);

class ResultTeamraidStaminaRewardBehaviour : public ResultStateBase {
  // Reads TeamRaidBattleResult, so the state fits the team raid branch. An empty list skips the
  // panel and the machine goes on.
  bool IsDue() const override {
    return !Controller().ResultData()->TeamRaidBattleResult->StaminaConsumptionRewardList.empty();
  }
  std::string Caption() const override { return Define::Battle::TextContent::BattleRewardLabel; }
  FIELDS_ON(ResultStateBase)
};
REGISTER(ResultTeamraidStaminaRewardBehaviour);

class ResultUserInfoBehaviour : public ResultStateBase {
  // False just when both hold, an arena battle that is also a demo. A quest shows the panel
  // whatever IsDemo returns.
  bool IsDue() const override { return !Controller().IsSabbath() || !Controller().IsDemo(); }
  FIELDS_ON(ResultStateBase)
};
REGISTER(ResultUserInfoBehaviour);

// The last: its panel has the buttons that leave the window.
class ResultFinishBehaviour : public ResultStateBase {
  // An ordinary function that hands back the panel's routine, so its first lines run as soon as it
  // is called. It never calls Go, which makes this the state where the machine comes to rest.
  engine::Routine Execute() override {
    Common::Toast().Playable = true;
    ResultScreenBase& screen = Controller().GetScreen();
    // Started before the panel plays and owned by the screen, so it does not depend on how long
    // the panel takes.
    engine::Start(screen, screen.FinishClickToNext());
    return Controller().PlayPanel(PanelName);
  }
  FIELDS_ON(ResultStateBase)
};
REGISTER(ResultFinishBehaviour);
