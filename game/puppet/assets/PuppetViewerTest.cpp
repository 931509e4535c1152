/*
 * Plays whole scenes with real viewers on a shared canvas: a test opens viewers, loads characters,
 * steps some frames so that the loads can finish, and then looks at what is left in the scene.
 * Load notes each callback in a list, so the tests can check which loads answered and in what
 * order. Between them they cover overtaken loads, shared worlds, hiding, dragging, sharpness,
 * light, failed loads and gaze.
 */
#include "game/puppet/assets/PuppetViewer.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/input/Input.h"
#include "engine/physics/LookAtSolver.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/Scenery.h"
#include "engine/render/Screen.h"
#include "engine/testing/ExpectedErrors.h"
#include "engine/testing/Player.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/TextureImage.h"
#include "game/puppet/assets/ClientFacialPuppet.h"
#include "game/puppet/assets/PuppetTest.h"
#include "game/puppet/assets/PuppetViewerManager.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"

namespace {

class PuppetViewerTest : public PuppetTest {
protected:
  using Who = CorvaneServer::CharacterKind;

  // The first call makes the canvas and later ones reuse it. The raycaster lets simulated presses
  // reach a viewer.
  engine::Ref<PuppetViewer> Open() {
    if (!_canvas) {
      _canvas = engine::SceneObject::NewRect("canvas");
      _canvas->Add<engine::Canvas>().SetMode(engine::CanvasMode::Overlay);
      _canvas->Add<engine::Raycaster>();
    }
    auto viewer =
        engine::Clone(engine::Resources::Load<PuppetViewer>("Prefab/puppet/puppet_viewer"), _canvas->Transform());
    viewer->Initialization();
    viewer->Show();
    return viewer;
  }
  void Load(const engine::Ref<PuppetViewer>& viewer, Who who) {
    viewer->LoadPuppet({who, PuppetManager::GetDefaultCostume(who)}, {*viewer, [=, this] { _loaded.push_back(who); }});
  }
  static size_t Puppets() { return engine::FindAll<FacialPuppet>().size(); }

  engine::Ref<engine::SceneObject> _canvas;
  std::vector<Who> _loaded;
};

TEST_F(PuppetViewerTest, TheLaterOfTwoLoadsStaysAlsoWhenItArrivesFirst) {
  auto viewer = Open();
  Load(viewer, Who::Ao);
  Step(20);
  // No step lies between this load and the next, so this one is overtaken and must never call
  // back.
  Load(viewer, Who::Riri);  // has to be read first
  Load(viewer, Who::Ao);
  Step(20);
  EXPECT_EQ(_loaded, (std::vector{Who::Ao, Who::Ao}));
  EXPECT_EQ(Puppets(), 1u);
  auto shown = viewer->Puppet();
  EXPECT_EQ(shown->PresetName(), "ao");
  EXPECT_EQ(shown->SceneObject()->Layer(), Define::Puppet::PuppetLayer);
  EXPECT_TRUE(shown->Puppet->Animation().IsPlaying());

  // The same request as the one shown: it answers at once, without a step, and keeps the same
  // character.
  Load(viewer, Who::Ao);
  EXPECT_EQ(_loaded.size(), 3u);
  EXPECT_EQ(viewer->Puppet(), shown);

  // Unloading takes the character away, so the same request may no longer be skipped and must
  // bring a new one.
  Common::PuppetViewer().UnloadPuppetViewerWorld();
  Load(viewer, Who::Ao);
  Step(20);
  EXPECT_TRUE(viewer->Puppet()->Puppet);
  EXPECT_NE(viewer->Puppet(), shown);
}

TEST_F(PuppetViewerTest, TheSixthTakesTheWorldOfTheFirstAndClosingLeavesNothing) {
  std::vector<engine::Ref<PuppetViewer>> viewers;
  for (int i = 0; i < 6; i++) {
    Load(viewers.emplace_back(Open()), Who::Iko);
    Step(15);
  }
  // The sixth load released the character of the first viewer, whose world it took over.
  EXPECT_EQ(Puppets(), 5u);
  EXPECT_EQ(viewers[5]->WorldTransform(), viewers[0]->WorldTransform());
  // The fifth viewer has world 4, which stands at 200 * (4 + 1).
  EXPECT_EQ(viewers[4]->WorldTransform()->Position().x, 1000);
  viewers[0]->Close();
  Step(1);
  EXPECT_EQ(Puppets(), 5u) << "the world is no longer its own";

  // This load is still under way when the viewers close; the steps afterwards let its character
  // arrive and be closed.
  Load(viewers[1], Who::Kaori);
  for (int i = 1; i < 6; i++) viewers[i]->Close();
  Step(20);
  EXPECT_EQ(Puppets(), 0u);
  EXPECT_TRUE(engine::FindAll<PuppetRenderCamera>().empty());
}

TEST_F(PuppetViewerTest, AHiddenOneDrawsNothingAndADragCountsOnlyFromItsPicture) {
  auto viewer = Open();
  viewer->SetDragRotation(true).Hide();
  Load(viewer, Who::Seira);
  Step(20);
  EXPECT_TRUE(engine::FindAll<PuppetRenderCamera>().empty());
  viewer->Show();
  ASSERT_EQ(engine::FindAll<PuppetRenderCamera>().size(), 1u);

  auto yaw = [&] { return viewer->Puppet()->Transform()->Euler().y; };
  engine::Player player;
  // Begins outside the picture and ends inside it, so it must not turn her.
  player.Drag({100, 320}, {600, 320});
  EXPECT_EQ(yaw(), 0);
  // 100 pixels to the left give 40 degrees, or 0.4 a pixel.
  player.Drag({570, 320}, {470, 320});
  EXPECT_NEAR(yaw(), 40, 3);
  player.Press({570, 320});
  // Two moves of 200 pixels, one a frame. At 0.4 degrees a pixel each would give 80, but both
  // together may add only 72 - 40 = 32, which is 16 a frame.
  for (float x : {370, 170}) {
    engine::Input::Test::Move({x, 320});
    Step(1);
  }
  player.Release();
  EXPECT_NEAR(yaw(), 72, 3) << "a quick one turns her by so much a frame";
}

TEST_F(PuppetViewerTest, ItsPictureIsAsSharpAsTheWindowUpToFullHd) {
  auto viewer = Open();
  // Makes the scale of the canvas follow the window, which the sizes below depend on.
  _canvas->Add<engine::CanvasScaler>();
  Load(viewer, Who::Seira);
  float quality = Common::Data().CurrentQuality.Value()->EffectQualitySetting.PuppetViewerQuality;
  // Window height and expected pixels a unit: 1080 / 640 = 1.6875 is the upper limit, so 2160
  // gives no more, while 320 gives half.
  for (auto [height, sharpness] : {std::pair(640, 1.0f), {1080, 1.6875f}, {2160, 1.6875f}, {320, 0.5f}}) {
    // Multiplies before it divides to keep the proportions in whole numbers: a height of 1080
    // gives a width of 1920.
    engine::Screen::SetResolution(height * 1138 / 640, height);
    Step(2);
    EXPECT_NEAR(engine::FindFirst<PuppetRenderCamera>()->Camera()->Target()->Width(), 400 * sharpness * quality, 2);
  }
}

TEST_F(PuppetViewerTest, TheLightOfTheStageBehindLeavesHerAlone) {
  auto viewer = Open();
  Load(viewer, Who::Seira);
  Step(2);
  // Asks for the light as the viewer's camera gets it on the layer of the puppets.
  auto light = [] {
    engine::detail::View view = engine::detail::ViewOf(*engine::FindFirst<PuppetRenderCamera>()->Camera());
    engine::detail::AddLight(view, Define::Puppet::PuppetLayer);
    return std::pair(view.ToLight, view.LightColor);
  };
  const auto before = light();
  // A red light would show in the colour if it reached her.
  engine::SceneObject::New("stage_light")->Add<engine::Light>().SetColor({1, 0, 0});
  EXPECT_EQ(light(), before);
  viewer->SetPuppetEnabled(false);
  EXPECT_LT(light().second.x, before.second.x);
}

TEST_F(PuppetViewerTest, ACostumeThatDoesNotComeCallsBackAndTheNextOneStands) {
  auto viewer = Open();
  viewer->SetWithWeapon(true).SetIsRotate(true).SetIsPvP(true).SetLookAtSideKind(PvPPuppetSideKind::Left);
  viewer->Hide();
  // Has to be announced before the load that causes it.
  engine::ExpectError("costume not found.");
  viewer->LoadPuppet({.Character = Who::Ao, .CostumeId = "c_none", .Arousal = 2},
                     {*viewer, [this] { _loaded.push_back(Who::Ao); }});
  Step(20);
  EXPECT_TRUE(engine::FindAll<PuppetRenderCamera>().empty()) << "a hidden viewer draws nothing";
  viewer->Show();
  // No character stands at this point, and the call must cope with that.
  viewer->SpeakPuppet("voice_chime_a", "voice_chime_a");
  Step(20);
  Load(viewer, Who::Iko);
  Step(20);
  // The failed load has called back too, so whoever waits for it is not left waiting.
  EXPECT_EQ(_loaded, (std::vector{Who::Ao, Who::Iko}));
  EXPECT_EQ(Puppets(), 1u);
}

TEST_F(PuppetViewerTest, BeforeAnArenaBattleTheTwoLookAtEachOther) {
  // Gives how far the point she looks at lies from her head, in pixels across the picture; the
  // sign tells the side.
  auto gazeFrom = [this](PvPPuppetSideKind side) {
    auto viewer = Open();
    viewer->SetIsPvP(true).SetLookAtSideKind(side);
    Load(viewer, Who::Iroha);
    Step(20);
    // Looked up below the viewer's own world, because the viewer of the first call is still open
    // during the second.
    engine::Ref<engine::Camera> camera = viewer->WorldTransform()->SceneObject()->GetBelow<engine::Camera>().at(0);
    return camera->WorldToScreen(viewer->Puppet()->LookAt()->Target()->Position()).x -
           camera->WorldToScreen(viewer->Puppet()->Puppet->Bones.Head->Transform()->Position()).x;
  };
  EXPECT_GT(gazeFrom(PvPPuppetSideKind::Left), 20);
  EXPECT_LT(gazeFrom(PvPPuppetSideKind::Right), -20);
}

}  // namespace
