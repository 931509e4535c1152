/*
 * Makes a fixed answer of 1000 cards with three skills each and carries it to and from JSON with
 * code that names each member. ReadByHand goes down from the answer to cards, skills and levels,
 * filling each record in place; WriteByHand goes the same way, with Put writing one key and its
 * value. A member added to a record has to be added to FIELDS, ReadByHand and WriteByHand alike,
 * in the same order, or the benchmarks' comparison of the two ways can fail.
 */
#pragma once
// An answer of 1 MB as the game server sends them, and the fastest way to read and write it: code for these records
// alone. Only for benchmarks.
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>
#include <simdjson.h>

#include <string>
#include <vector>

#include "engine/app/Comparison.h"
#include "engine/reflect/Fields.h"

namespace engine::bench {

// Held by cards and skills alike, so it is the record that occurs most: four times for each card.
struct Level {
  int Lv = 0, MaxLv = 0;
  float ExpPercent = 0;
  FIELDS(Lv, MaxLv, ExpPercent)
};
// MakeAnswer fills this by position, so the order of the members matters beyond the order in the
// text.
struct Skill {
  int SkillId = 0, SkillKind = 0;
  std::string Name, Description;
  Rec<Level> SkillLevel;
  FIELDS(SkillId, SkillKind, Name, Description, SkillLevel)
};
struct Card {
  int UserCardId = 0, CardId = 0;
  // ObtainedAt is plain text here, so neither way spends time on parsing dates.
  std::string Name, ThumbnailAssetName, ObtainedAt;
  int Rarity = 0, Element = 0, ArousalCount = 0;
  int BaseMhp = 0, BaseAtk = 0, BaseDef = 0, BaseAgi = 0, BaseAcc = 0, BaseRes = 0;
  bool IsProtected = false, InFavorite = false, InUnit = false;
  Rec<Level> CardLevel;
  std::vector<Rec<Skill>> SkillList;
  FIELDS(UserCardId, CardId, Name, ThumbnailAssetName, ObtainedAt, Rarity, Element, ArousalCount, BaseMhp, BaseAtk,
         BaseDef, BaseAgi, BaseAcc, BaseRes, IsProtected, InFavorite, InUnit, CardLevel, SkillList)
};
// The root of the text, and the only record here that is not held through Rec.
struct Answer {
  int Code = 0;
  std::vector<Rec<Card>> CardList;
  FIELDS(Code, CardList)
};

// Lv runs from 1 to 80 and ExpPercent from 0 to 0.999: for i = 85 they are 6 and 0.085.
inline Rec<Level> MakeLevel(int i) { return Rec<Level>::New({i % 80 + 1, 80, static_cast<float>(i % 1000) / 1000}); }

// Depends on nothing but the loop counters, so each call gives the same answer and the benchmarks
// can compare texts. ArousalCount, IsProtected and InFavorite keep their defaults.
inline Answer MakeAnswer() {
  // Japanese takes three bytes a character in UTF-8, so much of the text is not ASCII.
  const char* effects[] = {"敵全体の防御を下げる。", "味方一人の体力を回復する。", "次の攻撃の威力が上がる。"};
  Answer answer;
  for (int i = 0; i < 1000; i++) {
    Card card;
    card.UserCardId = 100000 + i;
    // 7 and 3000 share no factor, so the 1000 ids all differ: card 500 gets 3500 % 3000 = 500.
    card.CardId = i * 7 % 3000;
    card.Name = "星屑の歌姫";
    card.ThumbnailAssetName = "card-" + std::to_string(i) + "--small";
    card.ObtainedAt = "2024-05-01 12:34:56";
    card.Rarity = i % 4 + 1;
    card.Element = i % 5;
    card.BaseMhp = 12000 + i;
    card.BaseAtk = card.BaseDef = 3000 + i;
    card.BaseAgi = card.BaseAcc = card.BaseRes = 100 + i % 50;
    card.InUnit = i % 3 == 0;
    card.CardLevel = MakeLevel(i);
    for (int k = 0; k < 3; k++) {
      // The first half changes with the skill and the second with the card, which gives nine
      // descriptions in all.
      std::string text = std::string(effects[k]) + effects[i % 3];
      // Ids run on across the cards without a gap: skill 1 of card 2 is 7, and the last is 2999.
      card.SkillList.push_back(Rec<Skill>::New({i * 3 + k, k + 1, "黄昏の" + std::to_string(k), text, MakeLevel(k)}));
    }
    answer.CardList.push_back(Rec<Card>::New(std::move(card)));
  }
  return answer;
}

// By hand: members in the order of the records, as a program without descriptions would read them.
using simdjson::ondemand::object;

// Lookup by name goes on from the last member found, so asking in the order of the text never has
// to search again from the start. A missing member or a wrong kind throws simdjson_error; nothing
// is passed over as in Json::Read.
inline void ReadByHand(object from, Rec<Level>& to) {
  Level& level = to.Edit();
  level.Lv = static_cast<int>(int64_t(from["Lv"]));
  level.MaxLv = static_cast<int>(int64_t(from["MaxLv"]));
  // JSON numbers come as double, so this one is narrowed to float.
  level.ExpPercent = static_cast<float>(double(from["ExpPercent"]));
}

inline void ReadByHand(object from, Rec<Skill>& to) {
  Skill& skill = to.Edit();
  skill.SkillId = static_cast<int>(int64_t(from["SkillId"]));
  skill.SkillKind = static_cast<int>(int64_t(from["SkillKind"]));
  // The view points into the parser's buffer; the assignment copies it, so the record can outlive
  // the parser.
  skill.Name = std::string_view(from["Name"]);
  skill.Description = std::string_view(from["Description"]);
  ReadByHand(from["SkillLevel"].get_object(), skill.SkillLevel);
}

inline void ReadByHand(object from, Rec<Card>& to) {
  Card& card = to.Edit();
  // Shortens the lookup and the cast. It uses the one object by reference, so the calls below go
  // forward through the same text.
  auto whole = [&](const char* name, int& place) { place = static_cast<int>(int64_t(from[name])); };
  whole("UserCardId", card.UserCardId);
  whole("CardId", card.CardId);
  card.Name = std::string_view(from["Name"]);
  card.ThumbnailAssetName = std::string_view(from["ThumbnailAssetName"]);
  card.ObtainedAt = std::string_view(from["ObtainedAt"]);
  whole("Rarity", card.Rarity);
  whole("Element", card.Element);
  whole("ArousalCount", card.ArousalCount);
  whole("BaseMhp", card.BaseMhp);
  whole("BaseAtk", card.BaseAtk);
  whole("BaseDef", card.BaseDef);
  whole("BaseAgi", card.BaseAgi);
  whole("BaseAcc", card.BaseAcc);
  whole("BaseRes", card.BaseRes);
  card.IsProtected = from["IsProtected"];
  card.InFavorite = from["InFavorite"];
  card.InUnit = from["InUnit"];
  ReadByHand(from["CardLevel"].get_object(), card.CardLevel);
  // The new, empty Rec is filled where it lies in the list, so no record is moved afterwards.
  for (object skill : from["SkillList"].get_array()) ReadByHand(skill, card.SkillList.emplace_back());
}

inline Answer ReadByHand(simdjson::ondemand::parser& parser, const simdjson::padded_string& text) {
  Answer answer;
  // Has to live until the last card is read, since the objects taken from it read on through it.
  auto document = parser.iterate(text);
  object from = document.get_object();
  answer.Code = static_cast<int>(int64_t(from["Code"]));
  for (object card : from["CardList"].get_array()) ReadByHand(card, answer.CardList.emplace_back());
  return answer;
}

using Writer = rapidjson::Writer<rapidjson::StringBuffer>;

inline void Put(Writer& out, std::string_view name, int value) {
  out.Key(name.data(), name.size());
  out.Int(value);
}
// The value must be a std::string: a bare literal would pick the overload for bool, because a
// pointer turns into bool before it turns into a string.
inline void Put(Writer& out, std::string_view name, const std::string& value) {
  out.Key(name.data(), name.size());
  out.String(value.data(), value.size());
}
inline void Put(Writer& out, std::string_view name, bool value) {
  out.Key(name.data(), name.size());
  out.Bool(value);
}
// Has no overload for float, so ExpPercent is written out below.
inline void Put(Writer& out, std::string_view name, const Rec<Level>& level) {
  out.Key(name.data(), name.size());
  out.StartObject();
  Put(out, "Lv", level->Lv);
  Put(out, "MaxLv", level->MaxLv);
  out.Key("ExpPercent");
  // The float is widened, so 0.1f comes out as 0.10000000149011612. Reading narrows it to the same
  // float, which is why the benchmark compares records read back and not this text.
  out.Double(level->ExpPercent);
  out.EndObject();
}

inline void WriteByHand(Writer& out, const Rec<Skill>& skill) {
  out.StartObject();
  Put(out, "SkillId", skill->SkillId);
  Put(out, "SkillKind", skill->SkillKind);
  Put(out, "Name", skill->Name);
  Put(out, "Description", skill->Description);
  Put(out, "SkillLevel", skill->SkillLevel);
  out.EndObject();
}

// The members follow the order of ReadByHand, which lets its lookups go straight through a text
// written here.
inline void WriteByHand(Writer& out, const Rec<Card>& card) {
  out.StartObject();
  Put(out, "UserCardId", card->UserCardId);
  Put(out, "CardId", card->CardId);
  Put(out, "Name", card->Name);
  Put(out, "ThumbnailAssetName", card->ThumbnailAssetName);
  Put(out, "ObtainedAt", card->ObtainedAt);
  Put(out, "Rarity", card->Rarity);
  Put(out, "Element", card->Element);
  Put(out, "ArousalCount", card->ArousalCount);
  Put(out, "BaseMhp", card->BaseMhp);
  Put(out, "BaseAtk", card->BaseAtk);
  Put(out, "BaseDef", card->BaseDef);
  Put(out, "BaseAgi", card->BaseAgi);
  Put(out, "BaseAcc", card->BaseAcc);
  Put(out, "BaseRes", card->BaseRes);
  Put(out, "IsProtected", card->IsProtected);
  Put(out, "InFavorite", card->InFavorite);
  Put(out, "InUnit", card->InUnit);
  Put(out, "CardLevel", card->CardLevel);
  out.Key("SkillList");
  out.StartArray();
  for (auto& skill : card->SkillList) WriteByHand(out, skill);
  out.EndArray();
  out.EndObject();
}

// Adds to what the buffer holds, so the caller clears it between two answers. The writer is new
// each time because it keeps track of one root value.
inline void WriteByHand(rapidjson::StringBuffer& buffer, const Answer& answer) {
  Writer out(buffer);
  out.StartObject();
  Put(out, "Code", answer.Code);
  out.Key("CardList");
  out.StartArray();
  for (auto& card : answer.CardList) WriteByHand(out, card);
  out.EndArray();
  out.EndObject();
}

}  // namespace engine::bench
