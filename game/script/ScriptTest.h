#pragma once
#include "game/framework/FrameworkTest.h"
#include "game/script/Engine.h"
#include "game/script/command/AbstractCommand.h"
#include "game/script/command/CommandSetting.h"

// An engine with the command set "test": a plain line is `say`, one that begins with "※" is `say` with a List.
class ScriptTest : public FrameworkTest {
protected:
  void SetUp() override {
    FrameworkTest::SetUp();
    _engine = engine::SceneObject::New("script")->Add<ScriptEngine::Engine>();
    _engine->commandSetting = new ScriptEngine::CommandSetting;
    _engine->Setting().CommandSet = "test";
    _engine->Setting().AliasList = {{"※", "say", "List"}};
    _engine->Setting().NothingAlias = {"", "say", "Text"};
    _engine->OnScriptEnd().Subscribe(*_engine, [] { frameworkTrace.push_back("end"); });
  }

  // The errors since the last call, without their level.
  static Lines TakenErrors() {
    Lines errors;
    for (const std::string& line : engine::Log::Lines()) {
      if (line.starts_with("error ")) errors.push_back(line.substr(6));
    }
    engine::Log::ClearLines();
    return errors;
  }

  engine::Ref<ScriptEngine::Engine> _engine;
};
