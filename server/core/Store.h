#pragma once
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/files/Json.h"

namespace server {

class Database;

// All that changes in the world: any struct with FIELDS, by its type and a key. It needs no registering. It is stored
// under the name of its type, as JSON: a member that is added later reads as its default. What is renamed keeps its
// stored name, or every player loses it:
//   struct Wardrobe {
//     static constexpr const char* StoredAs = "CardBox";
//     FIELDS(AS(Cards, Dresses))
//   };
// stored_names.txt lists all names, and a test watches over them.
//
// References stay good until the action ends. What it has edited is then written in one transaction, or read back.
class Store {
public:
  template <class T>
  struct Entry {
    const std::string& Key;
    const T& Record;
  };

  // Throws std::runtime_error for a file that is damaged or in use.
  explicit Store(const std::string& file);
  ~Store();
  const std::string& File() const;

  // Null for a missing one.
  template <class T>
  const T* Find(std::string_view key) {
    return static_cast<const T*>(FindRecord(TypeOf<T>(), key));
  }
  // A missing one reads as a new T. A record that exists once in the world has no key.
  template <class T>
  const T& Get(std::string_view key = "") {
    return *static_cast<const T*>(GetRecord(TypeOf<T>(), key));
  }
  // Makes a missing one.
  template <class T>
  T& Edit(std::string_view key = "") {
    return *static_cast<T*>(EditRecord(TypeOf<T>(), key));
  }
  template <class T>
  void Erase(std::string_view key = "") {
    EraseRecord(TypeOf<T>(), key);
  }
  // In the order of the keys as texts: for (auto [teamId, team] : store.All<Team>()).
  template <class T>
  std::vector<Entry<T>> All() {
    std::vector<Entry<T>> entries;
    for (auto [key, record] : AllRecords(TypeOf<T>())) entries.push_back({*key, *static_cast<const T*>(record)});
    return entries;
  }
  // The next number of that series, unique in the world.
  int NextId(std::string_view series, int first = 1);

  // All that the program stores, used yet or not, by the stored name.
  static std::map<std::string, const engine::TypeInfo*> Types();

  // For who runs the actions. After a commit that throws, the caller rolls back.
  void EraseAll();
  void Commit();
  void RollBack();

private:
  struct RecordType {
    std::string Name;
    const engine::TypeInfo& Info;
    std::shared_ptr<void> (*Read)(std::string_view json);
    std::string (*Write)(const void* record);
  };
  struct Slot;
  struct Shelf;

  using TypeGetter = const RecordType& (*)();
  static std::vector<TypeGetter>& ListedTypes();
  static bool List(TypeGetter type);
  template <class T>
  static const RecordType& TypeOf() {
    (void)IsListed<T>;
    static const RecordType type{
        StoredName<T>(), engine::TypeOf<T>(),
        [](std::string_view json) -> std::shared_ptr<void> { return std::make_shared<T>(engine::Json::Read<T>(json)); },
        [](const void* record) {
          return engine::Json::Write(*static_cast<const T*>(record), engine::Absent::LeaveOut);
        }};
    return type;
  }
  // Set before the program begins.
  template <class T>
  inline static const bool IsListed = List(&TypeOf<T>);

  template <class T>
  static std::string StoredName() {
    if constexpr (requires { T::StoredAs; }) {
      return T::StoredAs;
    } else {
      return ShortName(engine::TypeName<T>());
    }
  }
  static std::string ShortName(std::string_view typeName);

  const void* FindRecord(const RecordType& type, std::string_view key);
  const void* GetRecord(const RecordType& type, std::string_view key);
  void* EditRecord(const RecordType& type, std::string_view key);
  void EraseRecord(const RecordType& type, std::string_view key);
  std::vector<std::pair<const std::string*, const void*>> AllRecords(const RecordType& type);

  void Verify(const Shelf& shelf, const engine::TypeInfo& type) const;
  Shelf& ShelfOf(std::string_view name);
  Shelf& ShelfOf(const RecordType& type);
  Slot& SlotOf(Shelf& shelf, std::string_view key);
  void Touch(Slot& slot);
  void EndAction();

  std::unique_ptr<Database> _database;
  std::map<std::string, std::unique_ptr<Shelf>, std::less<>> _shelves;
  std::vector<Slot*> _touched;
};

}  // namespace server
