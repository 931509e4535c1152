#pragma once
#include "game/card/fwd.h"
#include "game/net/records/Kinds.h"

// How the numbers of a card are written.
namespace CardText {

// "35/60"
std::string Level(const CardRecord& card);
// "/60"
std::string MaxLevel(const CardRecord& card);
// "12.3%", at the highest level "--%"
std::string ExpPercent(const CardRecord& card);
// As the player reads it: a limit-break skill counts the limit breaks.
int ShownLevel(const SkillRecord& skill);
// What stands before that number.
const char* LevelLabel(CorvaneServer::SkillKind kind);
// A line for each level but the first.
std::string ListSkillLevels(const SkillRecord& skill);
// "ユニット\nお気に入り\n設定中", why it cannot be given away; "" for one that can.
std::string Uses(const CardRecord& card, bool withProtection);
// Of the server's table of texts for cards.
std::string Get(std::string_view key);

}  // namespace CardText
