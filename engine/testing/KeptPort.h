#pragma once

namespace engine {

// A free port of this machine that nobody else is given until this ends, also while its server rests.
class KeptPort {
public:
  KeptPort();
  ~KeptPort();
  KeptPort(const KeptPort&) = delete;

  int Number() const { return _number; }

private:
  int _socket;
  int _number;
};

}  // namespace engine
