/*
 * Keeps the text tables by name for the whole process and looks texts up in them. A table must be
 * added before Get can find it, and Release must come before another table can take its name.
 */
#include "game/core/TextManager.h"

#include <unordered_map>

#include "engine/app/App.h"
#include "game/core/ClientTextMaster.h"
#include "game/core/CorvaneMasterTable.h"
#include "game/core/StringExtensions.h"
#include "game/core/define/Basics.h"

namespace Corvane::Framework::TextManager {

namespace {

std::unordered_map<std::string, std::shared_ptr<CorvaneMasterTable<ClientTextMaster>>> tables;
// Empties the map at shutdown, so that no table outlives the app that loaded it.
const engine::App::OnShutdown resetTables([] { tables.clear(); });

}  // namespace

void AddTextMaster(const std::string& masterName, std::shared_ptr<CorvaneMasterTable<ClientTextMaster>> table) {
  // A null table is stored as well and keeps its name taken; Get then logs an error.
  tables.try_emplace(masterName, std::move(table));
}

std::optional<std::string> Get(const std::string& masterName, std::string_view textKey) {
  auto found = tables.find(masterName);
  if (found == tables.end()) return "";
  if (!found->second) {
    LogUtility::LogError("masterName:" + masterName + ",textKey:" + std::string(textKey) + "のロード失敗");
    return "";
  }
  // Goes through the rows one by one; the first with the key wins.
  for (auto& [id, row] : found->second->GetTable()) {
    if (row->Key() == textKey) return StringExtensions::Replace(row->Text(), "<BR>", Define::Newline);
  }
  return std::nullopt;
}

void Release(const std::string& masterName) { tables.erase(masterName); }

}  // namespace Corvane::Framework::TextManager
