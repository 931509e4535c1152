#pragma once
#include <string_view>

#include "engine/fwd.h"
#include "engine/reflect/Enum.h"
#include "game/net/records/fwd.h"

namespace Define {

namespace Card {

// Seconds of its first clip, 0 without one.
float GetAnimationClipLength(const engine::Animator& animator);

struct Parameter {
  int Mhp = 0;
  int Atk = 0;
  int Def = 0;
  int Agi = 0;
  int Acc = 0;
  int Res = 0;
  int Total() const { return Mhp + Atk + Def + Agi + Acc + Res; }
  bool operator==(const Parameter&) const = default;
};

// What one effect of a rune adds, before rounding.
struct ParameterFloat {
  float Mhp = 0;
  float Atk = 0;
  float Def = 0;
  float Agi = 0;
  float Acc = 0;
  float Res = 0;
};

namespace ParameterString {
inline constexpr const char* Mhp = "mhp";
inline constexpr const char* Atk = "atk";
inline constexpr const char* Def = "def";
inline constexpr const char* Agi = "agi";
inline constexpr const char* Acc = "acc";
inline constexpr const char* Res = "res";
inline constexpr const char* Element = "element";
inline constexpr const char* All = "all";
}  // namespace ParameterString

// A parameter and a kind of value.
namespace RuneEffectString {
inline constexpr const char* MhpRatio = "mhp_ratio";
inline constexpr const char* MhpAdd = "mhp_add";
inline constexpr const char* AtkRatio = "atk_ratio";
inline constexpr const char* AtkAdd = "atk_add";
inline constexpr const char* DefRatio = "def_ratio";
inline constexpr const char* DefAdd = "def_add";
inline constexpr const char* Agi = "agi_add";
inline constexpr const char* Acc = "acc_add";
inline constexpr const char* Res = "res_add";
inline constexpr const char* Element = "element_element";
inline constexpr const char* All = "all_ratio";
}  // namespace RuneEffectString

namespace RuneValueKindString {
inline constexpr const char* Add = "add";
inline constexpr const char* Ratio = "ratio";
inline constexpr const char* Element = "element";
}  // namespace RuneValueKindString

inline constexpr const char* SkillLvToolTipHeader = "スキルLVアップボーナス";
inline constexpr const char* ArousalSkillLvToolTipHeader = "限界突破ボーナス";
inline constexpr int ArousalMax = 4;                       // limit breaks of a card
inline constexpr int LevelByArousal = 5;                   // levels that each of them adds to the highest level
inline constexpr float ArousalFlashInterval = 0.08f;       // seconds from one icon to the next
inline constexpr float UnitSubCardCorrectionValue = 0.2f;  // share of a sub card's parameters that its unit gets
inline constexpr float UnitSubCardBonusValue = 0.05f;      // more for the same character, and for a matching element
inline constexpr int ExchangeLimitCount = 20;              // cards, or runes, in one dismantling

namespace ResetErrorString {
inline constexpr const char* AlreadyReset = "既にリセットを実行済みのドレスのため、\nリセットできません。";
inline constexpr const char* NoReturnItem =
    "ドレスLV、スキルLVが全て1であり、\n一度も限界突破していないドレスのため、\nリセットできません。";
inline constexpr const char* CardGetTimeExpired =
    "リセット対象にならない期間に\n獲得したドレスのため、\nリセットできません。";
inline constexpr const char* ResetScheduleExpired = "リセット可能期限を過ぎているため、\nリセットできません。";
inline constexpr const char* UnknownError = "このドレスはリセットできません。";
}  // namespace ResetErrorString

// Names of a parameter key and of a rune effect key, "" for another key.
const char* GetParameterString(std::string_view parameterKind);
const char* GetRuneNameString(std::string_view parameterKind);
// Of a rune effect key, from 1; unknown ones come last.
int GetParameterSortOrder(std::string_view parameterKind);
bool IsAdditionalRuneEffect(std::string_view effectKind);

ParameterFloat GetAdditionalParameterByRuneEffect(const Parameter& baseParameter,
                                                  const engine::Rec<CorvaneServer::RuneEffectResponse>& runeEffect);
// What a whole rune adds to the card's base parameters.
Parameter GetAdditionalParameter(const engine::Rec<CorvaneServer::CardUserCardResponse>& baseCard,
                                 const engine::Rec<CorvaneServer::RuneUserRuneResponse>& rune);

}  // namespace Card

// An empty rune slot.
bool IsEmpty(const engine::Rec<CorvaneServer::RuneUserRuneResponse>& rune);
engine::Rec<CorvaneServer::CardUserCardNoDetailResponse> ToNoDetail(
    const engine::Rec<CorvaneServer::CardUserCardResponse>& card);

namespace Unit {
inline constexpr int MaxDescriptionCount = 12;
}  // namespace Unit

namespace CardContainer {

namespace Const {
inline constexpr int MaxSelectableCard = 100;  // in one move into or out of the storage
}  // namespace Const

namespace TransitionCode {
inline constexpr const char* CardContainer = "cardContainer";
}  // namespace TransitionCode

namespace DisableInfoText {
inline constexpr const char* AlreadyFullForPush = "すでに倉庫がいっぱいのため、移動できません。";
inline constexpr const char* AlreadyFullForPull = "すでに所持ドレスがいっぱいのため、移動できません。";
inline constexpr const char* SelectForPush = "倉庫に入れたいドレスを選択して下さい。";
inline constexpr const char* SelectForPull = "所持ドレスに戻したいドレスを選択して下さい。";
inline constexpr const char* CantMove = "これ以上\n移動\nできません";
}  // namespace DisableInfoText

}  // namespace CardContainer

// A skill board that this client does not show.
namespace AbilityBoard {

inline constexpr const char* StartCellId = "999999";
inline constexpr const char* CellId = "position_id";
inline constexpr const char* TriggerCellId = "trigger_position_id";
inline constexpr const char* IsLocked = "is_locked";

namespace CellSprite {
inline constexpr const char* ResourcePath = "Skillboardicon/";
inline constexpr const char* PrefixName = "skillboardicon_";
inline constexpr const char* LockedSprite = "Skillboardicon/skillboardicon_lock";
inline constexpr const char* Bp = "Skillboardicon/skillboardicon_BP";
inline constexpr const char* Atk = "Skillboardicon/skillboardicon_atk";
inline constexpr const char* Def = "Skillboardicon/skillboardicon_def";
inline constexpr const char* Matk = "Skillboardicon/skillboardicon_matk";
inline constexpr const char* Mdef = "Skillboardicon/skillboardicon_mdef";
}  // namespace CellSprite

enum class CellSpriteKind { OpenAllowed = 1, Opened, Disabled };
ENUM_NAMES(CellSpriteKind, OpenAllowed, Opened, Disabled)

}  // namespace AbilityBoard

}  // namespace Define
