/*
 * Plays short scripts on an engine and checks the order of what happens. The commands below, the
 * engine's listeners and the manager append to the shared frameworkTrace, which the tests compare
 * with the expected lines; logged errors are compared apart from it. A script runs as soon as it
 * is played, up to the first command that waits, so part of a trace is there before any step.
 */
#include "game/script/ScriptTest.h"

#include "engine/testing/ExpectedErrors.h"

namespace ScriptEngine {
namespace {

struct HoldCommand : AbstractCommand {
  FloatParameter Frames = Required("Frames");

  void PreExecute() override { frameworkTrace.push_back("prepared " + std::to_string(Engine().CurrentIndex)); }
  void Execute() override { ExecutionRoutine = Hold(Engine(), static_cast<int>(Frames.GetValue())); }
  static engine::Routine Hold(ScriptEngine::Engine&, int frames) {
    for (int i = 0; i < frames; i++) co_await engine::NextFrame();
    frameworkTrace.push_back("held");
  }
};

struct SteerCommand : AbstractCommand {
  using Steer = void (*)(ScriptEngine::Engine&, int);
  explicit SteerCommand(Steer steer) : _steer(steer) {}
  void Execute() override { _steer(Engine(), static_cast<int>(To.GetValue())); }

  FloatParameter To = Optional("To");
  Steer _steer;
};

const CommandTable steeringTable(
    "test", {CommandInfo::Of<HoldCommand>("", "hold", ""),
             CommandInfo::Of<SteerCommand>("", "jump", "", [](Engine& engine, int to) { engine.Jump(to); }),
             CommandInfo::Of<SteerCommand>("", "end", "", [](Engine& engine, int) { engine.End(); }),
             CommandInfo::Of<SteerCommand>("", "throw", "", [](Engine&, int) { throw std::runtime_error("oh"); })});

struct CountingManager : AbstractManagerOf<Engine> {
  void OnInitialize() override { frameworkTrace.push_back("initialised"); }
  void OnClear() override { frameworkTrace.push_back("cleared"); }
};

class ScriptEngineTest : public ScriptTest {
protected:
  void Begin(const std::string& script) {
    _engine->LoadScript(script);
    // Drops what loading traced, such as "prepared" lines, so that a test sees only the run.
    Taken();
    _engine->Play();
  }
};

TEST_F(ScriptEngineTest, PreparesThenRunsUntilACommandHolds) {
  for (auto text : {"Script is not loaded", "'Frames' is missing", "Engine is playing", "Engine of script: oh"})
    engine::ExpectError(text);
  _engine->Play();
  _engine->LoadScript("a [hold] [hold Frames=2] b [throw] [jump To=7] c [end] d");
  // The first hold lacks Frames and is not prepared, yet it keeps index 1; the valid one reports
  // 2.
  EXPECT_EQ(Taken(), Lines{"prepared 2"});
  _engine->Play();
  _engine->LoadScript("other");
  Steps(1);
  EXPECT_EQ(Taken(), Lines{"a"});
  Steps(1);
  // The thrown error does not stop the script. The jump to index 7 lands on [end], passing c at 6,
  // and d is never reached.
  EXPECT_EQ(Taken(), (Lines{"held", "b", "end"}));
  EXPECT_FALSE(_engine->IsPlaying);
  Lines errors = TakenErrors();
  ASSERT_EQ(errors.size(), 4u);
  EXPECT_TRUE(errors[3].ends_with("oh"));
  errors.pop_back();
  EXPECT_EQ(errors, (Lines{"Script is not loaded", "[HoldCommand] Required parameter 'Frames' is missing",
                           "Engine is playing. Script could not be loaded"}));
}

TEST_F(ScriptEngineTest, AJumpBeyondTheEndEndsTheScript) {
  engine::ExpectError("Jump index out of range");
  Begin("[jump To=9] a");
  EXPECT_EQ(Taken(), Lines{"end"});
  // The logged index is 2, the number of commands, not the 9 asked for.
  EXPECT_EQ(TakenErrors(), Lines{"Jump index out of range. index : 2"});
}

TEST_F(ScriptEngineTest, AScriptLoadedAtTheEndWaitsForItsPlay) {
  _engine->OnScriptEnd().First().Subscribe(*_engine, [this] { _engine->LoadScript("b"); });
  Begin("a");
  EXPECT_EQ(Taken(), (Lines{"a", "end"}));
  _engine->Play();
  EXPECT_EQ(Taken(), (Lines{"b", "end"}));
}

TEST_F(ScriptEngineTest, StopAndPlayInOneFrameLeaveOneLoop) {
  Begin("[hold Frames=2] a [hold Frames=2] b");
  _engine->Stop();
  _engine->Play();
  Steps(3);
  _engine->Stop();
  Steps(5);
  // Two frames finish the first hold, a runs, and the third frame falls into the second hold. A
  // second loop would have traced these lines twice.
  EXPECT_EQ(Taken(), (Lines{"held", "a"}));
  _engine->Play();
  Steps(5);
  EXPECT_EQ(Taken(), (Lines{"held", "b", "end"}));
}

TEST_F(ScriptEngineTest, ASkipStopsTheCommandThatWaits) {
  _engine->IsSkipObservable().Subscribe(*_engine, [] { frameworkTrace.push_back("skip"); });
  Begin("a [hold Frames=1] b");
  _engine->Skip(true);
  Steps(4);
  EXPECT_EQ(Taken(), (Lines{"a", "skip"}));
  // The index stays on the stopped hold; neither "held" nor b follows in four frames.
  EXPECT_EQ(_engine->CurrentIndex, 1);
}

TEST_F(ScriptEngineTest, AScriptThatNeverWaitsDoesNotHoldTheFrame) {
  engine::ExpectError("has not waited");
  Begin("[jump To=0]");
  Steps(2);
  EXPECT_TRUE(_engine->IsPlaying);
  // A jump to itself would run forever; the engine gives up the frame after 10000 commands, yet
  // still counts as playing.
  EXPECT_EQ(TakenErrors(), Lines{"The script has not waited for 10000 commands. index : 0"});
}

TEST_F(ScriptEngineTest, ClearForgetsManagersVariablesAndListeners) {
  CountingManager& manager = _engine->GetManager<CountingManager>();
  EXPECT_TRUE(IsLogged("Manager that has not been attached to the engine has been called: CountingManager"));
  _engine->GetManager<CountingManager>().Engine().Expression().SetVariable("n", true);
  _engine->Clear();
  EXPECT_EQ(&_engine->GetManager<CountingManager>(), &manager);
  // The second GetManager finds the manager initialised already; after Clear the same object is
  // initialised anew.
  EXPECT_EQ(Taken(), (Lines{"initialised", "cleared", "initialised"}));
  Begin("{n}");
  // The forgotten n reads as "null", and no "end" follows because Clear also dropped the listener
  // from SetUp.
  EXPECT_EQ(Taken(), Lines{"null"});
}

}  // namespace
}  // namespace ScriptEngine
