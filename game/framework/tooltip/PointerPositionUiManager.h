#pragma once
#include <map>

#include "game/framework/component/CorvaneBehaviour.h"

// Keeps one body for each template of tooltips and gauges; all elements that use the template share it.
class PointerPositionUiManager : public CorvaneBehaviour {
public:
  // Gives the name to rent it by.
  std::string PreLoad(const engine::Ref<PointerPositionUiBase>& source, const engine::Ref<CorvaneBehaviour>& parent);
  // None, with an error line, for an unknown name.
  engine::Ref<PointerPositionUiBase> Rent(const std::string& componentName);
  void Return(const engine::Ref<PointerPositionUiBase>& component);

private:
  std::map<std::string, engine::Ref<PointerPositionUiBase>> _componentDict;
  FIELDS_ON(CorvaneBehaviour)
};
