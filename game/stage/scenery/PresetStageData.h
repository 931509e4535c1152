#pragma once
#include "engine/object/Component.h"
#include "game/stage/fwd.h"

namespace Corvane::BackgroundCore3d {

// What a stage is built from, in this order.
class PresetStageData : public engine::Component {
public:
  std::vector<engine::Ref<StageElement>> ElementTemplates;
  FIELDS(ElementTemplates)
};

}  // namespace Corvane::BackgroundCore3d
