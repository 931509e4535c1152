#pragma once
#include <functional>
#include <memory>
#include <span>
#include <string>
#include <string_view>

struct sqlite3;
struct sqlite3_stmt;

namespace server {

// The file behind the store: one table of texts by type and key. Every failure is a std::runtime_error that names it,
// and an engine::KeptFileError unless another server uses it.
class Database {
public:
  struct Row {
    std::string_view Type, Key;
    std::string_view Json;  // empty: the row is to go
  };

  // Makes a missing file, readable by the user only. Keeps other servers out, and leaves a damaged file as it is.
  explicit Database(std::string file);

  const std::string& File() const { return _file; }
  void ReadAll(const std::function<void(const Row&)>& take);
  // All or nothing; once it returns, the rows survive a power cut.
  void Write(std::span<const Row> rows);

private:
  using Statement = std::unique_ptr<sqlite3_stmt, int (*)(sqlite3_stmt*)>;

  void Verify();
  Statement Prepare(const char* sql);
  bool Step(const Statement& statement);  // true: there is a row
  void Execute(const char* sql);
  [[noreturn]] void Fail(int code, const std::string& reason) const;

  const std::string _file;
  std::unique_ptr<sqlite3, int (*)(sqlite3*)> _connection;
  Statement _begin, _put, _erase, _commit;
};

}  // namespace server
