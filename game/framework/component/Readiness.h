#pragma once
#include "engine/stream/Subject.h"

// What others wait for. Each class says itself when it is ready; nothing adds up the readiness of its parts.
class Readiness {
public:
  virtual ~Readiness() = default;

  virtual bool IsReady() const { return _isReady.Value(); }
  virtual void SetIsReady(bool isReady) { _isReady.Next(isReady); }
  // One true, at once when it is ready, then the end.
  virtual engine::Stream<bool> IsReadyAsObservable() const {
    return _isReady.Where([](bool isReady) { return isReady; }).First();
  }

private:
  engine::BehaviourSubject<bool> _isReady{false};
};
