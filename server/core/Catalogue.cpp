/*
 * Reads the world's tables and pages from a folder and then answers lookups by row type and id.
 * Table objects register themselves at start-up; the constructor reads them all before it checks
 * any, so a row may refer to a table that is read later. Cells are parsed by the type information
 * of the row's fields, without code for each table. A fault in a row is thrown with its file and
 * row, and ends the loading. Texts and numbers are themselves such tables.
 */
#include "server/core/Catalogue.h"

#include <algorithm>
#include <cstring>
#include <filesystem>
#include <list>
#include <stdexcept>

#include "engine/files/Csv.h"
#include "engine/files/Files.h"
#include "engine/layout/ValueText.h"
#include "server/core/NamedFigures.h"
#include "server/core/Refusal.h"
#include "server/core/tables/Thing.h"

namespace server {

namespace {

using engine::TypeInfo;
using engine::ValueKind;

// The star in the path below gathers the file of that name from each feature's folder into one
// table, so an id must be unique across features.
struct TextRow {
  std::string Id, Text;
  FIELDS(Id, Text)
};
const Table<TextRow> textTable("*/texts");

// Id is "{feature}.{name}".
struct NumberRow {
  std::string Id;
  int Value = 0;
  FIELDS(Id, Value)
};
const Table<NumberRow> numberTable("*/numbers");

// Made at first use, as tables register from other source files before main. A list, because the
// catalogue keeps pointers to its elements, and these must not move.
std::list<Catalogue::TableType>& TableTypes() {
  static std::list<Catalogue::TableType> types;
  return types;
}

std::map<std::string, NamedFigures::Finder>& FiguresByGroup() {
  static std::map<std::string, NamedFigures::Finder> groups;
  return groups;
}

// The part before the dot chooses a finder, which gets the rest: "a.b" asks the finder of "a" for
// "b". Without such a finder the whole id is looked up among the numbers.
std::string FigureOf(const Catalogue& catalogue, const std::string& id) {
  const size_t dot = id.find('.');
  NamedFigures::Finder find = NamedFigures::Of(id.substr(0, dot));
  return find ? find(catalogue, id.substr(dot + 1)) : std::to_string(catalogue.Number(id));
}

std::string ReadWhole(const std::string& file) {
  auto text = engine::ReadText(file);
  if (!text) throw std::runtime_error("cannot read " + file);
  return *text;
}

// By their paths below the folder, without the extension.
std::map<std::string, std::string> ReadFolder(const std::filesystem::path& folder, std::string_view extension) {
  std::map<std::string, std::string> texts;
  for (auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
    if (entry.path().extension() != extension) continue;
    texts[entry.path().lexically_relative(folder).replace_extension()] = ReadWhole(entry.path());
  }
  return texts;
}

// Layouts take any number for an enumerator; here that would be a wrong reference.
bool IsNamed(const TypeInfo& type, const void* value) {
  if (!type.Enum) return true;
  int64_t number = 0;
  // Copies just the bytes that the enum has into a zeroed number, so the fields beside it are not
  // read.
  std::memcpy(&number, value, type.Size);
  return !type.Enum->NameOf(number).empty();
}

// Elements of a list are separated by spaces, and spaces in a row count as one: "3  5" gives 3 and
// 5. An element that cannot be read fails the whole cell.
bool ReadCell(const TypeInfo& type, void* value, std::string_view text) {
  if (type.Kind != ValueKind::List) return engine::detail::ParseValue(type, value, text) && IsNamed(type, value);
  type.Clear(value);
  while (!text.empty()) {
    size_t end = std::min(text.find(' '), text.size());
    if (end > 0 && !ReadCell(type.Element(), type.Append(value), text.substr(0, end))) return false;
    text.remove_prefix(std::min(end + 1, text.size()));
  }
  return true;
}

// Both kinds of id become text, so one map serves all tables: the number 7 is found as "7".
std::string IdText(const engine::FieldInfo& id, const void* row) {
  if (id.Type->Kind == ValueKind::Text) return *static_cast<const std::string*>(id.In(row));
  if (id.Type->Kind != ValueKind::Int || id.Type->Size != sizeof(int)) throw std::logic_error("an Id is a text or int");
  int number;
  std::memcpy(&number, id.In(row), sizeof(number));
  return std::to_string(number);
}

void CheckThings(const Catalogue& catalogue, const TypeInfo& type, void* value) {
  // Comes before the case of records, which would go into the fields of a thing instead of looking
  // it up. A thing with an empty kind stands for none and passes.
  if (&type == &engine::TypeOf<Thing>()) {
    const Thing& thing = *static_cast<const Thing*>(value);
    if (!thing.Kind.empty()) RequireKnown(catalogue, thing);
  } else if (type.Kind == ValueKind::List) {
    for (size_t i = 0; i < type.Count(value); i++) CheckThings(catalogue, type.Element(), type.At(value, i));
  } else if (type.Kind == ValueKind::Record) {
    for (auto& field : type.Record().Fields) CheckThings(catalogue, *field.Type, field.In(value));
  }
}

}  // namespace

// A group registered again takes the newer finder.
NamedFigures::NamedFigures(const std::string& group, Finder find) { FiguresByGroup()[group] = find; }

NamedFigures::Finder NamedFigures::Of(const std::string& group) {
  auto found = FiguresByGroup().find(group);
  return found != FiguresByGroup().end() ? found->second : nullptr;
}

void Catalogue::Register(TableType type) { TableTypes().push_back(std::move(type)); }

Catalogue::Catalogue(const std::string& folder)
    : _pages(ReadFolder(folder + "/World", ".html")), _clientTables(ReadFolder(folder + "/Tables", ".csv")) {
  // A page already read stays, so an .html page goes before a .txt page of the same name.
  _pages.merge(ReadFolder(folder + "/World", ".txt"));
  for (const TableType& type : TableTypes()) ReadTable(type, folder + "/World/");
  for (const TableType& type : TableTypes()) CheckRows(RowsOf(type.List.Element()));
}

void Catalogue::ReadTable(const TableType& type, const std::string& folder) {
  // Rows are found by their type alone, so a type can serve one table only.
  auto [table, isNew] = _tables.emplace(&type.List.Element(), Rows{&type, type.NewList()});
  if (!isNew) throw std::logic_error("two tables have the rows of " + type.File);
  if (!type.File.starts_with("*/")) return ReadFile(table->second, folder + type.File + ".csv");
  std::vector<std::string> files;
  for (auto& feature : std::filesystem::directory_iterator(folder)) {
    files.push_back(feature.path() / (type.File.substr(2) + ".csv"));
  }
  // A directory is listed in no fixed order; sorting gives the rows the same order everywhere.
  std::ranges::sort(files);
  for (const std::string& file : files) {
    // A feature may do without this file, while a table with a full path must have its own.
    if (engine::FileExists(file)) ReadFile(table->second, file);
  }
}

void Catalogue::ReadFile(Rows& rows, const std::string& file) {
  auto lines = engine::ParseCsv(ReadWhole(file));
  // As it lies in the project's content/Server: this copy is made anew by the next build.
  const std::string table = file.substr(file.rfind("/World/") + 1);
  if (lines.empty()) throw std::runtime_error(table + " is empty");
  const engine::RecordInfo& record = rows.Type->List.Element().Record();
  std::vector<const engine::FieldInfo*> columns;
  // The first row names the columns, in any order. A field without a column keeps its default, but
  // a column without a field is refused.
  for (const std::string& name : lines[0]) {
    columns.push_back(record.Find(name));
    if (!columns.back()) throw std::runtime_error(table + ", row 1: there is no column " + name);
  }
  const engine::FieldInfo* id = record.Find("Id");
  for (size_t line = 1; line < lines.size(); line++) {
    // Rows are counted as a spreadsheet shows them: the first after the header is row 2. Places
    // grows along with the list, so the same index gives a row and where it came from.
    const std::string& place = rows.Places.emplace_back(table + ", row " + std::to_string(line + 1));
    if (lines[line].size() != columns.size()) throw std::runtime_error(place + ": not as many cells as columns");
    void* row = rows.Type->List.Append(rows.List.get());
    for (size_t i = 0; i < columns.size(); i++) {
      const std::string& cell = lines[line][i];
      // An empty cell leaves the field at its default.
      if (cell.empty() || ReadCell(*columns[i]->Type, columns[i]->In(row), cell)) continue;
      throw std::runtime_error(place + ": " + columns[i]->Name + " cannot be \"" + cell + "\"");
    }
    // Holds the index of the row and not its address, since the list may move its rows as it
    // grows.
    if (id && !rows.ById.emplace(IdText(*id, row), rows.Places.size() - 1).second) {
      throw std::runtime_error(place + ": the id " + IdText(*id, row) + " is taken");
    }
  }
}

// Things named anywhere in a row are looked up first, then the row's own Check runs. Either
// reports a fault without knowing where it is, so the place is added here.
void Catalogue::CheckRows(const Rows& rows) const {
  for (size_t i = 0; i < rows.Places.size(); i++) {
    void* row = rows.Type->List.At(rows.List.get(), i);
    try {
      CheckThings(*this, rows.Type->List.Element(), row);
      rows.Type->Check(*this, row);
    } catch (const std::exception& fault) {
      throw std::runtime_error(rows.Places[i] + ": " + fault.what());
    }
  }
}

const Catalogue::Rows& Catalogue::RowsOf(const TypeInfo& row) const {
  auto found = _tables.find(&row);
  // A fault of the program and not of a request, hence no Refusal.
  if (found == _tables.end()) throw std::logic_error("no table has rows of " + std::string(row.Name));
  return found->second;
}

const void* Catalogue::FindRow(const TypeInfo& row, const std::string& id) const {
  const Rows& rows = RowsOf(row);
  auto found = rows.ById.find(id);
  return found == rows.ById.end() ? nullptr : rows.Type->List.At(rows.List.get(), found->second);
}

// For an id that has to exist: an unknown one is refused with the table's name, where FindRow
// returns null.
const void* Catalogue::GetRow(const TypeInfo& row, const std::string& id) const {
  if (const void* found = FindRow(row, id)) return found;
  throw Refusal::Invalid(RowsOf(row).Type->File + " has no " + id);
}

std::string Catalogue::Text(std::string_view id, std::initializer_list<RowId> values) const {
  const TextRow* row = Find<TextRow>(id);
  if (!row) throw std::logic_error("there is no text " + std::string(id));
  const std::string& form = row->Text;
  std::string text;
  for (size_t i = 0; i < form.size(); i++) {
    bool isPlace = form[i] == '{' && i + 2 < form.size() && form[i + 2] == '}';
    // A place is one digit in braces: with the values A and B, "{1}-{0}" becomes "B-A". Any other
    // character, or a digit with no value, gives a number too high, and the braces stay in the
    // text. Values are put in as they are and not searched again.
    size_t number = isPlace ? form[i + 1] - '0' : values.size();
    if (number < values.size()) {
      text += values.begin()[number].Text;
      // With the step of the loop this passes the three characters of the place.
      i += 2;
    } else {
      text += form[i];
    }
  }
  return text;
}

int Catalogue::Number(std::string_view id) const { return Get<NumberRow>(id).Value; }

// Only a name with a dot is filled in; others stay for Text to fill. If the number a.b is 5,
// "{0}/{a.b}" becomes "{0}/5".
std::string Catalogue::WithNumbers(std::string_view text) const {
  std::string filled;
  for (size_t open; (open = text.find('{')) != text.npos;) {
    // Without a closing brace the place reaches to the end of the text, so the loop still ends.
    size_t end = std::min(text.find('}', open), text.size() - 1) + 1;
    std::string_view place = text.substr(open, end - open), id = place.substr(1, place.size() - 2);
    filled.append(text.substr(0, open));
    filled.append(id.find('.') == id.npos ? std::string(place) : FigureOf(*this, std::string(id)));
    text.remove_prefix(end);
  }
  return filled.append(text);
}

// The name is the path below the World folder without its extension.
const std::string& Catalogue::Page(std::string_view name) const {
  auto found = _pages.find(std::string(name));
  if (found == _pages.end()) throw Refusal::Invalid("there is no page " + std::string(name));
  return found->second;
}

}  // namespace server
