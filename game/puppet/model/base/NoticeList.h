#pragma once
#include <vector>

#include "engine/stream/Stream.h"

namespace Corvane::Core3d {

// Callbacks that are called in the order in which they came. They may change the list meanwhile.
template <class... A>
class NoticeList {
public:
  // Gives the ticket for Remove.
  int Add(engine::CallbackOf<A...> callback) {
    if (callback) _entries.push_back({_lastTicket + 1, std::move(callback)});
    return ++_lastTicket;
  }
  void Remove(int ticket) {
    std::erase_if(_entries, [&](const Entry& entry) { return entry.Ticket == ticket; });
  }
  void Clear() { _entries.clear(); }

  void Call(A... values) const {
    for (const Entry& entry : std::vector(_entries)) entry.Callback(values...);
  }
  // Empties the list first: who is added by a callback waits for the next time.
  void CallOnce(A... values) {
    for (const Entry& entry : std::exchange(_entries, {})) entry.Callback(values...);
  }

private:
  struct Entry {
    int Ticket;
    engine::CallbackOf<A...> Callback;
  };

  std::vector<Entry> _entries;
  int _lastTicket = 0;
};

}  // namespace Corvane::Core3d
