/*
 * Stores records in an SQLite file through one connection that stays open and locked as long as
 * the object lives. The constructor makes a missing file, checks the content before it changes any
 * setting kept in the file, and then prepares the statements that Write uses again and again.
 * Prepare, Step and Execute pass SQLite's error codes to Fail, which turns them into exceptions.
 */
#include "server/core/Database.h"

#include <sqlite3.h>

#include <filesystem>
#include <stdexcept>

#include "engine/files/Files.h"
#include "engine/files/KeptFile.h"

namespace server {

namespace {

constexpr int PatienceMilliseconds = 1000;  // with a server that is just ending

constexpr const char* CreateTable =
    "CREATE TABLE IF NOT EXISTS records (type TEXT NOT NULL, key TEXT NOT NULL, json TEXT NOT NULL, "
    "PRIMARY KEY (type, key))";

// A new file's bytes; none when there is no memory for them.
std::string NewWorld() {
  // The database is built in memory and serialized, so that the file is written with its table
  // already in it. The bytes belong to SQLite and are copied before they are freed; freeing or
  // closing null does nothing.
  sqlite3* memory = nullptr;
  sqlite3_int64 size = 0;
  unsigned char* bytes = nullptr;
  if (sqlite3_open(":memory:", &memory) == SQLITE_OK &&
      sqlite3_exec(memory, CreateTable, nullptr, nullptr, nullptr) == SQLITE_OK) {
    bytes = sqlite3_serialize(memory, "main", &size, 0);
  }
  std::string world;
  if (bytes) world.assign(reinterpret_cast<char*>(bytes), static_cast<size_t>(size));
  sqlite3_free(bytes);
  sqlite3_close(memory);
  return world;
}

// The journal takes its rights from this file. It is never empty: one that is has lost its world.
void MakeFile(const std::string& file, const std::string& world) {
  std::error_code ignored;
  std::filesystem::remove(file + "-wal", ignored);  // that of a deleted file would be read into the new one
  engine::MakeKept(file, world);
}

// The view points into the statement and holds only until its next step, reset or end. NULL gives
// an empty view.
std::string_view ColumnText(sqlite3_stmt* statement, int column) {
  auto* text = reinterpret_cast<const char*>(sqlite3_column_text(statement, column));
  return text ? std::string_view(text, sqlite3_column_bytes(statement, column)) : std::string_view();
}

// An empty view may have a null pointer, which SQLite would bind as NULL and the NOT NULL columns
// would refuse. SQLITE_STATIC makes no copy: the text must live until the statement has been
// stepped.
void BindText(sqlite3_stmt* statement, int place, std::string_view text) {
  sqlite3_bind_text64(statement, place, text.empty() ? "" : text.data(), text.size(), SQLITE_STATIC, SQLITE_UTF8);
}

}  // namespace

Database::Database(std::string file)
    : _file(std::move(file)),
      _connection(nullptr, sqlite3_close),
      _begin(nullptr, sqlite3_finalize),
      _put(nullptr, sqlite3_finalize),
      _erase(nullptr, sqlite3_finalize),
      _commit(nullptr, sqlite3_finalize) {
  if (!engine::FileExists(_file)) {
    const std::string world = NewWorld();
    if (world.empty()) Fail(SQLITE_NOMEM, sqlite3_errstr(SQLITE_NOMEM));
    MakeFile(_file, world);
  }
  std::error_code ignored;
  // SQLite would take an empty file for a new database and so hide the loss.
  if (std::filesystem::file_size(_file, ignored) == 0) Fail(SQLITE_CORRUPT, "it is empty");
  sqlite3* connection = nullptr;
  int code = sqlite3_open_v2(_file.c_str(), &connection, SQLITE_OPEN_READWRITE | SQLITE_OPEN_NOMUTEX, nullptr);
  // Kept before the code is looked at, because a failed open may also leave a handle that has to
  // be closed.
  _connection.reset(connection);
  if (code != SQLITE_OK) Fail(code, sqlite3_errstr(code));
  sqlite3_busy_timeout(connection, PatienceMilliseconds);
  // Set before the first read, so the lock that Verify takes is held until the connection closes.
  Execute("PRAGMA locking_mode = EXCLUSIVE");
  // Closing copies the journal into the file. Until something is written, it may prove to be one that stays as it is.
  sqlite3_db_config(connection, SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 1, nullptr);
  Verify();
  Execute("PRAGMA journal_mode = WAL");
  // In WAL mode this syncs the journal at each commit, on which the promise about power cuts
  // rests.
  Execute("PRAGMA synchronous = FULL");
  Execute(CreateTable);
  _begin = Prepare("BEGIN");
  _put = Prepare("INSERT INTO records VALUES (?1, ?2, ?3) ON CONFLICT DO UPDATE SET json = ?3");
  _erase = Prepare("DELETE FROM records WHERE type = ?1 AND key = ?2");
  _commit = Prepare("COMMIT");
}

void Database::Verify() {
  Statement check = Prepare("PRAGMA quick_check(1)");
  if (Step(check) && ColumnText(check.get(), 0) != "ok") Fail(SQLITE_CORRUPT, std::string(ColumnText(check.get(), 0)));
  // Without any table the next query could not even be prepared.
  if (!Step(Prepare("SELECT 1 FROM sqlite_schema"))) return;
  Statement broken = Prepare("SELECT type || ' ' || key FROM records WHERE NOT json_valid(json)");
  if (Step(broken)) Fail(SQLITE_CORRUPT, "the record " + std::string(ColumnText(broken.get(), 0)) + " is no JSON");
}

// The views in a row hold only during the call of take; whoever keeps the texts must copy them.
void Database::ReadAll(const std::function<void(const Row&)>& take) {
  Statement all = Prepare("SELECT type, key, json FROM records");
  while (Step(all)) take({ColumnText(all.get(), 0), ColumnText(all.get(), 1), ColumnText(all.get(), 2)});
}

void Database::Write(std::span<const Row> rows) {
  // From the first write on, closing may copy the journal into the file again.
  sqlite3_db_config(_connection.get(), SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 0, nullptr);
  Step(_begin);
  try {
    for (const Row& row : rows) {
      // An empty Json selects the deletion, which has two parameters; the third is bound only for
      // a put.
      const Statement& statement = row.Json.empty() ? _erase : _put;
      BindText(statement.get(), 1, row.Type);
      BindText(statement.get(), 2, row.Key);
      if (!row.Json.empty()) BindText(statement.get(), 3, row.Json);
      Step(statement);
    }
    Step(_commit);
  } catch (...) {
    sqlite3_exec(_connection.get(), "ROLLBACK", nullptr, nullptr, nullptr);  // some failures have done so already
    throw;
  }
}

Database::Statement Database::Prepare(const char* sql) {
  sqlite3_stmt* statement = nullptr;
  int code = sqlite3_prepare_v2(_connection.get(), sql, -1, &statement, nullptr);
  if (code != SQLITE_OK) Fail(code, sqlite3_errmsg(_connection.get()));
  return Statement(statement, sqlite3_finalize);
}

bool Database::Step(const Statement& statement) {
  int code = sqlite3_step(statement.get());
  if (code == SQLITE_ROW) return true;
  // Makes a finished or failed statement ready for its next use. After a row it is not reset, as
  // the caller still reads the columns. The reset repeats the step's error, so sqlite3_errmsg
  // still tells it.
  sqlite3_reset(statement.get());
  if (code != SQLITE_DONE) Fail(code, sqlite3_errmsg(_connection.get()));
  return false;
}

void Database::Execute(const char* sql) {
  Statement statement = Prepare(sql);
  while (Step(statement)) continue;
}

void Database::Fail(int code, const std::string& reason) const {
  if (code == SQLITE_BUSY) throw std::runtime_error("another game server uses " + _file);
  bool isDamaged = code == SQLITE_CORRUPT || code == SQLITE_NOTADB;
  throw engine::KeptFileError(_file, (isDamaged ? "is damaged and stays as it is: " : "cannot be used: ") + reason);
}

}  // namespace server
