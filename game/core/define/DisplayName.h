#pragma once
#include <string>

#include "engine/math/Color.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {
enum class CharacterKind;

enum class OrvoSkillKind;

enum class OrvoSkillMasterKind;

enum class QuestDifficultyKind;

enum class QuestSelectorDayOfWeekKind;

enum class RarityKind;

enum class ShopGoodsResetKind;

enum class SkillKind;
}  // namespace CorvaneServer

// What the player reads for values of the server; "" for those that it does not know.
namespace Define {

const char* DisplayName(CorvaneServer::CharacterKind kind);
const char* DisplayFullName(CorvaneServer::CharacterKind kind);
const char* DisplayFullNameRoman(CorvaneServer::CharacterKind kind);
const char* DisplayName(CorvaneServer::RarityKind kind);
const char* DisplayName(CorvaneServer::SkillKind kind);
const char* DisplayName(CorvaneServer::OrvoSkillMasterKind kind);
const char* DisplayName(CorvaneServer::OrvoSkillKind kind);
const char* DisplayName(CorvaneServer::QuestDifficultyKind kind);
const char* DisplayName(CorvaneServer::QuestSelectorDayOfWeekKind kind);
// "{0}" stands for the limit.
const char* DisplayName(CorvaneServer::ShopGoodsResetKind kind);

engine::Color GetColor(CorvaneServer::QuestSelectorDayOfWeekKind kind);

// A player's epithet, made of up to three keywords.
std::string DisplayAka(const engine::Rec<CorvaneServer::UserProfileResponse>& userProfile);

}  // namespace Define
