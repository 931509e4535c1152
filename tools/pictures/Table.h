#pragma once
#include <filesystem>
#include <map>
#include <string>
#include <vector>

namespace pictures {

// A CSV file whose first line names the columns. All here throws with the name of the file.
class Table {
public:
  struct Row {
    std::string Place;  // for people
    std::map<std::string, std::string> Cells;

    const std::string& operator[](const std::string& column) const;
    // 0 for an empty cell.
    float Number(const std::string& column) const;
  };

  explicit Table(const std::filesystem::path& file);

  const std::vector<Row>& Rows() const { return _rows; }
  // By the column "Id".
  const Row& Find(const std::string& id) const;
  // 1 for the first row.
  int NumberOf(const Row& row) const { return static_cast<int>(&row - _rows.data()) + 1; }

private:
  std::string _file;
  std::vector<Row> _rows;
};

}  // namespace pictures
