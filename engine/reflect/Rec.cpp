/*
 * Makes shared records whose type is known only by a size and two functions, and fills in the
 * TypeInfo functions that are the same for every Rec. Keeper, reference counts and record share
 * one block of memory.
 */
#include "engine/reflect/Rec.h"

#include <cstddef>

#include "engine/reflect/Fields.h"

namespace engine::detail {
namespace {

// Record stays null until construction has succeeded, so a constructor that throws leads to no
// destruction.
struct RecordKeeper {
  ~RecordKeeper() {
    if (Record) Destroy(Record);
  }
  void* Record = nullptr;
  void (*Destroy)(void*) = nullptr;
};

// Leaves room for the record behind what it is asked for.
template <class T>
struct TailAllocator {
  using value_type = T;

  // The tail pointer survives the conversion to the type that allocate_shared really allocates.
  TailAllocator(size_t size, void** tail) : Size(size), Tail(tail) {}
  template <class U>
  TailAllocator(const TailAllocator<U>& other) : Size(other.Size), Tail(other.Tail) {}

  T* allocate(size_t count) {
    constexpr size_t step = alignof(std::max_align_t);
    // Rounds up so the record starts aligned: 40 bytes with a step of 16 become 48.
    size_t head = (count * sizeof(T) + step - 1) / step * step;
    char* memory = static_cast<char*>(::operator new(head + Size));
    *Tail = memory + head;
    return reinterpret_cast<T*>(memory);
  }
  void deallocate(T* memory, size_t) { ::operator delete(memory); }

  size_t Size;
  void** Tail;
};

}  // namespace

void* AnyRec::Make(size_t size, void (*construct)(void*), void (*destroy)(void*)) {
  void* place = nullptr;
  auto keeper = std::allocate_shared<RecordKeeper>(TailAllocator<RecordKeeper>(size, &place));
  construct(place);
  keeper->Record = place;
  keeper->Destroy = destroy;
  // Points to the record but owns the keeper.
  Record = std::shared_ptr<void>(std::move(keeper), place);
  return place;
}

void FillSharedType(TypeInfo& type) {
  type.Kind = ValueKind::Shared;
  type.Read = [](const void* rec) { return static_cast<const AnyRec*>(rec)->Identity(); };
  type.Reset = [](void* rec) { static_cast<AnyRec*>(rec)->Reset(); };
  type.Holder = [](const void* rec) { return static_cast<const AnyRec*>(rec)->Record; };
  type.Adopt = [](void* rec, const std::shared_ptr<void>& record) { static_cast<AnyRec*>(rec)->Record = record; };
}

}  // namespace engine::detail
