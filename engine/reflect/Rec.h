#pragma once
#include <memory>

namespace engine {

// A shared server record. Copies share it; reading an absent one reads an empty record.
template <class T>
class Rec {
public:
  Rec() = default;
  static Rec New() {
    Rec rec;
    rec._record = std::make_shared<T>();
    return rec;
  }
  static Rec New(T value) {
    Rec rec;
    rec._record = std::make_shared<T>(std::move(value));
    return rec;
  }

  bool Has() const { return _record != nullptr; }
  const T* operator->() const { return _record ? _record.get() : &Empty(); }
  const T& operator*() const { return *operator->(); }
  // Writes, and makes the record when it is absent.
  T& Edit() {
    if (!_record) _record = std::make_shared<T>();
    return *_record;
  }
  void Reset() { _record.reset(); }
  bool operator==(const Rec&) const = default;
  const void* Identity() const { return _record.get(); }
  const std::shared_ptr<T>& Holder() const { return _record; }
  void Adopt(std::shared_ptr<T> record) { _record = std::move(record); }

private:
  static const T& Empty() {
    static const T empty{};
    return empty;
  }
  std::shared_ptr<T> _record;
};

}  // namespace engine
