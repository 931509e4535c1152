#pragma once
#include <functional>

#include "engine/files/Resources.h"
#include "engine/reflect/ClassInfo.h"
#include "game/script/fwd.h"

namespace ScriptEngine {

struct CommandInfo {
  // A class that is built with `arguments`, for families of commands that differ only in these.
  template <class T, class... A>
  static CommandInfo Of(std::string category, std::string name, std::string description, A... arguments) {
    return {std::move(category), std::move(name), std::move(description), engine::SimpleName<T>(),
            [=]() -> AbstractCommand* { return new T(arguments...); }};
  }
  CommandInfo Called(std::string className) && {
    TypeString = std::move(className);
    return std::move(*this);
  }

  std::string Category;
  std::string Name;  // the keyword
  std::string Description;
  std::string TypeString;  // what the log calls it
  std::function<AbstractCommand*()> New;
};

// As a constant of a source file, it adds keywords to the command set of that name.
struct CommandTable {
  CommandTable(const std::string& commandSet, std::vector<CommandInfo> commands);
};

// A plain line that begins with Name is that command, with the rest of the line as that parameter.
struct CommandAlias {
  std::string Name, Command, Parameter;
  FIELDS(Name, Command, Parameter)
};

struct CategoryInfo {
  std::string Name, Description;
  FIELDS(Name, Description)
};

// Which keywords an engine knows, and what it makes of plain lines.
class CommandSetting : public engine::DataAsset {
public:
  const std::vector<CommandInfo>& Commands() const;
  // In any case of letters; none for an unknown name.
  const CommandInfo* FindCommand(std::string_view name) const;
  const CommandAlias& GetCommandAlias(std::string_view commandStr) const;

  std::string CommandSet;
  std::vector<CategoryInfo> Categories;  // for writers
  std::vector<CommandAlias> AliasList;
  CommandAlias NothingAlias;
  FIELDS(CommandSet, Categories, AliasList, NothingAlias)
};

}  // namespace ScriptEngine
