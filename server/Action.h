#pragma once
#include <functional>
#include <initializer_list>
#include <string>
#include <string_view>

#include "engine/files/Json.h"
#include "game/net/records/fwd.h"

namespace server {

// Rules are written in the records of the protocol.
using namespace CorvaneServer;

struct Call;

// A path of the protocol and the rule behind it: a function `Answer Rule(Call&, const Request&)`. Without an answer
// record it returns void, without a request record it takes the call alone.
class Action {
public:
  template <class Answer, class... Request>
  Action(std::string path, Answer (*rule)(Call&, const Request&...))
      : Path(std::move(path)), Run([rule](Call& call, std::string_view request, Response& answer) {
          if constexpr (std::is_void_v<Answer>) {
            rule(call, engine::Json::Read<Request>(request)...);
          } else {
            *static_cast<Rec<Answer>*>(FindMember(answer, engine::TypeOf<Rec<Answer>>())) =
                Rec<Answer>::New(rule(call, engine::Json::Read<Request>(request)...));
          }
        }) {}

  const std::string Path;
  const std::function<void(Call&, std::string_view request, Response& answer)> Run;

private:
  static void* FindMember(Response& answer, const engine::TypeInfo& type);
};

// What a feature answers. Its source file holds one static table, and that is all it takes.
class ActionTable {
public:
  ActionTable(std::initializer_list<Action> actions);

  // Null for a path that no feature answers.
  static const Action* Find(const std::string& path);
};

}  // namespace server
