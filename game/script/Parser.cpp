/*
 * Turns a script's text into a list of initialised commands. Parse folds escapes and expressions,
 * removes comments and cuts the rest into units; ParseCommand brings each unit to the form of a
 * command with its parameters, splits it into elements and binds them to a new command. The pieces
 * passed along are views, so the strings they point into, code in Parse and text in ParseCommand,
 * must outlive them.
 */
#include "game/script/Parser.h"

#include "engine/files/Log.h"
#include "game/script/Engine.h"
#include "game/script/EscapedScript.h"
#include "game/script/Signs.h"
#include "game/script/command/AbstractCommand.h"
#include "game/script/command/CommandSetting.h"

namespace ScriptEngine {
namespace {

using Piece = EscapedScript::Piece;

std::u32string WithoutComments(Piece text) {
  const size_t lastClose = text.rfind(U"*/");
  std::u32string rest;
  for (size_t i = 0; i < text.size();) {
    char32_t second = text[i] == '/' && i + 1 < text.size() ? text[i + 1] : 0;
    if (second == '/') {
      // The newline stays, so that it still ends the unit.
      i = std::min(text.find('\n', i), text.size());
    } else if (second == '*' && lastClose != text.npos && lastClose >= i + 2) {
      i = text.find(U"*/", i + 2) + 2;
    } else {
      rest += text[i++];
    }
  }
  return rest;
}

// What stands in brackets, over any number of lines, and what is left of each line.
std::vector<Piece> SplitUnits(Piece text) {
  const size_t lastClose = text.rfind(']');
  std::vector<Piece> units;
  for (size_t from = 0, to; from < text.size(); from = to) {
    if (text[from] == '\n') {
      to = from + 1;
    } else if (text[from] == '[' && lastClose != text.npos && lastClose > from) {
      to = text.find(']', from) + 1;
    } else {
      // Searching from the next sign guarantees progress when an unclosed "[" begins the text.
      to = std::min(text.find_first_of(U"[\n", from + 1), text.size());
    }
    if (Piece unit = Signs::Trim(text.substr(from, to - from)); !unit.empty()) units.push_back(unit);
  }
  return units;
}

std::u32string WithoutSpaceAroundEquals(Piece text) {
  std::u32string tight;
  for (char32_t sign : text) {
    while (sign == '=' && !tight.empty() && Signs::IsSpace(tight.back())) tight.pop_back();
    if (!Signs::IsSpace(sign) || !tight.ends_with('=')) tight += sign;
  }
  return tight;
}

bool BeginsWithParameter(Piece text) {
  auto end = std::find_if_not(text.begin(), text.end(), Signs::IsWord);
  return end != text.begin() && end != text.end() && *end == '=';
}

// The command's name, then each name=value.
std::vector<Piece> SplitElements(Piece text) {
  std::vector<Piece> elements;
  size_t from = 0;
  for (size_t i = 0; i <= text.size(); i++) {
    // Splits only at a plain blank before name=, so "Text=b c" stays whole and a newline alone
    // does not split. The pass at the end of the text adds the rest, so there is at least one
    // element.
    if (i < text.size() && !(text[i] == ' ' && BeginsWithParameter(text.substr(i + 1)))) continue;
    elements.push_back(Signs::Trim(text.substr(from, i - from)));
    from = i + 1;
  }
  return elements;
}

std::pair<std::string, ParameterData> ReadParameter(const EscapedScript& script, Piece element) {
  size_t separator = element.find('=');
  Piece value = element.substr(separator + 1);
  // A second "=" ends the value: "Text=a=b" gives "a".
  value = value.substr(0, value.find('='));
  bool isExpression = script.HasExpression(value);
  std::string text = isExpression ? script.ReplaceExpressions(value) : script.ReplaceEscapeCharacter(value);
  return {script.Unescape(element.substr(0, separator)), {isExpression, std::move(text), script.Unescape(value)}};
}

}  // namespace

std::vector<CommandPtr> Parser::Parse(std::string_view text) const {
  const EscapedScript script(text);
  const std::u32string code = WithoutComments(script.Text());
  std::vector<CommandPtr> commands;
  for (Piece unit : SplitUnits(code)) {
    if (CommandPtr command = ParseCommand(script, unit)) commands.push_back(std::move(command));
  }
  return commands;
}

std::u32string Parser::CommandTextOf(const EscapedScript& script, Piece unit) const {
  if (unit[0] == '[') return std::u32string(unit.substr(1, unit.size() - 2));
  if (unit[0] == '@') return std::u32string(unit.substr(1));
  // With an alias of "※" for say and List, the line "※星" becomes "say List=星".
  const CommandAlias& alias = _engine.Setting().GetCommandAlias(script.Unescape(unit));
  // The alias is looked up by the text as written, but cut from the folded unit, where an escape
  // is one code instead of two signs. The limit keeps the cut within the unit.
  unit.remove_prefix(std::min(Signs::Decode(alias.Name).size(), unit.size()));
  return Signs::Decode(alias.Command + ' ' + alias.Parameter + '=').append(unit);
}

CommandPtr Parser::ParseCommand(const EscapedScript& script, Piece unit) const {
  const std::u32string text = WithoutSpaceAroundEquals(Signs::Trim(CommandTextOf(script, unit)));
  std::vector<Piece> elements = SplitElements(text);
  std::string name = script.Unescape(elements[0]);
  const CommandInfo* info = _engine.Setting().FindCommand(name);
  if (!info) {
    engine::Log::Error("Undefined command: " + name);
    return nullptr;
  }
  ParameterDataList dataList;
  for (size_t i = 1; i < elements.size(); i++) dataList.push_back(ReadParameter(script, elements[i]));
  CommandPtr command(info->New());
  command->Initialize(_engine, info->TypeString, dataList);
  // A command that lacks a required parameter is returned as well, marked invalid.
  return command;
}

std::string Parser::CreateCommandString(const std::string& commandName, const std::vector<std::string>& parameterNames,
                                        const std::vector<std::string>& parameterValues) {
  std::string text = '[' + commandName;
  // at() throws when there are fewer values than names.
  for (size_t i = 0; i < parameterNames.size(); i++) text += ' ' + parameterNames[i] + '=' + parameterValues.at(i);
  return text + ']';
}

}  // namespace ScriptEngine
