/*
 * Steers the path through the script: labels, jumps, conditions, waits and choices. PreExecute
 * prepares what Execute relies on, such as label indices, the branches of a condition block and
 * the options of a choice, so it has to pass over the commands in script order with CurrentIndex
 * set. Execute then moves CurrentIndex or asks the engine to jump. The commands of one if share a
 * block, whose IsExecuted flag tells whether a branch has been taken.
 */
#include "game/data/DataManager.h"
#include "game/episode/commands/EpisodeCommand.h"
#include "game/episode/managers/ConditionManager.h"
#include "game/episode/managers/LabelManager.h"
#include "game/episode/managers/MessageManager.h"
#include "game/episode/managers/ResourceManager.h"
#include "game/episode/managers/SelectionManager.h"
#include "game/episode/managers/UiManager.h"
#include "game/episode/ui/UiSelectionWindow.h"
#include "game/framework/Common.h"

namespace Corvane::EpisodeEngine {
namespace {

constexpr const char* BranchLabelText = "ラベルの中で使う場合のラベル名";

struct LabelCommand : EpisodeCommand {
  StringParameter Name = Required("Name", "ラベル名");

  void PreExecute() override { Engine().Label().Register(Name.GetValue(), Engine().CurrentIndex); }
};

struct JumpCommand : EpisodeCommand {
  StringParameter Target = Required("Target", "飛び先のラベル名");

  // Jumps while skipping too, so that a skip follows the script's path.
  void Execute() override { Engine().Jump(Engine().Label().GetLabelIndex(Target.GetValue())); }
};

// Of a block. Outside of any it does nothing.
struct BranchCommand : EpisodeCommand {
  virtual bool IsMet() const { return true; }

  void Join(ConditionManager::Block block) {
    Block = std::move(block);
    // PreExecute runs in script order, so Indices lists the block's branches from first to last.
    if (Block) Block->Indices.push_back(Engine().CurrentIndex);
  }
  void PreExecute() override { Join(Engine().Condition().Get()); }
  void Execute() override {
    if (!Block) return;
    // Arriving here with the flag set means an earlier branch was taken and has run to its end. If
    // an if is false and the elseif after it true, the if leaves the flag false, the elseif sets
    // it, and a following else leaves the block here.
    if (Block->IsExecuted) return GoTo(Block->GetLastIndex());
    Block->IsExecuted = IsMet();
    // A branch that is not met hands over to the next one, which tests its own condition.
    if (!Block->IsExecuted) GoTo(Block->GetNextIndex(Engine().CurrentIndex));
  }
  // That may be the end of the script.
  void GoTo(int index) { Engine().CurrentIndex = index - 1; }

  ConditionManager::Block Block;
};

struct ElseCommand : BranchCommand {};

struct ElseIfCommand : BranchCommand {
  BoolParameter Exp = Required("Exp", "評価する式");

  bool IsMet() const override { return Exp.GetValue(); }
};

struct IfCommand : BranchCommand {
  BoolParameter Exp = Required("Exp", "評価する式");

  bool IsMet() const override { return Exp.GetValue(); }
  void PreExecute() override {
    Join(Engine().Condition().Begin());
    // Set ahead of Execute, where the Exp of this block is evaluated and may use the variable.
    Engine().Expression().SetVariable("IsAdult", Common::Data().IsAdult);
  }
  void Execute() override {
    Block->IsExecuted = false;  // a jump may have left it before its end
    BranchCommand::Execute();
  }
};

struct EndIfCommand : BranchCommand {
  // Joins like a branch, so that the index of the endif comes last in the block.
  void PreExecute() override { Join(Engine().Condition().End()); }
  void Execute() override {
    // Clears the flag without testing anything, whichever branch was taken.
    if (Block) Block->IsExecuted = false;
  }
};

struct SkipStopCommand : EpisodeCommand {
  StringParameter LabelName = Optional("LabelName", BranchLabelText);
  BoolParameter IsAdult = Optional("IsAdult", "一般版では無視するかどうか", "false");

  void PreExecute() override {
    // With IsAdult=true the stop counts only in the adult edition; elsewhere no skip label is
    // registered.
    if (IsAdult.GetValue() && !Common::Data().IsAdult) return;
    Engine().Label().RegisterSkipLabel(LabelName.GetValue(), Engine().CurrentIndex);
  }
};

struct RStartCommand : EpisodeCommand {
  StringParameter LabelName = Optional("LabelName", BranchLabelText);
  BoolParameter IsSkipStop = Optional("IsSkipStop", "スキップ時に止めるかどうか", "true");

  void PreExecute() override {
    if (!Common::Data().IsAdult) {
      // Stays set while PreExecute passes over the commands up to the rend, which resets it. A
      // missing rend would leave it set for the rest of the script.
      Engine().Resource().IsSkipLoad = true;
    } else if (IsSkipStop.GetValue(true)) {
      Engine().Label().RegisterSkipLabel(LabelName.GetValue(), Engine().CurrentIndex);
    }
  }
  void Execute() override {
    // Relies on the label that the rend registered in PreExecute, since it lies further on in the
    // script.
    if (!Common::Data().IsAdult) Engine().GoREndIndex();
  }
};

struct REndCommand : EpisodeCommand {
  StringParameter LabelName = Optional("LabelName", BranchLabelText);

  void PreExecute() override {
    // The adult edition plays the scene through, so it needs neither the label nor the reset.
    if (Common::Data().IsAdult) return;
    Engine().Resource().IsSkipLoad = false;
    Engine().Label().RegisterREndLabel(LabelName.GetValue(), Engine().CurrentIndex);
  }
};

struct EndCommand : EpisodeCommand {
  void Execute() override {
    if (!Engine().IsSkip) Engine().End();
  }
};

struct WaitCommand : EpisodeCommand {
  FloatParameter Time = Required("Time", "待機する時間");

  void Execute() override {
    if (!Engine().IsSkip) ExecutionRoutine = Wait(Engine(), Time.GetValue());
  }
  // Waits the full time whether or not the engine skips, unlike Execute.
  void ExecuteForRoom(ClientFacialPuppet&) override { ExecutionRoutine = Wait(Engine(), Time.GetValue()); }
  static engine::Routine Wait(EpisodeEngine&, float seconds) { co_await engine::Seconds(seconds); }
};

struct ClickCommand : EpisodeCommand {
  FloatParameter Time = Required("Time", "AUTO時に待機する時間");

  void Execute() override {
    if (!Engine().IsSkip) ExecutionRoutine = Engine().Message().WaitForClick(Time.GetValue());
  }
};

struct SetSummaryCommand : EpisodeCommand {
  StringParameter Summary = Optional("Summary", "あらすじ");

  void PreExecute() override { Engine().SetSummary(Summary.GetValue()); }
};

// One option. The first of a run shows them all.
struct SelectionCommand : EpisodeCommand {
  StringParameter Text = Required("Text", "選択肢に表示するテキスト");
  StringParameter Target = Required("Target", "選択された時の飛び先のラベル名");

  void PreExecute() override {
    Options = Engine().Selection().Register({LinesOf(Text), Target.GetValue()});
    // Clearing after the last option keeps the options of a later choice out of this one.
    if (IsLastOfRun()) Engine().Selection().Clear();
  }
  // Looks ahead past invalid options. With options at 5, 6 and 7 and an invalid 7, the one at 6 is
  // the last; without this step the list would not be cleared there.
  bool IsLastOfRun() const {
    for (int i = Engine().CurrentIndex + 1; dynamic_cast<SelectionCommand*>(Engine().GetCommand(i).get()); i++) {
      if (!Engine().GetCommand(i)->IsInvalid()) return false;
    }
    return true;
  }
  void Execute() override {
    if (!Engine().IsSkip) ExecutionRoutine = Ask(Engine(), Options);
  }
  static engine::Routine Ask(EpisodeEngine& episode, SelectionList options) {
    UiSelectionWindow& window = episode.Ui().SelectionWindow();
    // The touch screen is off while the choice is open and comes back before the jump.
    episode.Ui().TouchScreen().SetActive(false);
    window.SetSelectionList(options);
    window.Open();
    co_await window.WaitForComplete();
    episode.Ui().TouchScreen().SetActive(true);
    // The target is read before Close, so it does not matter what closing does to the selection.
    episode.Jump(episode.Label().GetLabelIndex(window.SelectedData->Target));
    window.Close();
  }

  SelectionList Options;
};

const EpisodeCommands flowCommands({
    CommandInfo::Of<ClickCommand>("control", "click", "クリックを待機する"),
    CommandInfo::Of<ElseCommand>("control", "else", "条件分岐(その他)"),
    CommandInfo::Of<ElseIfCommand>("control", "elseif", "条件分岐(再)"),
    CommandInfo::Of<EndCommand>("control", "end", "シナリオの終了"),
    CommandInfo::Of<EndIfCommand>("control", "endif", "条件分岐(終了)"),
    CommandInfo::Of<IfCommand>("control", "if", "条件分岐"),
    CommandInfo::Of<JumpCommand>("control", "jump", "指定のラベルに飛ぶ"),
    CommandInfo::Of<LabelCommand>("control", "label", "ラベルの定義"),
    CommandInfo::Of<REndCommand>("control", "rend", "Rシーンの終わりを示す"),
    CommandInfo::Of<RStartCommand>("control", "rstart", "Rシーンの開始を示す"),
    CommandInfo::Of<SelectionCommand>("control", "select", "選択肢の表示"),
    CommandInfo::Of<SetSummaryCommand>("control", "setsummary", "あらすじのセット"),
    CommandInfo::Of<SkipStopCommand>("control", "skipstop", "スキップを止める"),
    CommandInfo::Of<WaitCommand>("control", "wait", "指定時間待機する"),
});

}  // namespace

}  // namespace Corvane::EpisodeEngine
