#pragma once
#include "engine/stream/Routine.h"
#include "game/stage/fwd.h"
#include "game/stage/scenery/StageEventReceiver.h"

namespace Corvane::BackgroundCore3d {

// A 3D background. It is built from a preset, one element a frame, and changed by events alone.
class Stage : public engine::Component {
public:
  enum class StatusKind { Empty, Creating, Valid, PresetDataNull, PresetTemplateNull, InstantiateFailed };

  StatusKind Status() const { return _status; }
  bool IsEmpty() const { return _status == StatusKind::Empty; }
  bool IsValid() const { return _status == StatusKind::Valid; }
  bool IsError() const { return _status > StatusKind::Valid; }
  int ElementNum() const { return static_cast<int>(_elements.size()); }

  // Calls back when the build has ended, however; a failed one leaves no elements. During another build: at once.
  void Create(const engine::Ref<PresetStageData>& data, engine::Callback callback);
  // Also ends a build, whose callback then never comes.
  void Destroy();
  // To all elements, then it is cleared. A stage that is not valid drops it.
  template <class T>
  void Send(T& param) {
    Deliver(typeid(T), param);
  }

  void OnRemove() override { Destroy(); }

private:
  engine::Routine Build(engine::Ref<PresetStageData> data, engine::Callback callback);
  StatusKind AddElement(const engine::Ref<StageElement>& source);
  void Deliver(std::type_index kind, IStageEventParam& param);

  StatusKind _status = StatusKind::Empty;
  std::vector<engine::Ref<StageElement>> _elements;
  engine::Run _build;
  FIELDS()
};

}  // namespace Corvane::BackgroundCore3d
