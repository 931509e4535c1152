/*
 * Keeps the lists of frame steps, modules and shutdown resets that static objects fill through
 * their constructors.
 */
#include "engine/app/Registered.h"

#include <algorithm>

namespace engine {

namespace detail {

Hooks& Registered() {
  // Made on first use, since statics of different source files start in no fixed order.
  static Hooks hooks;
  return hooks;
}

FrameStep::FrameStep(Moment moment, void (*step)()) { Registered().Steps[static_cast<int>(moment)].push_back(step); }

Module::Module(Order order, void (*start)(const AppOptions&), void (*shutdown)()) {
  auto& modules = Registered().Modules;
  // The upper bound puts equal orders behind each other as registered.
  auto place = std::upper_bound(modules.begin(), modules.end(), order,
                                [](Order value, const ModuleEntry& entry) { return value < entry.Order; });
  modules.insert(place, {order, start, shutdown});
}

}  // namespace detail

App::OnShutdown::OnShutdown(void (*reset)()) { detail::Registered().Resets.push_back(reset); }

bool App::IsDevelopment() {
#ifdef DEVELOPMENT
  return true;
#else
  return false;
#endif
}

}  // namespace engine
