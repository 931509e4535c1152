/*
 * Builds a stage by cloning the templates of a preset beneath itself, one a frame, and hands
 * events to the clones. Create starts the routine Build, which adds elements until one fails or
 * the list ends, then sets the status and calls back. _build is kept so that Destroy can stop a
 * build midway. Events get through at status Valid alone, so a half-built stage takes none.
 */
#include "game/stage/scenery/Stage.h"

#include "engine/object/Clone.h"
#include "game/stage/scenery/PresetStageData.h"
#include "game/stage/scenery/StageElement.h"

namespace Corvane::BackgroundCore3d {

REGISTER(Stage);

void Stage::Create(const engine::Ref<PresetStageData>& data, engine::Callback callback) {
  if (_status == StatusKind::Creating) return callback();
  Destroy();
  engine::Run build = engine::Start(*this, Build(data, std::move(callback)));
  // One that has ended inside the call may have begun the next from its callback.
  if (build.IsRunning()) _build = build;
}

engine::Routine Stage::Build(engine::Ref<PresetStageData> data, engine::Callback callback) {
  _status = StatusKind::Creating;
  // A preset without templates ends as Empty, which is no error.
  StatusKind result = data ? StatusKind::Empty : StatusKind::PresetDataNull;
  for (size_t i = 0; data && i < data->ElementTemplates.size(); i++) {
    result = AddElement(data->ElementTemplates[i]);
    if (result != StatusKind::Valid) break;
    co_await engine::NextFrame();
  }
  // The routine itself is running this line, and Destroy would stop it through the handle.
  _build = {};
  if (result != StatusKind::Valid) Destroy();
  // After Destroy, which sets Empty and would wipe out the reason.
  _status = result;
  callback();
}

Stage::StatusKind Stage::AddElement(const engine::Ref<StageElement>& source) {
  if (!source) return StatusKind::PresetTemplateNull;
  engine::Ref<StageElement> element = engine::Clone(source, Transform());
  if (!element) return StatusKind::InstantiateFailed;
  element->SceneObject()->SetName(source->SceneObject()->Name());
  _elements.push_back(element);
  return StatusKind::Valid;
}

void Stage::Destroy() {
  std::exchange(_build, {}).Stop();
  for (const auto& element : std::exchange(_elements, {})) {
    if (element) engine::Destroy(element->SceneObject());
  }
  _status = StatusKind::Empty;
}

void Stage::Deliver(std::type_index kind, IStageEventParam& param) {
  if (!IsValid()) return;
  for (const auto& element : _elements) {
    if (element) element->Deliver(kind, param);
  }
  param.Clear();
}

}  // namespace Corvane::BackgroundCore3d
