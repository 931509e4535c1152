#include "game/boot/ReviewManager.h"

#include "engine/app/App.h"

namespace {

ReviewManager instance;
[[maybe_unused]] const bool isReset = (engine::App::OnShutdown([] { instance = {}; }), true);

}  // namespace

ReviewManager& ReviewManager::Instance() { return instance; }
