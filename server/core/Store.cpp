/*
 * Keeps the records of a database file in memory as JSON texts and makes an object of one only at
 * its first use. A shelf holds the slots of one stored name. Slots that an action edits, erases or
 * reads while missing are touched. Commit writes those whose text has changed, RollBack returns to
 * the saved texts, and both then clear away the slots that do not exist.
 */
#include "server/core/Store.h"

#include <algorithm>
#include <stdexcept>

#include "engine/files/JsonShape.h"
#include "engine/files/KeptFile.h"
#include "engine/files/Log.h"
#include "server/core/Database.h"

namespace server {

namespace {

constexpr std::string_view NewRecord = "{}";

struct IdSeries {
  int Last = 0;
  FIELDS(Last)
};

}  // namespace

// Exists and Record are the state within the action, Saved is that of the file. They may differ
// until Commit or RollBack brings them together.
struct Store::Slot {
  void* Open();
  void Renew();

  Store::Shelf* Shelf = nullptr;
  const std::string* Key = nullptr;
  std::string Saved;             // as the file has it; empty: not there
  std::shared_ptr<void> Record;  // read at its first use
  bool Exists = false;
  bool IsTouched = false;
};

struct Store::Shelf {
  std::string Name;
  const RecordType* Type = nullptr;  // known from its first use
  std::map<std::string, Slot, std::less<>> Slots;
};

void* Store::Slot::Open() {
  // An erased record still has its Saved text, so Exists decides: edited again, it starts from {}
  // and not from what it was.
  if (!Record) Record = Shelf->Type->Read(Exists && !Saved.empty() ? Saved : NewRecord);
  return Record.get();
}

// In its place: a rule may still hold a reference.
void Store::Slot::Renew() {
  // A record that was never opened has nothing to reset, and its shelf may not have a Type yet.
  if (Record) Shelf->Type->Info.Copy(Record.get(), Shelf->Type->Read(NewRecord).get());
  Exists = false;
}

Store::Store(const std::string& file) : _database(std::make_unique<Database>(file)) {
  _database->ReadAll([this](const Database::Row& row) {
    Slot& slot = SlotOf(ShelfOf(row.Type), row.Key);
    slot.Saved = row.Json;
    slot.Exists = true;
  });
  // The rows were filed by name alone, so no shelf has its Type yet; the shapes to check against
  // come from the listed types.
  auto types = Types();
  for (auto& [name, shelf] : _shelves) {
    auto type = types.find(name);
    if (type == types.end()) {
      engine::Log::Warning(file + " holds records that nobody reads: " + name);
    } else {
      Verify(*shelf, *type->second);
    }
  }
}

// What has another shape would read as empty, and the next change would write that down.
void Store::Verify(const Shelf& shelf, const engine::TypeInfo& type) const {
  for (auto& [key, slot] : shelf.Slots) {
    std::string misfit = engine::MisfitIn(engine::Json::Read<engine::JsonValue>(slot.Saved), type);
    if (misfit.empty()) continue;
    throw engine::KeptFileError(File(), "is damaged and stays as it is: the record " + shelf.Name + " " + key +
                                            " has an odd value in " + misfit);
  }
}

Store::~Store() = default;
const std::string& Store::File() const { return _database->File(); }

int Store::NextId(std::string_view series, int first) {
  int& last = Edit<IdSeries>(series).Last;
  // With first at 5, a new series gives max(0 + 1, 5) = 5, then 6. The count is a record like
  // others, so a rollback takes the number back.
  return last = std::max(last + 1, first);
}

std::vector<Store::TypeGetter>& Store::ListedTypes() {
  // Inside a function, so that it exists whenever List is called while globals are still being set
  // up.
  static std::vector<TypeGetter> types;
  return types;
}

bool Store::List(TypeGetter type) {
  ListedTypes().push_back(type);
  return true;
}

std::map<std::string, const engine::TypeInfo*> Store::Types() {
  std::map<std::string, const engine::TypeInfo*> types;
  for (TypeGetter type : ListedTypes()) types.emplace(type().Name, &type().Info);
  return types;
}

// Without "server::" and "(anonymous namespace)::".
std::string Store::ShortName(std::string_view typeName) {
  std::string name(typeName);
  for (std::string_view part : {"server::", "(anonymous namespace)::"}) {
    for (size_t at; (at = name.find(part)) != name.npos;) name.erase(at, part.size());
  }
  return name;
}

const void* Store::FindRecord(const RecordType& type, std::string_view key) {
  auto& slots = ShelfOf(type).Slots;
  auto found = slots.find(key);
  return found != slots.end() && found->second.Exists ? found->second.Open() : nullptr;
}

const void* Store::GetRecord(const RecordType& type, std::string_view key) {
  Slot& slot = SlotOf(ShelfOf(type), key);
  if (!slot.Exists) Touch(slot);  // so that it is cleared away
  return slot.Open();
}

void* Store::EditRecord(const RecordType& type, std::string_view key) {
  Slot& slot = SlotOf(ShelfOf(type), key);
  Touch(slot);
  // Opened before Exists is set, or an erased record would be read back from its Saved text.
  void* record = slot.Open();
  slot.Exists = true;
  return record;
}

void Store::EraseRecord(const RecordType& type, std::string_view key) {
  Slot& slot = SlotOf(ShelfOf(type), key);
  Touch(slot);
  slot.Renew();
}

std::vector<std::pair<const std::string*, const void*>> Store::AllRecords(const RecordType& type) {
  std::vector<std::pair<const std::string*, const void*>> records;
  for (auto& [key, slot] : ShelfOf(type).Slots) {
    if (slot.Exists) records.emplace_back(&key, slot.Open());
  }
  return records;
}

void Store::EraseAll() {
  for (auto& [name, shelf] : _shelves) {
    for (auto& [key, slot] : shelf->Slots) {
      Touch(slot);
      slot.Renew();
    }
  }
}

void Store::Commit() {
  std::vector<std::string> texts(_touched.size());
  std::vector<Database::Row> changes;
  for (size_t i = 0; i < _touched.size(); i++) {
    Slot& slot = *_touched[i];
    // Otherwise the text stays empty. For an erased record that differs from Saved and goes into
    // the changes; for one that was missing and only read, both are empty and nothing is written.
    if (slot.Exists) texts[i] = slot.Shelf->Type->Write(slot.Open());
    if (texts[i] != slot.Saved) changes.push_back({slot.Shelf->Name, *slot.Key, texts[i]});
  }
  if (!changes.empty()) _database->Write(changes);
  // Only after Write has succeeded: if it throws, Saved still has the old texts and RollBack can
  // return to them.
  for (size_t i = 0; i < _touched.size(); i++) _touched[i]->Saved = std::move(texts[i]);
  EndAction();
}

void Store::RollBack() {
  for (Slot* slot : _touched) {
    // The next use reads Saved again. References to the record end here.
    slot->Record.reset();
    slot->Exists = !slot->Saved.empty();
  }
  EndAction();
}

void Store::EndAction() {
  for (Slot* slot : _touched) {
    slot->IsTouched = false;
    auto& slots = slot->Shelf->Slots;
    if (!slot->Exists) slots.erase(slots.find(*slot->Key));
  }
  _touched.clear();
}

Store::Shelf& Store::ShelfOf(std::string_view name) {
  auto found = _shelves.find(name);
  if (found == _shelves.end()) found = _shelves.emplace(name, std::make_unique<Shelf>(std::string(name))).first;
  return *found->second;
}

Store::Shelf& Store::ShelfOf(const RecordType& type) {
  Shelf& shelf = ShelfOf(type.Name);
  // Two source files may each have a type of the same name in their anonymous namespace, and
  // ShortName makes them equal. Without this, one would be opened as the other.
  if (shelf.Type && shelf.Type != &type) throw std::logic_error("two stored records are named " + type.Name);
  shelf.Type = &type;
  return shelf;
}

Store::Slot& Store::SlotOf(Shelf& shelf, std::string_view key) {
  auto found = shelf.Slots.find(key);
  if (found == shelf.Slots.end()) {
    found = shelf.Slots.emplace(key, Slot{.Shelf = &shelf}).first;
    // Points at the map's own key, which stays in place while other slots come and go.
    found->second.Key = &found->first;
  }
  return found->second;
}

void Store::Touch(Slot& slot) {
  // Each slot goes in once: EndAction frees those that do not exist, and a second pointer to one
  // would dangle.
  if (!std::exchange(slot.IsTouched, true)) _touched.push_back(&slot);
}

}  // namespace server
