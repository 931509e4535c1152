#pragma once
#include <functional>
#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

#include "engine/files/Json.h"
#include "server/core/fwd.h"

namespace server {

struct ActionOptions {
  bool NeedsLogin = true;
  bool HasParameter = false;      // "/…" or "?…" follows the path: Call::Parameter
  bool IsForDevelopment = false;  // other servers don't know it
  bool IsBare = false;            // a success is the record alone, without the envelope
  bool IsPolled = false;          // the client also asks by itself, whether or not the player is there
};

// A path of the protocol and the rule behind it: a function `Answer Rule(Call&, const Request&)`. Without an answer
// record it returns void, without a request record it takes the call alone.
class Action {
public:
  struct Answer {
    const engine::TypeInfo* Type = nullptr;  // null: there is no record
    std::string Json;
  };

  template <class Record, class... Request>
  Action(std::string path, Record (*rule)(Call&, const Request&...), ActionOptions options = {})
      : Path(std::move(path)),
        Options(options),
        RequestType{&engine::TypeOf<Request>()...},
        Run([rule](Call& call, [[maybe_unused]] std::string_view request) {
          if constexpr (std::is_void_v<Record>) {
            rule(call, engine::Json::Read<Request>(request)...);
            return Answer();
          } else {
            Record record = rule(call, engine::Json::Read<Request>(request)...);
            return Answer{&engine::TypeOf<Record>(), engine::Json::Write(record, engine::Absent::LeaveOut)};
          }
        }) {}

  const std::string Path;
  const ActionOptions Options;
  const engine::TypeInfo* const RequestType;  // null: there is no record
  const std::function<Answer(Call&, std::string_view request)> Run;
};

// What a feature answers. Its source file holds one static table, and that is all it takes.
class ActionTable {
public:
  ActionTable(std::initializer_list<Action> actions);

  // Null for a path that no feature answers.
  static const Action* Find(std::string_view path);
  // In the order of their paths.
  static std::vector<const Action*> All();
};

}  // namespace server
