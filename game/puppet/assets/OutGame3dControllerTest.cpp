/*
 * Checks how the out-of-game scene makes its character and how it answers taps, actions and motion
 * scripts. Each test gets a freshly cloned and initialised controller. Count makes callbacks that
 * add to _calls, so a test reads from the number which callbacks have run. Step lets time pass
 * until she has come, and Settle lets a running action end before the count is read.
 */
#include "engine/input/Input.h"
#include "game/puppet/assets/OutGame3dController.h"

#include "engine/layout/LayoutFile.h"
#include "engine/render/Camera.h"
#include "engine/testing/ExpectedErrors.h"
#include "game/core/define/Event.h"
#include "game/puppet/assets/PuppetTest.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"
#include "game/script/Engine.h"
#include "game/script/command/AbstractCommand.h"
#include "game/script/command/CommandSetting.h"
#include "game/stage/CameraManager.h"

namespace {

// Takes a second, and lifts her by a metre at its start.
class LiftCommand : public ScriptEngine::AbstractCommand {
  void ExecuteForRoom(ClientFacialPuppet& puppet) override {
    puppet.Transform()->SetLocalPosition(puppet.Transform()->LocalPosition() + engine::Vec3{0, 1, 0});
    // The script goes on to its next command only when this routine has ended, which puts the
    // lifts a second apart.
    ExecutionRoutine = Wait(Engine());
  }
  static engine::Routine Wait(ScriptEngine::Engine&) { co_await engine::Seconds(1); }
};
// The script test picks this table by its name, "lifts", through CommandSet.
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
  // Refused while the first one plays, so its callback never runs: one count from the creation and
  // one from the first action make 2.
  _scene->PlayCharacterAction(_line, Count());
  // Her replacement is asked for during the action, whose callback must still run, and a single
  // FacialPuppet may be left.
  _scene->CreatePuppet(CorvaneServer::CharacterKind::Iko, "");
  Settle();
  EXPECT_EQ(_calls, 2);
  EXPECT_EQ(engine::FindAll<FacialPuppet>().size(), 1u);

  _scene->PlayCharacterAction(_line, Count());
  // Closing in mid-action drops the callback, so the count stays at 2, and removes her too.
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
  // The first lift comes at once and the next a second later; a third would make the height 3, so
  // these steps end before it.
  Step(90);
  EXPECT_EQ(_scene->FacialPuppet->Transform()->LocalPosition().y, 2);
  // Two commands are still to come, yet the script has to end with her.
  _scene->DestroyPuppet();
  Step(60);
  EXPECT_FALSE(script.IsRunning());
}

TEST_F(OutGame3dControllerTest, HeadAndTrunkAnswerTapsWithTheirOwnLinesAndALegDoesNot) {
  _scene->CreatePuppet(CorvaneServer::CharacterKind::Hanabi, "");
  Step(20);
  ClientFacialPuppet& her = *_scene->FacialPuppet;
  engine::Ref<engine::Camera> camera = Common::Camera().GetCamera(Define::BoxGachaEvent::Camera::CameraName);
  camera->Transform()->SetParent(her.Transform()->Parent(), false);
  her.SetRayCastCamera(camera);
  int hits = 0;
  her.OnClickPuppetAsObservable().Subscribe(*_scene, [&](const engine::Hit&) { hits++; });
  // While she answers, no other action is taken.
  auto answers = [&](engine::Vec3 point) {
    engine::Vec3 place = camera->WorldToScreen(point);
    engine::Input::Test::Press({place.x, place.y});
    Step(1);
    engine::Input::Test::Release();
    Step(2);
    _calls = 0;
    // Offers a second action: it is refused, and _calls stays 0, when the tap has started one.
    _scene->PlayCharacterAction(_line, Count());
    Settle();
    return _calls == 0;
  };
  auto head = [&] { return her.Puppet->Bones.Head->Transform()->Position() + engine::Vec3{0, 0.1f, 0}; };
  auto chest = [&] { return her.Puppet->Bones.Chest->Transform()->Position(); };
  auto knee = [&] { return her.Transform()->Find("Joint_root/hips/thigh_L/shin_L")->Position(); };

  _scene->SetHeadActions({_line});
  EXPECT_TRUE(answers(head()));
  EXPECT_FALSE(answers(chest()));
  _scene->SetHeadActions({}).SetBustActions({_line});
  EXPECT_FALSE(answers(head()));
  EXPECT_TRUE(answers(chest()));
  EXPECT_FALSE(answers(knee()));
  // Five taps, five hits: the one on the knee reaches her as well and only starts no action.
  EXPECT_EQ(hits, 5);
}

TEST_F(OutGame3dControllerTest, GoesOnWhenHerCostumeDoesNotCome) {
  engine::ExpectError("costume not found.");
  _scene->CreatePuppet(CorvaneServer::CharacterKind::Hanabi, "c_none", Count());
  Step(20);
  // A failed dressing still delivers the puppet, though neither built nor shown, so both the
  // creation and this action call back.
  _scene->PlayCharacterAction(_line, Count());
  Settle();
  EXPECT_EQ(_calls, 2);
}

TEST_F(OutGame3dControllerTest, GetsReadyWithoutACharacterWhoCannotBeMade) {
  Reference::Dresser().PresetCacheClear();
  Common::Puppet().SetIsLocal(true);  // where there are no presets
  engine::ExpectError("preset loading error");
  // Start-up fails here, so the creation below gets no puppet to wrap and logs the null once.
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
