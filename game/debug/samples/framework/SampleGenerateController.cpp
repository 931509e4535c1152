/*
 * Fills the scene with cubes through a list of tasks, while a loading screen covers the work. Add
 * takes a hold on that screen and queues the cubes; the list's last callback releases the hold,
 * and so does closing the controller, so a close halfway does not leave the screen up. Show and
 * hide are passed on to the cubes made so far.
 */
#include "game/debug/samples/framework/SampleGenerateController.h"

#include "engine/app/Time.h"
#include "engine/math/Random.h"
#include "game/core/LogUtility.h"
#include "game/debug/samples/framework/SampleLoadingScreen.h"
#include "game/framework/window/WindowBase.h"

REGISTER(SampleGenerateController);

class SampleCube : public Component3DBase {
public:
  FIELDS_ON(Component3DBase)
};
REGISTER(SampleCube);

void SampleGenerateController::Initialization() {
  // Set before the base runs, so that the base's initialisation already finds it.
  IsLazy = true;
  ControllerBase::Initialization();
}

void SampleGenerateController::OnShow() {
  for (auto& cube : Component3Ds) cube->Show();
}

void SampleGenerateController::OnHide() {
  for (auto& cube : Component3Ds) cube->Hide();
}

void SampleGenerateController::Add() {
  constexpr size_t cubes = 50;
  engine::Ref<SampleLoadingScreen> loading = RootWindow->GetScreen<SampleLoadingScreen>();
  // The hold has its own reference to the screen and tests it, since the screen may be gone by the
  // time of the release.
  _loading = Hold([loading] {
    if (loading) loading->Hide();
  });
  loading->Show();
  // The start time is taken here, as the list is queued, so the logged seconds include the waiting
  // between tasks.
  AddTaskList(std::vector(cubes, engine::Callback(*this, [this] { AddCube(); })),
              {*this, [this, start = engine::Time::SinceSceneLoad()] {
                 LogUtility::Log(std::to_string(engine::Time::SinceSceneLoad() - start) + " 秒かかった");
                 _loading.Release();
               }});
}

void SampleGenerateController::AddCube() {
  engine::Vec3 position{engine::Random::Float(-4, 4), engine::Random::Float(-2, 2), engine::Random::Float(-6, 2)};
  AddComponent3D(CubeOrigin, position, engine::Quat());
}
