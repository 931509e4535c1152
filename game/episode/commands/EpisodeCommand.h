#pragma once
#include "game/episode/EpisodeEngine.h"
#include "game/episode/commands/EpisodeParameters.h"
#include "game/script/command/AbstractCommand.h"
#include "game/script/command/CommandSetting.h"

namespace Corvane::EpisodeEngine {

using ScriptEngine::BoolParameter;
using ScriptEngine::CommandInfo;
using ScriptEngine::FloatParameter;
using ScriptEngine::StringListParameter;
using ScriptEngine::StringParameter;

// The keywords of one source file.
struct EpisodeCommands : ScriptEngine::CommandTable {
  EpisodeCommands(std::vector<CommandInfo> commands) : CommandTable("episode", std::move(commands)) {}
};

// While the engine skips, a command goes to its end state at once and sets no routine.
class EpisodeCommand : public ScriptEngine::AbstractCommandOf<EpisodeEngine> {
protected:
  // With a line break for each backslash and "n".
  static std::string LinesOf(const StringParameter& text);
  // Without its fraction.
  static int WholeOf(const FloatParameter& number, float defaultValue = 0);
  // By chance; without a maximum the minimum.
  static float Between(const FloatParameter& min, const FloatParameter& max);
  // 0 while the engine skips.
  float SecondsOf(const FloatParameter& time, float defaultValue = 0) const {
    return Engine().IsSkip ? 0 : time.GetValue(defaultValue);
  }
};

}  // namespace Corvane::EpisodeEngine
