#pragma once
#include <memory>
#include <new>

namespace engine {

namespace detail {

// A Rec without its type; all of them have this layout. There are hundreds of record types, and a shared pointer of
// its own for each would be most of what the compiler has to do.
class AnyRec {
public:
  bool Has() const { return Record != nullptr; }
  void Reset() { Record.reset(); }
  const void* Identity() const { return Record.get(); }
  // Record and count in one allocation.
  void* Make(size_t size, void (*construct)(void* place), void (*destroy)(void* record));

  std::shared_ptr<void> Record;
};

}  // namespace detail

// A shared server record. Copies share it; reading an absent one reads an empty record.
template <class T>
class Rec : private detail::AnyRec {
public:
  static Rec New() {
    Rec rec;
    rec.Edit();
    return rec;
  }
  static Rec New(T value) {
    Rec rec;
    rec.Edit() = std::move(value);
    return rec;
  }

  using AnyRec::Has;
  using AnyRec::Identity;
  using AnyRec::Reset;
  const T* operator->() const { return Has() ? static_cast<const T*>(Identity()) : &Empty(); }
  const T& operator*() const { return *operator->(); }
  // Writes, and makes the record when it is absent.
  T& Edit() { return *static_cast<T*>(Has() ? Record.get() : Make(sizeof(T), &Construct, &Destroy)); }
  bool operator==(const Rec& other) const { return Identity() == other.Identity(); }
  // Shares a T that was made elsewhere.
  void Adopt(std::shared_ptr<void> record) { Record = std::move(record); }
  const std::shared_ptr<void>& Holder() const { return Record; }

private:
  static void Construct(void* place) { new (place) T(); }
  static void Destroy(void* record) { static_cast<T*>(record)->~T(); }
  static const T& Empty() {
    static const T empty{};
    return empty;
  }
};

}  // namespace engine
