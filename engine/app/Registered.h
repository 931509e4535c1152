#pragma once
#include <vector>

#include "engine/app/Frame.h"

namespace engine::detail {

struct ModuleEntry {
  Module::Order Order;
  void (*Start)(const AppOptions&);
  void (*Shutdown)();
};

// Filled by static objects of the engine's parts. A program that never starts the app links it without the app.
struct Hooks {
  std::vector<void (*)()> Steps[static_cast<int>(Moment::Count)];
  std::vector<ModuleEntry> Modules;
  std::vector<void (*)()> Resets;
};
Hooks& Registered();

}  // namespace engine::detail
