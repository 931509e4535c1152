#pragma once
#include "game/net/records/fwd.h"

namespace server {

// Rules are written in the records of the protocol.
using namespace CorvaneServer;

class Call;
class Catalogue;
class Dice;
class Store;
class World;
struct CardRow;
struct OwnedCard;
struct OwnedRune;
struct Scenario;
struct Thing;

}  // namespace server
