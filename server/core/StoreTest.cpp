/*
 * Checks the store against real files: what a commit leaves for the next opening, what a rollback
 * undoes, and how damage, a full disk and a lack of memory are met. A test begins with an open
 * store, and Reopen stands for a restart. Lamps sums up the records as key and brightness, such as
 * "a2 c1 ". Database is used directly to plant rows while the store is closed.
 */
#include "server/core/Store.h"

#include <gtest/gtest.h>
#include <signal.h>
#include <sqlite3.h>
#include <sys/resource.h>

#include "engine/files/Files.h"
#include "engine/files/KeptFile.h"
#include "engine/files/Log.h"
#include "engine/files/TestFolder.h"
#include "server/core/Database.h"

namespace server {
namespace {

struct Lamp {
  int Brightness = 1;
  std::string Note;
  FIELDS(Brightness, Note)
};

// The same under names of today.
struct Lantern {
  static constexpr const char* StoredAs = "Lamp";
  int Glow = 0;
  FIELDS(AS(Brightness, Glow))
};

class StoreTest : public testing::Test {
protected:
  std::string Lamps() {
    std::string text;
    for (auto [key, lamp] : _store->All<Lamp>()) text += key + std::to_string(lamp.Brightness) + " ";
    return text;
  }
  // The old store is closed before the new one opens the file. If opening throws, _store is left
  // empty.
  void Reopen() { _store.emplace(_file); }

  const engine::TestFolder _folder;
  const std::string _file = _folder.Path + "/world.db";
  std::optional<Store> _store{_file};
};

TEST_F(StoreTest, ARenamedRecordKeepsWhatWasStored) {
  _store->Edit<Lamp>("a").Brightness = 2;
  _store->Commit();
  // Needed before Lantern is used: the old store has tied the stored name to the type Lamp and
  // would throw.
  Reopen();
  EXPECT_EQ(_store->Get<Lantern>("a").Glow, 2);
}

TEST_F(StoreTest, RecordsThatNobodyReadsAreNamedAtTheStart) {
  _store.reset();
  Database(_file).Write(std::vector<Database::Row>{{"Forgotten", "a", "{}"}});
  Reopen();
  EXPECT_TRUE(std::ranges::any_of(engine::Log::Lines(), [](const std::string& line) {
    return line.find("records that nobody reads: Forgotten") != line.npos;
  }));
}

TEST_F(StoreTest, KeepsWhatWasCommittedAndNothingElse) {
  _store->Edit<Lamp>("a").Brightness = 2;
  // Pasted into an SQL statement, this key would end its string and turn the rest into a comment.
  _store->Edit<Lamp>("b';--");
  _store->Edit<Lamp>("gone");
  _store->Erase<Lamp>("gone");
  EXPECT_EQ(_store->Get<Lamp>("only read").Brightness, 1);
  EXPECT_EQ(_store->NextId("lamp", 5), 5);
  _store->Commit();
  const std::string committed = "a2 b';--1 ";

  _store->Edit<Lamp>("a").Brightness = 3;
  _store->Erase<Lamp>("b';--");
  _store->Edit<Lamp>("c");
  // The 5 was committed, so 6 is next. The rollback takes it back, and the same 6 comes again
  // after reopening.
  EXPECT_EQ(_store->NextId("lamp", 5), 6);
  EXPECT_EQ(Lamps(), "a3 c1 ");
  _store->RollBack();
  EXPECT_EQ(Lamps(), committed);

  Reopen();
  _store->EraseAll();
  // No lamp has been opened since Reopen, so this shows that an edit after erasing starts from a
  // new Lamp and not from the stored 2.
  EXPECT_EQ(_store->Edit<Lamp>("a").Brightness, 1);
  _store->RollBack();
  EXPECT_EQ(Lamps(), committed);
  EXPECT_EQ(_store->NextId("lamp", 5), 6);
  _store->EraseAll();
  _store->Commit();
  Reopen();
  EXPECT_EQ(Lamps(), "");
}

TEST_F(StoreTest, ReferenceFollowsItsRecordThroughTheAction) {
  const Lamp& lamp = _store->Get<Lamp>("a");
  // Get has made a slot but no record, so Find still gives null.
  EXPECT_EQ(_store->Find<Lamp>("a"), nullptr);
  _store->Edit<Lamp>("a").Brightness = 7;
  EXPECT_EQ(lamp.Brightness, 7);
  _store->Erase<Lamp>("a");
  EXPECT_EQ(lamp.Brightness, 1);
}

TEST_F(StoreTest, FullDiskFailsOneActionAndNoMore) {
  _store->Edit<Lamp>("a").Brightness = 2;
  _store->Commit();
  rlimit before, small;
  getrlimit(RLIMIT_FSIZE, &before);
  small = {1 << 20, before.rlim_max};
  // Without this, the signal for passing the size limit would end the process instead of letting
  // the write fail.
  auto handler = signal(SIGXFSZ, SIG_IGN);
  setrlimit(RLIMIT_FSIZE, &small);
  _store->Edit<Lamp>("a").Brightness = 3;
  // 2 MiB against a limit of 1 MiB. The small change to "a" must fail with it, as both go into one
  // transaction.
  _store->Edit<Lamp>("b").Note.assign(2 << 20, 'x');
  bool hasFailed = false;
  try {
    _store->Commit();
  } catch (const std::runtime_error&) {
    hasFailed = true;
  }
  // Put back before the assertion, which may leave the test early.
  setrlimit(RLIMIT_FSIZE, &before);
  signal(SIGXFSZ, handler);
  ASSERT_TRUE(hasFailed);
  _store->RollBack();
  _store->Edit<Lamp>("c");
  _store->Commit();
  Reopen();
  EXPECT_EQ(Lamps(), "a2 c1 ");
}

TEST_F(StoreTest, ARecordOfAnotherShapeStopsTheStartAndStaysAsItIs) {
  _store.reset();
  for (const char* json : {R"({"Brightness":[3]})", R"({"Brightness":"3"})", R"({"Note":{}})", "5", "[]"}) {
    Database(_file).Write(std::vector<Database::Row>{{"Lamp", "a", json}});
    const std::string bytes = *engine::ReadBytes(_file);
    EXPECT_THROW(Reopen(), engine::KeptFileError) << json;
    EXPECT_TRUE(engine::ReadBytes(_file) == bytes) << json;
  }
  // These do not stop the start: a whole number written as 3.0, a null, and a member that Lamp
  // does not have.
  Database(_file).Write(std::vector<Database::Row>{{"Lamp", "a", R"({"Brightness":3.0,"Note":null,"Later":[]})"}});
  Reopen();
  EXPECT_EQ(Lamps(), "a3 ");
}

TEST_F(StoreTest, ANewFileTakesNothingFromTheJournalOfADeletedOne) {
  _store->Edit<Lamp>("a");
  _store->Commit();
  // Read while the store is open, as SQLite normally removes this journal when the last connection
  // closes.
  const std::string journal = *engine::ReadBytes(_file + "-wal");
  _store.reset();
  std::filesystem::remove(_file);
  engine::WriteBytes(_file + "-wal", journal);
  Reopen();
  EXPECT_EQ(Lamps(), "");
}

TEST_F(StoreTest, WithoutMemoryForANewWorldNoEmptyFileIsLeft) {
  _store.reset();
  std::filesystem::remove(_file);
  const sqlite3_int64 noLimit = sqlite3_hard_heap_limit64(-1);
  std::string reason;
  for (sqlite3_int64 limit = 1000; !_store; limit += limit / 8) {  // so that each step fails once
    sqlite3_hard_heap_limit64(limit);
    try {
      Reopen();
    } catch (const engine::KeptFileError& e) {
      if (!engine::FileExists(_file)) reason = e.what();
    }
    sqlite3_hard_heap_limit64(noLimit);
    // A missing file passes, and so does one with content; only an empty one fails.
    ASSERT_NE(engine::ReadBytes(_file), "") << limit;
  }
  EXPECT_EQ(reason, _file + " cannot be used: out of memory");
  EXPECT_EQ(Lamps(), "");
}

TEST_F(StoreTest, DamagedFileIsNamedAndLeftAsItIs) {
  // Enough text to take the file well past 4096 bytes, which the last of the damages below relies
  // on.
  for (int i = 0; i < 200; i++) _store->Edit<Lamp>(std::to_string(i)).Note.assign(100, 'x');
  _store->Commit();
  _store.reset();
  const std::string sound = *engine::ReadBytes(_file);
  const Database::Row torn[] = {{"Lamp", "7", R"({"Brightness":)"}};
  Database(_file).Write(torn);
  // In turn: a record whose JSON breaks off, an empty file, one that is no database, the first
  // half of a sound one, and a sound beginning with the rest overwritten.
  const std::string damages[] = {*engine::ReadBytes(_file), "", "some notes of mine", sound.substr(0, sound.size() / 2),
                                 sound.substr(0, 4096) + std::string(sound.size() - 4096, '\1')};
  for (const std::string& bytes : damages) {
    engine::WriteBytes(_file, bytes);
    try {
      Reopen();
      ADD_FAILURE() << "it opens";
    } catch (const std::runtime_error& e) {
      EXPECT_TRUE(std::string(e.what()).starts_with(_file + " is damaged")) << e.what();
    }
    EXPECT_TRUE(engine::ReadBytes(_file) == bytes);
  }
}

}  // namespace
}  // namespace server
