/*
 * Reads the server's content folder into memory in one go, when a Content is constructed. Whole
 * files go through ReadFile; the CSV lists go through ReadRows, which hands each row to a callback
 * as a lookup by column name. Files that cannot be read and unknown enum names end in an
 * exception, so a Content that exists has passed these checks.
 */
#include "server/Content.h"

#include <algorithm>
#include <filesystem>
#include <stdexcept>

#include "engine/files/Csv.h"
#include "engine/files/Files.h"
#include "engine/files/Json.h"
#include "engine/math/Numbers.h"
#include "server/Player.h"

namespace server {

using namespace CorvaneServer;

namespace {

namespace fs = std::filesystem;

std::string ReadFile(const fs::path& file) {
  auto text = engine::ReadText(file);
  if (!text) throw std::runtime_error("cannot read " + file.string());
  return *text;
}

// Calls read(cell) for each row, where cell("title") is the text in the column of that name.
template <class F>
void ReadRows(const fs::path& file, F read) {
  auto rows = engine::ParseCsv(ReadFile(file));
  // Row 0 holds the column names, so a file with no more than that makes no calls. The row number
  // in the error counts from it as well.
  for (size_t i = 1; i < rows.size(); i++) {
    // The cell is a reference into rows, which ends with this function, so callers have to copy
    // what they keep.
    read([&](std::string_view column) -> const std::string& {
      // A name that the header lacks gives the header's length as its place. In a row of that
      // length nothing stands there, and the lookup throws just as it does for a row that is too
      // short.
      size_t place = std::find(rows[0].begin(), rows[0].end(), column) - rows[0].begin();
      if (place < rows[i].size()) return rows[i][place];
      throw std::runtime_error(file.string() + ": no " + std::string(column) + " in row " + std::to_string(i));
    });
  }
}

template <class E>
E ReadEnum(const std::string& name) {
  auto value = engine::ParseEnum<E>(name);
  if (!value) throw std::runtime_error("unknown name in the server's content: " + name);
  return *value;
}

std::map<std::string, std::string> ReadTables(const fs::path& folder) {
  std::map<std::string, std::string> tables;
  for (auto& entry : fs::recursive_directory_iterator(folder)) {
    if (entry.path().extension() != ".csv") continue;
    // The key is the path below the folder without its extension: Tables/Text/card.csv becomes
    // "Text/card". The folder stays in the key, so files of the same name in two folders do not
    // collide.
    tables[entry.path().lexically_relative(folder).replace_extension()] = ReadFile(entry.path());
  }
  return tables;
}

// The kinds in the order of their first tips.
LoadingGetTipsListResponse ReadTips(const fs::path& file) {
  LoadingGetTipsListResponse tips;
  ReadRows(file, [&](auto cell) {
    auto kind = ReadEnum<LoadingTipsKind>(cell("kind"));
    auto isOfKind = [&](auto& list) { return list->LoadingTipsKind == kind; };
    // Rows of one kind need not stand together: kinds A, B, A give a list for A with two tips,
    // then one for B.
    auto list = std::find_if(tips.TipsList.begin(), tips.TipsList.end(), isOfKind);
    if (list == tips.TipsList.end()) {
      // Inserting may move the list's storage, so the iterator is taken anew from the result.
      list = tips.TipsList.insert(list, Rec<LoadingTipsListResponse>::New({.LoadingTipsKind = kind}));
    }
    list->Edit().TipsList.push_back(Rec<LoadingTipsResponse>::New({.Title = cell("title"), .Text = cell("text")}));
  });
  return tips;
}

}  // namespace

// The members are read in the order of their declaration, and the first failure leaves no object
// behind.
Content::Content(const std::string& folder)
    : Tables(ReadTables(fs::path(folder) / "Tables")),
      Tips(ReadTips(folder + "/tips.csv")),
      Terms(ReadFile(folder + "/terms.html")),
      Maintenance(ReadFile(folder + "/maintenance.html")),
      AccountLocked(ReadFile(folder + "/account_locked.html")),
      Newcomer(ReadFile(folder + "/newcomer.json")) {
  ReadRows(folder + "/guides.csv", [&](auto cell) {
    GuideList.push_back({.TransitionCode = cell("transition_code"), .ScriptFile = cell("script_file")});
  });
  ReadRows(folder + "/direct_messages.csv", [&](auto cell) {
    DirectMessageList.push_back({.DirectMessageId = engine::ParseInt(cell("id")).value_or(0),
                                 .Kind = ReadEnum<DirectMessageKind>(cell("kind")),
                                 .Title = cell("title"),
                                 .Message = cell("message")});
  });
  // A later row for the same error replaces the earlier message.
  ReadRows(folder + "/errors.csv",
           [&](auto cell) { ErrorMessages[ReadEnum<ErrorCodeKind>(cell("error"))] = cell("message"); });
  engine::Json::Read<PlayerState>(Newcomer);  // a fault shows now, not at the first login
}

}  // namespace server
