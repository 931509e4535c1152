#pragma once
#include <optional>
#include <string>
#include <vector>

#include "game/net/records/Kinds.h"
#include "server/core/player/Counters.h"
#include "server/core/tables/Thing.h"

namespace server {

// Which cards a machine shows off. The one of the week is also drawn more often, and ends with the week.
enum class PickupKind { None, OfWeek, AllOfTop };
ENUM_NAMES(PickupKind, None, OfWeek, AllOfTop)

struct MachineRow {
  int Id = 0;  // the gacha kind
  std::string MachineId, Title;
  PickupKind Pickups = PickupKind::None;
  std::optional<Thing> ExchangeItem;  // comes with each draw
  int ExchangeShop = 0;               // its kind
  std::string Effect;                 // around the pickups
  std::string Badge, Ribbon;
  std::string Introduction;
  FIELDS(Id, MachineId, Title, Pickups, ExchangeItem, ExchangeShop, Effect, Badge, Ribbon, Introduction)
};

struct DrawButtonRow {
  int Machine = 0;
  std::string ButtonId;
  int Draws = 1;
  Thing Price;
  RarityKind LastAtLeast = RarityKind::N;  // of its last draw
  int Limit = 0;                           // presses; 0: none
  Period Per = Period::Ever;
  std::string Badge, Catchphrase;

  std::string CounterName() const { return "gacha:" + std::to_string(Machine) + ":" + ButtonId; }
  bool IsUsedUp(Call& call) const { return Limit > 0 && CountOf(call, CounterName(), Per) >= Limit; }
  void Check(const Catalogue& catalogue) const;
  FIELDS(Machine, ButtonId, Draws, Price, LastAtLeast, Limit, Per, Badge, Catchphrase)
};

// What one draw chooses from: first a rarity, then a card of it. The published odds are read from the same weights.
struct DrawPool {
  struct Entry {
    const CardRow* Card = nullptr;
    int Weight = 0;
  };
  struct Group {
    RarityKind Rarity{};
    int Weight = 0;
    std::vector<Entry> Entries;
  };

  // The weights of lower rarities go to the least one. The favoured card takes half of its rarity's share.
  DrawPool(const Catalogue& catalogue, RarityKind least, const CardRow* favoured);

  const CardRow& Draw(Dice& dice) const;
  double PercentOf(const Group& group) const;
  double PercentOf(const Group& group, const Entry& entry) const;

  std::vector<Group> Groups;  // the rarest first
};

// A machine as it runs now.
class Machine {
public:
  Machine(Call& call, const MachineRow& row);
  // Refuses one that does not run as out of term.
  static Machine Running(Call& call, int kindId, const std::string& machineId);

  const MachineRow& Row;
  std::vector<const DrawButtonRow*> Buttons;
  std::vector<const CardRow*> Pickups;

  bool IsWeekly() const { return Row.Pickups == PickupKind::OfWeek; }
  DrawPool Pool(RarityKind least = RarityKind::N) const;
  // Its buttons bear it as their group, so that one of last week's cannot draw for this week's card.
  std::string Term() const;
  // The end of the names of its pictures.
  std::string PictureId() const;

private:
  Call& _call;
};

// The UR that this week's machine favours and the seals buy.
const CardRow& PickupCardOf(Call& call);

}  // namespace server
