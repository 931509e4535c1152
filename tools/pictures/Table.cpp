/*
 * Reads a CSV file once into rows that map column names to text, and looks values up by name.
 * Numbers are parsed only when asked for, so a bad cell throws at its use and not on loading.
 * Errors carry the file, and those of a row its line too.
 */
#include "tools/pictures/Table.h"

#include <stdexcept>

#include "engine/files/Csv.h"
#include "engine/files/Files.h"
#include "engine/math/Numbers.h"

namespace pictures {

const std::string& Table::Row::operator[](const std::string& column) const {
  auto found = Cells.find(column);
  if (found == Cells.end()) throw std::runtime_error(Place + " has no " + column);
  return found->second;
}

float Table::Row::Number(const std::string& column) const {
  const std::string& text = (*this)[column];
  std::optional<float> number = text.empty() ? 0 : engine::ParseFloat(text);
  if (!number) throw std::runtime_error(Place + ": " + column + " is no number");
  return *number;
}

Table::Table(const std::filesystem::path& file) : _file(file) {
  const auto lines = engine::ParseCsv(engine::ReadText(file).value_or(""));
  if (lines.empty()) throw std::runtime_error("cannot read " + _file);
  for (size_t line = 1; line < lines.size(); line++) {
    Row& row = _rows.emplace_back(Row{_file + ":" + std::to_string(line + 1)});
    // A short line gets no entries for the columns it lacks, so reading them throws; cells beyond
    // the header are dropped.
    for (size_t i = 0; i < std::min(lines[0].size(), lines[line].size()); i++) row.Cells[lines[0][i]] = lines[line][i];
  }
}

const Table::Row& Table::Find(const std::string& id) const {
  // The first of equal ids wins. It gives the row in the table itself, as NumberOf needs its
  // address.
  auto found = std::ranges::find_if(_rows, [&](const Row& row) { return row["Id"] == id; });
  if (found == _rows.end()) throw std::runtime_error(_file + " has no row for " + id);
  return *found;
}

}  // namespace pictures
