// A whole action, from the cipher of its request to that of its answer, in turn with what it is measured against.
#include <benchmark/benchmark.h>
#include <sqlite3.h>

#include <algorithm>
#include <chrono>

#include "engine/files/Paths.h"
#include "engine/files/TestFolder.h"
#include "server/Dispatcher.h"
#include "server/arena/ArenaCareer.h"
#include "server/arena/ArenaRank.h"
#include "server/core/Call.h"
#include "server/core/World.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Players.h"
#include "server/team/Teams.h"

namespace server {
namespace {

constexpr const char* BenchKey = "00112233445566778899aabbccddeeff";

// Changes the largest record that a player has.
void ToggleProtection(Call& call) { call.Edit<CardBox>().Cards.front().IsProtected ^= true; }
// And one of the smallest.
void ThrowDice(Call& call) { call.Dice().Next(); }
// Everybody enters the arena.
void SpreadArenaScores(Call& call) {
  for (auto [userId, account] : call.Store.All<Account>())
    call.Store.Edit<ArenaStanding>(userId).Score = call.Dice().Below(3000);
}
// With the drawing of a new list.
void ListNewOpponents(Call& call) {
  // Without this, rounds after the first could be answered from the list already drawn.
  call.Edit<ArenaCareer>().Opponents.clear();
  benchmark::DoNotOptimize(ActionTable::Find("Sabbath/GetOpponentList")->Run(call, "{}"));
}
// Registered like the real ones, so that each runs through the whole of Dispatcher::Apply,
// transaction and header included.
const ActionTable benchActions{{"Bench/Large", ToggleProtection},
                               {"Bench/Small", ThrowDice},
                               {"Bench/Scores", SpreadArenaScores},
                               {"Bench/Opponents", ListNewOpponents}};

// A veteran among that many players who are all logged in, beside the sample ones.
class BusyServer {
public:
  explicit BusyServer(int players) {
    _dispatcher.Control(R"({"Situation":"veteran"})");
    _sessionId = LogIn(0);
    for (int player = 1; player < players; player++) LogIn(player);
  }

  // All but the sample players, twenty to a team.
  void FormTeams(int players) {
    _world.Transact([&] {
      Call world(_world, "", _world.Now());
      std::string teamId;
      for (int player = 0; player < players; player++) {
        Call& call = world.For(std::to_string(FirstUserId + player));
        if (TeamOf(call)) LeaveTeam(call, TeamExit::Left);
        // With twenty places, players 0, 20, 40 and so on found a team and those after them join
        // it. The count may not exceed that of the constructor, since each player must exist.
        if (player % Team::Places == 0) {
          teamId = FoundTeam(call).Id;
        } else {
          JoinTeam(call, teamId);
        }
      }
    });
  }
  // The request was encrypted once beforehand, so that the client's share of the work is not
  // measured.
  void Act(const std::string& path) { benchmark::DoNotOptimize(_dispatcher.Answer(path, _sessionId, _request)); }
  template <class Record>
  std::string StoredText() {
    return engine::Json::Write(_world.Store.Get<Record>(std::to_string(FirstUserId)), engine::Absent::LeaveOut);
  }

private:
  std::string LogIn(int player) {
    // Player 3 sends {"uuid":"u3"} with no session yet; the reply brings the id that the login
    // made.
    return _dispatcher.Answer("Login", "", _crypto.Encrypt(R"({"uuid":"u)" + std::to_string(player) + "\"}")).SessionId;
  }

  // The order of these members matters: the world keeps its file in the folder, and the dispatcher
  // holds a reference to the world. They are destroyed in reverse.
  const engine::TestFolder _folder;
  const Corvane::Framework::ApiCrypto _crypto{BenchKey};
  const std::string _request = _crypto.Encrypt("{}");
  World _world{{.ContentPath = engine::Paths::BuiltContent() + "/Server", .StoreFile = _folder.Path + "/world.db"}};
  Dispatcher _dispatcher{_world, BenchKey};
  std::string _sessionId;
};

// The least that makes a text as safe: one prepared statement on one row.
class BareSqlite {
public:
  explicit BareSqlite(std::string text) : _text(std::move(text)) {
    sqlite3_open((_folder.Path + "/bare.db").c_str(), &_connection);
    // WAL with synchronous FULL syncs the log at each commit, and the exclusive mode spares taking
    // the file lock anew each time.
    sqlite3_exec(_connection,
                 "PRAGMA locking_mode = EXCLUSIVE; PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL;"
                 "CREATE TABLE t (json TEXT); INSERT INTO t VALUES ('')",
                 nullptr, nullptr, nullptr);
    sqlite3_prepare_v2(_connection, "UPDATE t SET json = ?1", -1, &_update, nullptr);
  }
  ~BareSqlite() {
    // The statement goes first, as sqlite3_close refuses while one is left.
    sqlite3_finalize(_update);
    sqlite3_close(_connection);
  }

  // Like the action, it changes the length: SQLite would write only the pages that differ.
  void Commit() {
    // For a text of 500 bytes the lengths are 499, 500, 499 and so on. SQLITE_STATIC lets SQLite
    // read _text without a copy, which holds because _text outlives the statement.
    _isShort = !_isShort;
    sqlite3_bind_text(_update, 1, _text.data(), static_cast<int>(_text.size()) - _isShort, SQLITE_STATIC);
    sqlite3_step(_update);
    // Without a reset the next bind would fail.
    sqlite3_reset(_update);
  }

private:
  const engine::TestFolder _folder;
  const std::string _text;
  bool _isShort = false;
  sqlite3* _connection = nullptr;
  sqlite3_stmt* _update = nullptr;
};

// Medians, since a disk stalls now and then.
void CompareInTurn(benchmark::State& state, const std::function<void()>& ours, const std::function<void()>& other) {
  std::vector<double> times[2];
  for (auto _ : state) {
    // Both sides run in each iteration, so that a slow spell of the machine can hit both.
    for (int side : {0, 1}) {
      auto start = std::chrono::steady_clock::now();
      (side == 0 ? ours : other)();
      times[side].push_back(
          std::chrono::duration<double, std::micro>(std::chrono::steady_clock::now() - start).count());
    }
  }
  for (auto& side : times) std::ranges::sort(side);
  // Of 1000 sorted times this takes index 500. At least one iteration must have run.
  double ourTime = times[0][times[0].size() / 2], otherTime = times[1][times[1].size() / 2];
  state.counters["ours_us"] = ourTime;
  state.counters["other_us"] = otherTime;
  // Above 1, ours is the slower. The benchmark's own time covers both sides together, so these
  // counters are the result to read.
  state.counters["ratio"] = ourTime / otherTime;
}

// BareSqlite gets the JSON of the record that the action changes, so that the size of the text
// does not decide the comparison.
void ActionAgainstBareSqlite(benchmark::State& state, bool isLarge) {
  BusyServer server(1);
  BareSqlite bare(isLarge ? server.StoredText<CardBox>() : server.StoredText<Dice>());
  CompareInTurn(
      state, [&] { server.Act(isLarge ? "Bench/Large" : "Bench/Small"); }, [&] { bare.Commit(); });
}
BENCHMARK_CAPTURE(ActionAgainstBareSqlite, small, false)->Iterations(1000);
BENCHMARK_CAPTURE(ActionAgainstBareSqlite, large, true)->Iterations(1000);

// The same action in both worlds: a ratio near 1 means that its cost does not grow with the number
// of players.
void ActionAmongThousandPlayersAgainstTen(benchmark::State& state) {
  BusyServer many(1000), few(10);
  CompareInTurn(
      state, [&] { many.Act("Bench/Large"); }, [&] { few.Act("Bench/Large"); });
}
BENCHMARK(ActionAmongThousandPlayersAgainstTen)->Iterations(1000);

void ArenaAmongThousandPlayersAgainstFifty(benchmark::State& state, const char* path) {
  // The sample players are in the world as well, so they are taken off to make 1000 and 50 in all.
  BusyServer many(1000 - SamplePlayerCount), few(50 - SamplePlayerCount);
  for (BusyServer* server : {&many, &few}) server->Act("Bench/Scores");
  CompareInTurn(
      state, [&] { many.Act(path); }, [&] { few.Act(path); });
}
BENCHMARK_CAPTURE(ArenaAmongThousandPlayersAgainstFifty, opponents, "Bench/Opponents")->Iterations(100);
BENCHMARK_CAPTURE(ArenaAmongThousandPlayersAgainstFifty, ranking, "Sabbath/GetRankingList")->Iterations(100);

void AmongFiftyTeamsAgainstOne(benchmark::State& state, const char* path) {
  // At twenty to a team, 1000 players make 50 teams and 20 make one.
  BusyServer many(1000), few(20);
  many.FormTeams(1000);
  few.FormTeams(20);
  CompareInTurn(
      state, [&] { many.Act(path); }, [&] { few.Act(path); });
}
BENCHMARK_CAPTURE(AmongFiftyTeamsAgainstOne, top, "Team/Team")->Iterations(300);
BENCHMARK_CAPTURE(AmongFiftyTeamsAgainstOne, poll, "Chat/GetUnreadCount")->Iterations(300);

}  // namespace
}  // namespace server
