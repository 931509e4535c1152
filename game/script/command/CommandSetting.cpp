/*
 * Keeps command descriptions in one list per set name, filled by CommandTable constants as they
 * are constructed and searched by a CommandSetting through its CommandSet field.
 */
#include "game/script/command/CommandSetting.h"

#include "game/script/Signs.h"

namespace ScriptEngine {
namespace {

std::vector<CommandInfo>& CommandsOfSet(const std::string& name) {
  // Built at the first call, so tables in different source files can register during static
  // initialisation in whatever order that happens.
  static std::map<std::string, std::vector<CommandInfo>> sets;
  return sets[name];
}

}  // namespace

REGISTER(CommandSetting);

CommandTable::CommandTable(const std::string& commandSet, std::vector<CommandInfo> commands) {
  for (CommandInfo& command : commands) CommandsOfSet(commandSet).push_back(std::move(command));
}

const std::vector<CommandInfo>& CommandSetting::Commands() const { return CommandsOfSet(CommandSet); }

const CommandInfo* CommandSetting::FindCommand(std::string_view name) const {
  for (const CommandInfo& command : Commands()) {
    if (Signs::AreEqualIgnoringCase(command.Name, name)) return &command;
  }
  return nullptr;
}

const CommandAlias& CommandSetting::GetCommandAlias(std::string_view commandStr) const {
  for (const CommandAlias& alias : AliasList) {
    // The first match wins, so a longer prefix must stand before a shorter one that it begins
    // with.
    if (commandStr.starts_with(alias.Name)) return alias;
  }
  return NothingAlias;
}

}  // namespace ScriptEngine
