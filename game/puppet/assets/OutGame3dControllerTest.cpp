#include "game/puppet/assets/OutGame3dController.h"

#include "engine/layout/LayoutFile.h"
#include "engine/testing/ExpectedErrors.h"
#include "game/puppet/assets/PuppetTest.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"
#include "game/script/Engine.h"
#include "game/script/command/AbstractCommand.h"
#include "game/script/command/CommandSetting.h"

namespace {

// Takes a second, and lifts her by a metre at its start.
class LiftCommand : public ScriptEngine::AbstractCommand {
  void ExecuteForRoom(ClientFacialPuppet& puppet) override {
    puppet.Transform()->SetLocalPosition(puppet.Transform()->LocalPosition() + engine::Vec3{0, 1, 0});
    ExecutionRoutine = Wait(Engine());
  }
  static engine::Routine Wait(ScriptEngine::Engine&) { co_await engine::Seconds(1); }
};
const ScriptEngine::CommandTable liftCommands("lifts", {ScriptEngine::CommandInfo::Of<LiftCommand>("", "lift", "")});

class OutGame3dControllerTest : public PuppetTest {
protected:
  void SetUp() override {
    PuppetTest::SetUp();
    _scene = engine::Clone(engine::Resources::Load<OutGame3dController>("Prefab/puppet/out_game_3d_controller"));
    _scene->Initialization();
    _line.Edit().Voice.Edit() = {.CueSheetAssetName = "voice_chime_a", .CueName = "voice_chime_a"};
  }
  engine::Callback Count() {
    return {engine::App::Owner(), [this] { _calls++; }};
  }

  engine::Ref<OutGame3dController> _scene;
  OutGame3dController::Action _line;
  int _calls = 0;
};

TEST_F(OutGame3dControllerTest, PlaysOneActionAtATimeAlsoWhenTheCharacterChangesMeanwhile) {
  _scene->CreatePuppet(CorvaneServer::CharacterKind::Iko, "", Count());
  EXPECT_FALSE(_scene->IsReady());
  Step(20);
  EXPECT_EQ(_calls, 1);
  EXPECT_EQ(_scene->FacialPuppet->CostumeName(), "c_unw0c");

  _scene->PlayCharacterAction(_line, Count());
  _scene->PlayCharacterAction(_line, Count());
  _scene->CreatePuppet(CorvaneServer::CharacterKind::Iko, "");
  Settle();
  EXPECT_EQ(_calls, 2);
  EXPECT_EQ(engine::FindAll<FacialPuppet>().size(), 1u);

  _scene->PlayCharacterAction(_line, Count());
  _scene->Close();
  Settle();
  EXPECT_EQ(_calls, 2);
  EXPECT_TRUE(engine::FindAll<FacialPuppet>().empty());
}

TEST_F(OutGame3dControllerTest, AMotionScriptWaitsForEachCommandAndEndsWithHer) {
  engine::Ref<ScriptEngine::CommandSetting> setting = new ScriptEngine::CommandSetting();
  setting->CommandSet = "lifts";
  engine::FindFirst<ScriptEngine::Engine>()->commandSetting = setting;
  _scene->CreatePuppet(CorvaneServer::CharacterKind::Hanabi, "");
  Step(20);
  engine::Run script = engine::Start(*_scene, _scene->PlayMotionScript("[lift][lift][lift][lift]"));
  Step(90);
  EXPECT_EQ(_scene->FacialPuppet->Transform()->LocalPosition().y, 2);
  _scene->DestroyPuppet();
  Step(60);
  EXPECT_FALSE(script.IsRunning());
}

TEST_F(OutGame3dControllerTest, GetsReadyWithoutACharacterWhoCannotBeMade) {
  Reference::Dresser().PresetCacheClear();
  Common::Puppet().SetIsLocal(true);  // where there are no presets
  engine::ExpectError("preset loading error");
  StartPuppets();
  engine::ExpectError("puppet is null");
  engine::ExpectError("the scene goes on without hanabi");
  _scene->CreatePuppet(CorvaneServer::CharacterKind::Hanabi, "", Count());
  Step();
  EXPECT_TRUE(_scene->IsReady());
  _scene->PlayCharacterAction(_line, Count());
  Settle();
  EXPECT_EQ(_calls, 2);
}

}  // namespace
