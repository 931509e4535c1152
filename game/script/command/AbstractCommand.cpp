/*
 * Connects a new command to its engine and hands each declared parameter the data written under
 * its name. A name given twice adds its data twice, in script order, and names that no parameter
 * has are ignored.
 */
#include "game/script/command/AbstractCommand.h"

#include "engine/files/Log.h"
#include "game/script/Engine.h"
#include "game/script/Signs.h"

namespace ScriptEngine {

void AbstractCommand::Initialize(ScriptEngine::Engine& engine, std::string_view className,
                                 const ParameterDataList& dataList) {
  _engine = engine;
  for (AbstractParameter* parameter : _parameters) {
    parameter->Initialize(engine.Expression());
    for (const auto& [name, data] : dataList) {
      if (Signs::AreEqualIgnoringCase(name, parameter->Name())) parameter->AddData(data);
    }
    if (parameter->Attribute().Required && !parameter->HasValue()) {
      engine::Log::Error("[" + std::string(className) + "] Required parameter '" + std::string(parameter->Name()) +
                         "' is missing");
      // The loop goes on, so that each missing parameter is logged.
      _isInvalid = true;
    }
  }
}

}  // namespace ScriptEngine
