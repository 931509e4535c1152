#include "game/episode/actors/MotionScript.h"

#include "engine/assets/Bundle.h"
#include "engine/files/Resources.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/framework/Common.h"
#include "game/puppet/assets/ClientFacialPuppet.h"
#include "game/script/Engine.h"
#include "game/script/command/AbstractCommand.h"

namespace MotionScript {

engine::Routine Play(ScriptEngine::Engine& host, std::string assetName, std::shared_ptr<ClientFacialPuppet> character) {
  if (!character || assetName.empty()) co_return;
  auto script = std::make_shared<std::string>();
  auto read = [=](const engine::Ref<engine::Bundle>& bundle, const std::string&) {
    if (auto text = bundle ? bundle->Load<engine::TextAsset>(assetName) : nullptr) *script = text->Text();
    Common::Delvo().UnloadAsset(assetName);
  };
  co_await Common::Delvo().LoadAssetEnumerator(assetName, {host, read});
  co_await Run(host, *script, character);
}

engine::Routine Run(ScriptEngine::Engine& host, std::string script, std::shared_ptr<ClientFacialPuppet> character) {
  std::vector<ScriptEngine::CommandPtr> commands = host.Parser().Parse(script);
  for (const ScriptEngine::CommandPtr& command : commands) {
    if (!character || !character->Puppet) co_return;
    command->ExecuteForRoom(*character);  // also an invalid one: no id is needed here
    if (command->ExecutionRoutine.Body()) co_await std::exchange(command->ExecutionRoutine, {});
  }
}

}  // namespace MotionScript
