/*
 * Measures what living puppets cost per frame against a cheaper state of the same scene. A stage
 * starts the engine offscreen with a server of its own, waits for the data and the background, and
 * puts dressed girls at named points. Each benchmark then hands CompareFrames a function that
 * switches the scene between the measured and the reference state. The two states take turns, and
 * the medians of their frame times give the counters.
 */
#include <epoxy/gl.h>

#include "engine/app/Comparison.h"
#include "engine/files/Config.h"
#include "engine/files/Paths.h"
#include "engine/files/TestFolder.h"
#include "engine/physics/LookAtSolver.h"
#include "engine/render/Camera.h"
#include "engine/render/Scenery.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/framework/Common.h"
#include "game/puppet/assets/Dresser.h"
#include "game/puppet/assets/Racks.h"
#include "game/puppet/model/body/LookAtController.h"
#include "game/puppet/model/expression/FacialExpressionsController.h"
#include "game/puppet/model/humanoid/BurstPuppet.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"
#include "game/puppet/model/swing/SwingManager.h"
#include "game/stage/CameraManager.h"
#include "game/stage/scenery/BackgroundController.h"
#include "server/GameServer.h"

namespace Corvane::Core3d {

namespace {

// A stage at 1138 × 640, and the racks.
class PuppetStage {
public:
  explicit PuppetStage(const char* name) {
    // Members are constructed before this body runs, so the server already has its address; it
    // goes into the configuration before the app starts.
    engine::Config::Set("EndPoint", _server.Address());
    engine::App::Start({.Graphics = engine::GraphicsMode::Offscreen,
                        .ManualClock = true,
                        .Seed = 1,
                        .ContentPath = engine::Paths::BuiltContent(),
                        .DataPath = _data.Path});
    while (!Common::Delvo().IsReady()) engine::App::Step();
    // Girl takes motions and templates' data from the dresser, so its load has to end before the
    // constructor returns.
    Await([](ErrorCallback done) { Reference::Dresser().PerformLoadAll(done); });
    _background = engine::SceneObject::New("background")->Add<BackgroundController>();
    _background->Initialization();
    _background->Load(name);
    while (_background->IsLoading()) engine::App::Step();
    _background->SendEvent(BackgroundCore3d::ReplaceCameraSettingsParam(Common::Camera().GetCamera("main_camera")));
  }
  // This body runs before the members are destroyed, so the app shuts down while its server and
  // its data folder still exist.
  ~PuppetStage() { engine::App::Shutdown(); }

  void Place(const Ref<engine::SceneObject>& figure, const std::string& point) {
    _background->SendEvent(BackgroundCore3d::AttachTransformParam(point, figure->Transform()));
  }
  // The girl of that number in her first costume, idling.
  template <class T>
  Ref<T> Girl(const Ref<engine::SceneObject>& source, int number, const std::string& point) {
    Ref<T> girl = engine::Clone(source)->Get<T>();
    Place(girl->SceneObject(), point);
    girl->SelectCharacter(number, /*isGround=*/false, /*isEquip=*/true);
    // The group's name without its first two characters ends the costume's name: "ch01" gives the
    // motion "ch01@battle-idle_l" and the costume "c_mag01".
    const std::string group = girl->Tools.Preset->MotionGroup, idle = group + "@battle-idle_l";
    Await([&](ErrorCallback done) { Reference::Dresser().DownloadMotion({idle}, done); });
    // Build puts on what has been loaded, so the answer is awaited first.
    Await([&](ErrorCallback done) { girl->SetCostume("c_mag" + group.substr(2), done); });
    girl->Build(false);
    girl->PlayIdle(Reference::Dresser().Motion().PickUp(idle));
    girl->InitializationForSwingBone();
    girl->InitializationForFootShadow();
    girl->Show();
    return girl;
  }

  // Both take turns for some frames each, so that they see the same noise.
  static void CompareFrames(benchmark::State& state, const std::function<void(bool isOurs)>& prepare) {
    constexpr int framesOfTurn = 8;
    std::vector<double> times[2];
    for (auto _ : state) {
      for (bool isOurs : {false, true}) {
        prepare(isOurs);
        // One frame goes untimed after the switch, so that the cost of switching stays out of the
        // samples.
        Frame();
        for (int i = 0; i < framesOfTurn; i++) times[isOurs].push_back(engine::Seconds(Frame));
      }
      // The benchmark's own time is a single frame of the iteration, while the counters use the
      // whole series: 30 iterations give 30 × 8 = 240 samples for each state.
      state.SetIterationTime(times[true].back());
    }
    // The reference's median in milliseconds; a ratio of 1.5 means that our frames take half as
    // long again.
    state.counters["limit_ms"] = engine::Median(times[false]) * 1000;
    state.counters["ratio"] = engine::Median(times[true]) / engine::Median(times[false]);
  }

private:
  static void Await(const std::function<void(ErrorCallback)>& request) {
    // Unset means no answer yet, an empty text success, and another text the error that is thrown.
    // The loop keeps this frame alive until the answer has been written here.
    std::optional<std::string> error;
    request({engine::App::Owner(), [&](const std::string& text) { error = text; }});
    while (!error) engine::App::Step();
    if (!error->empty()) throw std::runtime_error(*error);
  }
  static void Frame() {
    engine::App::Step();
    engine::detail::DrawFrame();
    // Waits until the drawing commands are done; otherwise the time would cover little more than
    // issuing them.
    glFinish();
  }

  // Stays ahead of the server, whose data path is built from it: members are constructed in the
  // order of declaration.
  engine::TestFolder _data;
  server::GameServer _server{{.DataPath = _data.Path + "/server", .ContentPath = engine::Paths::BuiltContent()}};
  Ref<BackgroundController> _background;
};

// Against ten finished figures that are no puppets, and on which nothing swings.
void TenBurstPuppets(benchmark::State& state) {
  PuppetStage stage("stage--forest");
  std::vector<Ref<engine::SceneObject>> puppets, figures;
  for (int i = 0; i < 10; i++) {
    // The first five stand at ally_1 to ally_5, the others at enemy_1 to enemy_5; 7 gives enemy_3.
    const std::string point = (i < 5 ? "ally_" : "enemy_") + std::to_string(i % 5 + 1);
    puppets.push_back(stage.Girl<BurstPuppet>(Reference::Templates::BurstPuppet(), i, point)->SceneObject());
    stage.Place(figures.emplace_back(engine::Clone(engine::Resources::Load<engine::SceneObject>("mannequin/figure"))),
                point);
  }
  PuppetStage::CompareFrames(state, [&](bool isOurs) {
    // A puppet and a figure share each point, and only one of the two is active in a turn.
    for (auto& puppet : puppets) puppet->SetActive(isOurs);
    for (auto& figure : figures) figure->SetActive(!isOurs);
    // The swing manager rests in the reference turns, so that its work counts towards the puppets
    // alone.
    SwingManager::Instance().SetEnabled(isOurs);
  });
}
BENCHMARK(TenBurstPuppets)->Iterations(30)->UseManualTime()->Unit(benchmark::kMillisecond);

// Blinking, speaking and looking at the camera, against only idling.
void FourLivingFaces(benchmark::State& state) {
  PuppetStage stage("stage--home");
  std::vector<Ref<FacialPuppet>> girls;
  for (int i = 0; i < 4; i++)
    girls.push_back(
        stage.Girl<FacialPuppet>(Reference::Templates::FacialPuppet(), i, "to_character" + std::to_string(i + 1)));
  PuppetStage::CompareFrames(state, [&](bool isOurs) {
    for (auto& girl : girls) {
      FacialExpressionsController& face = *girl->GetFacialExpressionsController();
      face.SetBlinkSetting(0, 0.1f, 0.1f);
      isOurs ? face.Blink() : face.StopBlink();
      isOurs ? face.Speak() : face.StopSpeak();
      // Done in both turns, so that the set-up weighs on neither side; only the switch of the
      // solver differs.
      girl->InitializationForLookAt("Body");
      girl->GetLookAt()->ChangeTarget(Common::Camera().GetCamera("main_camera")->Transform(), 0);
      girl->GetLookAt()->LookAtIk->SetEnabled(isOurs);
    }
  });
}
BENCHMARK(FourLivingFaces)->Iterations(30)->UseManualTime()->Unit(benchmark::kMillisecond);

}  // namespace

}  // namespace Corvane::Core3d
