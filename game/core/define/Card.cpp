/*
 * Turns the server's card and rune records into what the client shows: names and sort positions
 * for parameter keys, the whole-number bonus of a rune, and a shorter card record. The key
 * functions share one linear search over two constant tables, and a key that is not found gives an
 * empty name or the last position instead of an error. For a rune, each effect is first worked out
 * as fractions of the card's base parameters, then the effects are added up, and only the sum is
 * rounded. No state is kept between calls.
 */
#include "game/core/define/Card.h"

#include <cmath>

#include "engine/math/Numbers.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Runes.h"

namespace Define {

namespace Card {

namespace {

// Keyed by the bare parameter, such as "atk", while RuneNames takes parameter and value kind
// together, such as "atk_add". A key of one table is usually unknown to the other.
constexpr std::pair<const char*, const char*> ParameterNames[] = {
    {ParameterString::Mhp, "最大HP"},       {ParameterString::Atk, "攻撃"},        {ParameterString::Def, "防御"},
    {ParameterString::Agi, "速度"},         {ParameterString::Acc, "的中"},        {ParameterString::Res, "抵抗"},
    {ParameterString::Element, "サブ属性"}, {ParameterString::All, "全パラメータ"}};

// In the order of the rune lists.
constexpr std::pair<const char*, const char*> RuneNames[] = {
    {RuneEffectString::MhpRatio, "英気"}, {RuneEffectString::MhpAdd, "気力"},   {RuneEffectString::AtkRatio, "猛撃"},
    {RuneEffectString::AtkAdd, "勇猛"},   {RuneEffectString::DefRatio, "堅守"}, {RuneEffectString::DefAdd, "守備"},
    {RuneEffectString::Agi, "俊敏"},      {RuneEffectString::Acc, "精密"},      {RuneEffectString::Res, "拒絶"},
    {RuneEffectString::Element, "属性"},  {RuneEffectString::All, ""}};

// Compares the text, not the pointers, because the key is a string_view. Without a match the
// result is N, one past the last entry; callers rely on that.
template <size_t N>
int IndexIn(const std::pair<const char*, const char*> (&table)[N], std::string_view key) {
  size_t i = 0;
  while (i < N && table[i].first != key) i++;
  return static_cast<int>(i);
}

template <size_t N>
const char* NameIn(const std::pair<const char*, const char*> (&table)[N], std::string_view key) {
  // The index N of an unknown key must not reach the table, hence the bound check before the
  // access.
  size_t i = IndexIn(table, key);
  return i < N ? table[i].second : "";
}

// The product is a 32-bit number that may wrap around.
float Percent(int base, int value) { return static_cast<float>(base * value) / 100.0f; }

}  // namespace

const char* GetParameterString(std::string_view parameterKind) { return NameIn(ParameterNames, parameterKind); }
const char* GetRuneNameString(std::string_view parameterKind) { return NameIn(RuneNames, parameterKind); }
// The order of RuneNames is the sort order, so moving an entry re-sorts the lists. "mhp_ratio"
// gives 1, "all_ratio" 11 and an unknown key 12.
int GetParameterSortOrder(std::string_view parameterKind) { return IndexIn(RuneNames, parameterKind) + 1; }
// Looks at the ending only, so it accepts a joined key such as "atk_add" as well as the bare
// "add".
bool IsAdditionalRuneEffect(std::string_view effectKind) { return effectKind.ends_with(RuneValueKindString::Add); }

// Fills only the parameters that the effect touches and leaves the rest at 0. An element effect or
// an unknown kind therefore adds nothing.
ParameterFloat GetAdditionalParameterByRuneEffect(const Parameter& baseParameter,
                                                  const engine::Rec<CorvaneServer::RuneEffectResponse>& runeEffect) {
  ParameterFloat added;
  const std::string& kind = runeEffect->ParameterKind;
  int value = runeEffect->Value;
  auto addOrRatio = [&](int base) {
    // Every value kind other than "add" counts as a percentage: 12 on a base of 1234 gives 148.08,
    // while "add" gives 12.
    return runeEffect->ValueKind == RuneValueKindString::Add ? static_cast<float>(value) : Percent(base, value);
  };
  if (kind == ParameterString::Mhp) {
    added.Mhp = addOrRatio(baseParameter.Mhp);
  } else if (kind == ParameterString::Atk) {
    added.Atk = addOrRatio(baseParameter.Atk);
  } else if (kind == ParameterString::Def) {
    added.Def = addOrRatio(baseParameter.Def);
  } else if (kind == ParameterString::Agi) {
    // Agi, Acc and Res take the value as points whatever the value kind says; a "ratio" of 7 still
    // adds 7.
    added.Agi = static_cast<float>(value);
  } else if (kind == ParameterString::Acc) {
    added.Acc = static_cast<float>(value);
  } else if (kind == ParameterString::Res) {
    added.Res = static_cast<float>(value);
  } else if (kind == ParameterString::All) {
    // The reverse holds for "all": the value is a percentage of each base parameter, even when its
    // kind is "add".
    added = {Percent(baseParameter.Mhp, value), Percent(baseParameter.Atk, value), Percent(baseParameter.Def, value),
             Percent(baseParameter.Agi, value), Percent(baseParameter.Acc, value), Percent(baseParameter.Res, value)};
  }
  return added;
}

Parameter GetAdditionalParameter(const engine::Rec<CorvaneServer::CardUserCardResponse>& baseCard,
                                 const engine::Rec<CorvaneServer::RuneUserRuneResponse>& rune) {
  // The Base fields leave out what the card's present rune gives, so comparing runes does not
  // count one on top of another.
  Parameter base{baseCard->BaseMhp, baseCard->BaseAtk, baseCard->BaseDef,
                 baseCard->BaseAgi, baseCard->BaseAcc, baseCard->BaseRes};
  ParameterFloat main = GetAdditionalParameterByRuneEffect(base, rune->MainEffect);
  ParameterFloat sub;
  for (auto& effect : rune->SubEffectList) {
    ParameterFloat added = GetAdditionalParameterByRuneEffect(base, effect);
    sub = {sub.Mhp + added.Mhp, sub.Atk + added.Atk, sub.Def + added.Def,
           sub.Agi + added.Agi, sub.Acc + added.Acc, sub.Res + added.Res};
  }
  // Rounds up after main and sub effects are joined. Two effects of 0.5 give 1; rounding each of
  // them first would give 2.
  auto sum = [](float a, float b) { return engine::ToInt(std::ceil(a + b)); };
  return {sum(main.Mhp, sub.Mhp), sum(main.Atk, sub.Atk), sum(main.Def, sub.Def),
          sum(main.Agi, sub.Agi), sum(main.Acc, sub.Acc), sum(main.Res, sub.Res)};
}

}  // namespace Card

bool IsEmpty(const engine::Rec<CorvaneServer::RuneUserRuneResponse>& rune) {
  // Either missing field makes the slot empty, so a rune counts only with both an icon and an id.
  return rune->IconAssetName.empty() || rune->RuneId.empty();
}

engine::Rec<CorvaneServer::CardUserCardNoDetailResponse> ToNoDetail(
    const engine::Rec<CorvaneServer::CardUserCardResponse>& card) {
  // Copied field by field: a field later added to the summary keeps its default until it gets a
  // line here.
  CorvaneServer::CardUserCardNoDetailResponse summary;
  summary.ArousalCount = card->ArousalCount;
  summary.CardId = card->CardId;
  summary.CharacterKind = card->CharacterKind;
  summary.Costume3dId = card->Costume3dId;
  summary.Element = card->Element;
  summary.InFavorite = card->InFavorite;
  summary.InUnit = card->InUnit;
  summary.IsProtected = card->IsProtected;
  summary.Lv = card->Lv;
  summary.Name = card->Name;
  summary.Rarity = card->Rarity;
  summary.Role = card->Role;
  summary.ThumbnailAssetName = card->ThumbnailAssetName;
  summary.UserCardId = card->UserCardId;
  return engine::Rec<CorvaneServer::CardUserCardNoDetailResponse>::New(summary);
}

}  // namespace Define
