/*
 * Times the making of puppets in the running service and counts what stays behind once they are
 * removed. ServiceBench opens the gallery, MakePuppet steps frames until a creation delivers, and
 * the benchmarks either set their own time for each iteration or give a round to MeasureGrowth.
 * The timed rounds end by unloading all puppets and stepping a frame, so that the removal is not
 * counted in the next one.
 */
#include "engine/app/Comparison.h"
#include "engine/testing/Player.h"
#include "game/framework/Common.h"
#include "game/net/OnlineBench.h"
#include "game/puppet/assets/PuppetManager.h"
#include "game/puppet/assets/PuppetViewer.h"
#include "game/puppet/model/face/FacialSet.h"
#include "game/puppet/model/hair/HairSet.h"
#include "game/puppet/model/humanoid/BurstPuppet.h"
#include "game/puppet/model/humanoid/CostumeMeshSet.h"
#include "game/puppet/model/humanoid/FacialPuppet.h"
#include "game/puppet/model/parts/AccessorySet.h"
#include "game/puppet/model/parts/AttachmentSet.h"
#include "tools/road/PlayedGame.h"

namespace {

// The gallery, which starts the service, on one of its pages. Nothing is drawn unless a viewer asks for it.
class ServiceBench : public OnlineBench {
public:
  // The tab's name is the page with "_tab" behind it, so "cards" taps "cards_tab".
  explicit ServiceBench(const std::string& page) {
    engine::SwitchScene("CharacterGallery");
    engine::Player player;
    player.Wait("rows");
    player.Tap(page + "_tab");
    player.Pass(2);
  }
};

// Returns only with a puppet, so the preset must be one that the service can make. The listener
// writes to a local by reference, which holds because the loop does not end before the value has
// come.
template <class T>
engine::Ref<T> MakePuppet() {
  engine::Ref<T> made;
  Common::Puppet()
      .CreateHumanoidPuppet<T>({.Preset = "iroha", .Costume = "c_mag01"})
      .Subscribe(engine::App::Owner(), [&](const engine::Ref<T>& puppet) { made = puppet; });
  while (!made) engine::App::Step();
  return made;
}

// Limit: a frame that clones the templates of her body, face, hair and parts, and does nothing with them.
template <class T>
void SecondPuppet(benchmark::State& state, engine::Ref<engine::SceneObject> (*body)()) {
  // The first puppet is made outside of the measured loop, so that its loading counts in neither
  // time.
  ServiceBench bench("cards");
  engine::Ref<T> first = MakePuppet<T>();
  // A reference into the first puppet: the templates have to be collected before the unloading
  // below removes it.
  const auto& hangar = first->Tools.Active;
  std::vector<engine::Ref<engine::SceneObject>> templates{body(), hangar.FaceSet->SceneObject(),
                                                          hangar.HairSet->SceneObject()};
  for (auto& part : hangar.MeshSet->Accessory) templates.push_back(part.Set->SceneObject());
  for (auto& part : hangar.MeshSet->AttachmentParts) templates.push_back(part.Set->SceneObject());
  Common::Puppet().UnloadAllPuppets();
  engine::App::Step();

  std::vector<double> times, limits;
  for (auto _ : state) {
    std::vector<engine::Ref<engine::SceneObject>> copies;
    // The limit includes a frame as well, since a creation never delivers inside its call.
    limits.push_back(engine::Seconds([&] {
      for (auto& source : templates) copies.push_back(engine::Clone(source));
      engine::App::Step();
    }));
    // The copies go, and a frame passes, before the puppet is timed; otherwise their removal would
    // count against it.
    for (auto& copy : copies) engine::DestroyNow(copy);
    engine::App::Step();
    times.push_back(engine::Seconds([] { MakePuppet<T>(); }));
    state.SetIterationTime(times.back());
    Common::Puppet().UnloadAllPuppets();
    engine::App::Step();
  }
  // The times are in seconds. Medians of 6 ms for the puppets and 4 ms for the clones give a ratio
  // of 1.5.
  state.counters["limit_ms"] = engine::Median(limits) * 1000;
  state.counters["ratio"] = engine::Median(times) / engine::Median(limits);
}
void SecondFacialPuppet(benchmark::State& state) {
  SecondPuppet<FacialPuppet>(state, &Reference::Templates::FacialPuppet);
}
void SecondBurstPuppet(benchmark::State& state) {
  SecondPuppet<BurstPuppet>(state, &Reference::Templates::BurstPuppet);
}

// The longest frame while ten different ones are made: from the device's cache, then again from the racks.
void TenPuppets(benchmark::State& state) {
  ServiceBench bench("cards");
  // Returns once ten values have come, so no listener is left to write to the local counter. The
  // listener ignores its value, so a puppet that could not be made counts too.
  auto longestFrame = [] {
    int made = 0;
    for (int kind = 1; kind <= 10; kind++) {
      auto character = static_cast<CorvaneServer::CharacterKind>(kind);
      Common::Puppet()
          .CreateHumanoidPuppet<BurstPuppet>(
              {PuppetManager::GetPresetName(character), PuppetManager::GetDefaultCostume(character), true})
          .Subscribe(engine::App::Owner(), [&] { made++; });
    }
    // Frames of 5, 12 and 7 ms give 12. The creation calls above are not in it.
    double longest = 0;
    while (made < 10) longest = std::max(longest, engine::Seconds([] { engine::App::Step(); }));
    Common::Puppet().UnloadAllPuppets();
    engine::App::Step();
    return longest;
  };
  // Has to come before the loop, because one call is enough to fill the racks.
  state.counters["first_time_ms"] = longestFrame() * 1000;
  for (auto _ : state) state.SetIterationTime(longestFrame());
}

// What stays behind of each round, once the first few have filled pools and caches.
void MeasureGrowth(benchmark::State& state, const std::function<void()>& round) {
  auto objects = [] { return static_cast<double>(engine::FindAll<engine::Transform>().size()); };
  for (int i = 0; i < 20; i++) round();
  double objectsBefore = objects(), bytesBefore = PlayedGame::HeapBytes();
  for (auto _ : state) round();
  state.counters["objects_left"] = objects() - objectsBefore;
  // A mean for each round, while objects_left is the sum of all: 2000 bytes more after 200 rounds
  // give 10.
  state.counters["bytes_left_each"] = (PlayedGame::HeapBytes() - bytesBefore) / static_cast<double>(state.iterations());
}

void MakeAndUnloadPuppets(benchmark::State& state) {
  ServiceBench bench("cards");
  MeasureGrowth(state, [] {
    engine::Ref<FacialPuppet> puppet = MakePuppet<FacialPuppet>();
    // Taken while the puppet still exists. The reference must read as null a frame after the
    // unloading, or the run stops with an exception.
    engine::Ref<engine::Material> material = puppet->Materials().front();
    Common::Puppet().UnloadPuppet(puppet->SceneObject());
    engine::App::Step();
    if (material) throw std::runtime_error("a material has outlived its puppet");
  });
}

void LoadViewer(benchmark::State& state) {
  ServiceBench bench("viewers");
  engine::Ref<PuppetViewer> viewer = engine::FindFirst<PuppetViewer>();
  MeasureGrowth(state, [&] {
    // Every round asks for the same puppet, and a viewer that still shows it would answer without
    // loading.
    viewer->Clear();
    viewer->LoadPuppet({.CostumeId = "c_mag01", .Arousal = 1});
    for (int i = 0; i < 5; i++) engine::App::Step();
  });
}

// The first three report what they pass to SetIterationTime, so they need UseManualTime. The other
// two are timed as whole rounds.
BENCHMARK(SecondFacialPuppet)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(200);
BENCHMARK(SecondBurstPuppet)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(200);
BENCHMARK(TenPuppets)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(20);
BENCHMARK(MakeAndUnloadPuppets)->Unit(benchmark::kMillisecond)->Iterations(200);
BENCHMARK(LoadViewer)->Unit(benchmark::kMillisecond)->Iterations(200);

}  // namespace
