#pragma once
#include <memory>

#include "engine/stream/Routine.h"
#include "game/script/fwd.h"

class ClientFacialPuppet;

// Short scripts for one character outside of episodes. Of the commands only `wait` and those that move her face, hands
// and body do anything, whatever id they name. They belong to an engine, for which the template
// "Prefab/episode/bare_engine" will do, and end early when she is gone.
namespace MotionScript {

// That of the bundle of this name; nothing when it cannot be loaded.
engine::Routine Play(ScriptEngine::Engine& host, std::string assetName, std::shared_ptr<ClientFacialPuppet> character);
engine::Routine Run(ScriptEngine::Engine& host, std::string script, std::shared_ptr<ClientFacialPuppet> character);

}  // namespace MotionScript
