/*
 * Runs a motion script for one character, command after command, outside of an episode. Play loads
 * the text and passes it to Run, which parses it and awaits the routine of one command before it
 * starts the next.
 */
#include "game/episode/actors/MotionScript.h"

#include "engine/files/Resources.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/framework/Common.h"
#include "game/puppet/assets/ClientFacialPuppet.h"
#include "game/script/Engine.h"
#include "game/script/command/AbstractCommand.h"

namespace MotionScript {

// The name and the pointer are taken by value because the coroutine outlives the call; the host is
// a reference and must live until it ends.
engine::Routine Play(ScriptEngine::Engine& host, std::string assetName, std::shared_ptr<ClientFacialPuppet> character) {
  if (!character || assetName.empty()) co_return;
  auto script = co_await Common::Delvo().FindAsset<engine::TextAsset>(assetName);
  if (script && *script) co_await Run(host, (*script)->Text(), character);
}

engine::Routine Run(ScriptEngine::Engine& host, std::string script, std::shared_ptr<ClientFacialPuppet> character) {
  std::vector<ScriptEngine::CommandPtr> commands = host.Parser().Parse(script);
  for (const ScriptEngine::CommandPtr& command : commands) {
    // Asked before each command, since she may have gone while the last one was awaited.
    if (!character || !character->Puppet) co_return;
    command->ExecuteForRoom(*character);  // also an invalid one: no id is needed here
    if (command->ExecutionRoutine.Body()) co_await std::exchange(command->ExecutionRoutine, {});
  }
}

}  // namespace MotionScript
