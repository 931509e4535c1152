/*
 * Checks the helpers of the Define namespace against small records built in memory, with no server
 * involved. Most tests fill a record through Edit, or build a plain struct and wrap it with New,
 * then compare one result with a value worked out by hand. Tables of cases are used where several
 * inputs share one rule. Some tests touch state shared by the whole process, namely the log, the
 * text tables and the settings, so they clear it before use or put it back afterwards.
 */
#include <gtest/gtest.h>

#include "engine/engine.h"
#include "engine/files/Config.h"
#include "engine/files/Resources.h"
#include "engine/testing/ExpectedErrors.h"
#include "game/core/ClientTextMaster.h"
#include "game/core/CorvaneMasterTable.h"
#include "game/core/TextManager.h"
#include "game/core/define/Card.h"
#include "game/core/define/Contact.h"
#include "game/core/define/Deck.h"
#include "game/core/define/DisplayName.h"
#include "game/core/define/Event.h"
#include "game/core/define/Framework.h"
#include "game/core/define/Gacha.h"
#include "game/core/define/Home.h"
#include "game/core/define/Mouko.h"
#include "game/core/define/Path.h"
#include "game/core/define/Sabbath.h"
#include "game/core/define/Shop.h"
#include "game/core/define/Team.h"
#include "game/net/records/Arena.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/net/records/Decks.h"
#include "game/net/records/Events.h"
#include "game/net/records/Gacha.h"
#include "game/net/records/Profiles.h"
#include "game/net/records/Runes.h"
#include "game/net/records/Shops.h"
#include "game/widgets/item/ClientMouko.h"

using namespace CorvaneServer;

namespace Corvane::Framework {
// Both constants are seen from inside the framework.
const std::string BothPaths = std::string(Define::Path::CsvRoot) + Define::Path::TextCsv;
}  // namespace Corvane::Framework

namespace {

// The joined path shows that both constants resolve by their Define names from inside another
// namespace that also ends in Framework.
TEST(DefineTest, TheFrameworkSeesBothConstants) { EXPECT_EQ(Corvane::Framework::BothPaths, "Csv/Text/"); }

// Builds one rune effect; the parameter and the value kind are passed apart, as the server sends
// them, not as a joined key.
Rec<RuneEffectResponse> Effect(const std::string& parameter, const std::string& value, int amount) {
  RuneEffectResponse effect;
  effect.ParameterKind = parameter;
  effect.ValueKind = value;
  effect.Value = amount;
  return Rec<RuneEffectResponse>::New(effect);
}

TEST(DefineTest, ARuneAddsToTheBaseParameters) {
  Rec<CardUserCardResponse> card;
  card.Edit().BaseMhp = 1000;
  card.Edit().BaseAtk = 1234;
  card.Edit().BaseAgi = 50;
  card.Edit().Atk = 9999;  // with the present rune: does not count
  struct Case {
    std::vector<Rec<RuneEffectResponse>> Effects;  // the main one first
    Define::Card::Parameter Added;
  };
  // The base values make each rule visible. "agi" with "ratio" still adds plain points, and "all"
  // with "add" still takes 1 percent: 10 of 1000, 12.34 rounded up to 13, and 0.5 rounded up to 1.
  // In the last case Mhp is 3 + 10 + 10 = 23 and Atk is 24.68, rounded up to 25.
  const Case cases[] = {
      {{Effect("atk", "ratio", 12)}, {.Atk = 149}},  // 148.08
      {{Effect("atk", "add", 12)}, {.Atk = 12}},
      {{Effect("agi", "ratio", 7)}, {.Agi = 7}},
      {{Effect("all", "add", 1)}, {.Mhp = 10, .Atk = 13, .Agi = 1}},
      {{Effect("element", "element", 5)}, {}},
      // 0.5 + 0.5: rounded once, not for each effect.
      {{Effect("mhp", "add", 3), Effect("agi", "add", 0), Effect("all", "ratio", 1), Effect("all", "ratio", 1)},
       {.Mhp = 23, .Atk = 25, .Agi = 1}},
  };
  for (const Case& c : cases) {
    SCOPED_TRACE(c.Effects[0]->ParameterKind + c.Effects[0]->ValueKind);
    Rec<RuneUserRuneResponse> rune;
    rune.Edit().MainEffect = c.Effects[0];
    // Everything after the first effect becomes a sub effect, so each case needs at least one
    // effect.
    rune.Edit().SubEffectList.assign(c.Effects.begin() + 1, c.Effects.end());
    EXPECT_EQ(Define::Card::GetAdditionalParameter(card, rune), c.Added);
  }
}

TEST(DefineTest, RuneKeys) {
  EXPECT_EQ(Define::Card::GetParameterSortOrder("mhp_ratio"), 1);
  EXPECT_EQ(Define::Card::GetParameterSortOrder("all_ratio"), 11);
  // "element" is a parameter key but not a rune effect key; the search runs past all 11 entries
  // and gives 12.
  EXPECT_EQ(Define::Card::GetParameterSortOrder("element"), 12);
  EXPECT_STREQ(Define::Card::GetRuneNameString("res_add"), "拒絶");
  // Here the empty name is the table's own entry, not the answer for an unknown key.
  EXPECT_STREQ(Define::Card::GetRuneNameString("all_ratio"), "");
  EXPECT_STREQ(Define::Card::GetParameterString("element"), "サブ属性");
  EXPECT_TRUE(Define::Card::IsAdditionalRuneEffect("atk_add"));
  EXPECT_FALSE(Define::Card::IsAdditionalRuneEffect("atk_ratio"));
  Rec<RuneUserRuneResponse> rune;
  // A fresh record lacks both fields. The next steps fill them one at a time to show that one
  // alone is not enough.
  EXPECT_TRUE(Define::IsEmpty(rune));
  rune.Edit().IconAssetName = "icon";
  EXPECT_TRUE(Define::IsEmpty(rune));
  rune.Edit().RuneId = "1";
  EXPECT_FALSE(Define::IsEmpty(rune));
}

Rec<SkillResponse> Skill(SkillKind kind, int level, int maxLevel) {
  SkillResponse skill;
  skill.SkillKind = kind;
  skill.Lv = level;
  skill.MaxLv = maxLevel;
  return Rec<SkillResponse>::New(skill);
}

// Makes a unit with a single card, so the slot number alone decides whether the unit has a main
// card.
Rec<DeckUnitResponse> Unit(int number, int slot, const CardUserCardResponse& card) {
  DeckUnitCardResponse entry;
  entry.UnitSlotNumber = slot;
  entry.Card = Rec<CardUserCardResponse>::New(card);
  DeckUnitResponse unit;
  unit.UnitNumber = number;
  unit.CardList = {Rec<DeckUnitCardResponse>::New(entry)};
  return Rec<DeckUnitResponse>::New(unit);
}

TEST(DefineTest, DeckPower) {
  CardUserCardResponse card;
  card.CardId = 1;
  card.Mhp = 1000;
  card.Atk = 2;
  card.Def = 3;
  card.Agi = 4;
  card.Acc = 5;
  card.Res = 6;
  // Each parameter has its own value, so a swapped coefficient changes the sum: 2 * 15, 3 * 15, 4
  // * 140, 5 * 100 and 6 * 100 on top of the hit points.
  const int parameters = 1000 + 30 + 45 + 560 + 500 + 600;
  EXPECT_EQ(Define::Deck::GetUnitDeckPower(Unit(1, 1, card)), parameters);  // no skills: no division by their levels
  // The limit breaks are set before the card has an Arousal skill, so the next check also shows
  // that they earn nothing without it.
  card.ArousalCount = 4;
  card.SkillList = {Skill(SkillKind::Command, 3, 10), Skill(SkillKind::Passive, 2, 5)};
  EXPECT_EQ(Define::Deck::GetUnitDeckPower(Unit(1, 1, card)), parameters + 16667);  // 5 of 15 levels, rounded up
  // Its level of 1 out of 1 must not move the skill score, which stays at 16667; only the 20000
  // for four limit breaks comes on top.
  card.SkillList.push_back(Skill(SkillKind::Arousal, 1, 1));
  EXPECT_EQ(Define::Deck::GetUnitDeckPower(Unit(1, 1, card)), parameters + 16667 + 20000);
  // The same card in the second unit loses the 20000 and keeps the rest.
  EXPECT_EQ(Define::Deck::GetUnitDeckPower(Unit(2, 1, card)), parameters + 16667);
  // A card outside slot 1 is no main card, so its parameters do not count either.
  EXPECT_EQ(Define::Deck::GetUnitDeckPower(Unit(1, 2, card)), 0);
  EXPECT_EQ(Define::Deck::GetUnitDeckPower({}), 0);
  Rec<DeckResponse> deck;
  deck.Edit().UnitList = {Unit(1, 1, card), Unit(2, 1, card)};
  // Both units count in full, but the limit break score enters once, through unit 1.
  EXPECT_EQ(Define::Deck::GetDeckPower(deck), 2 * (parameters + 16667) + 20000);
}

TEST(DefineTest, DeckNumbersAndNames) {
  EXPECT_EQ(Define::Deck::GetDisplayDeckNumber(8001, DeckKind::TeamRaid), 1);
  EXPECT_EQ(Define::Deck::GetDisplayDeckNumber(3, DeckKind::Default), 3);
  // The name takes the displayed number, 1, and not the stored 8001.
  EXPECT_EQ(Define::Deck::GetDefaultDeckName(1, DeckKind::TeamRaid), "1 番BFデッキ");
  EXPECT_EQ(Define::Deck::GetDefaultDeckName(1, DeckKind::Sabbath), "1 番デッキ");
}

TEST(DefineTest, ItemsBecomeMoukos) {
  GachaResultItemResponse result;
  result.IsNew = true;
  // The reference stays bound to the item inside the result, so the edits below show up in each
  // later conversion.
  CommonItemResponse& item = result.Item.Edit();
  item.MoukoKind = "card_101";
  item.Amount = 2;
  item.Description = "text";
  // With neither card nor rune details the rarity falls back to N.
  EXPECT_EQ(Define::ToMouko(result.Item).Rarity, RarityKind::N);
  item.RuneDetail.Edit().Rarity = RarityKind::SR;
  EXPECT_EQ(Define::ToMouko(result.Item).Rarity, RarityKind::SR);
  CardUserCardResponse& card = item.CardDetail.Edit();
  // The rune details are still set at this point, so the UR expected below shows that a card's
  // rarity goes before a rune's.
  card.Rarity = RarityKind::UR;
  card.ArousalCount = 3;
  card.Lv.Edit().Lv = 30;
  card.Lv.Edit().MaxLv = 50;
  // Converting the whole result instead of its item also carries over IsNew.
  ClientMouko mouko = Define::ToMouko(Rec<GachaResultItemResponse>::New(result));
  EXPECT_EQ(mouko.FlavorText, "text");
  EXPECT_EQ(mouko.Rarity, RarityKind::UR);
  EXPECT_EQ(std::tuple(mouko.Amount, mouko.Level, mouko.MaxLevel, mouko.ArousalCount), std::tuple(2, 30, 50, 3));
  EXPECT_TRUE(mouko.IsNew);
  EXPECT_FALSE(mouko.IsGifted);

  for (const char* kind : {"card_101", "item_101", "rune_1", "vexapt"}) {
    EXPECT_TRUE(Define::Mouko::IsCountableMouko(kind)) << kind;
  }
  for (const char* kind : {"stamp", "user_icon", ""}) EXPECT_FALSE(Define::Mouko::IsCountableMouko(kind)) << kind;
}

TEST(DefineTest, NamesOfTheServersValues) {
  // Announced before the calls with unknown characters, which log this message.
  engine::ExpectError("CharacterKindが存在しない");
  EXPECT_STREQ(Define::DisplayName(CharacterKind::Iko), "依子");
  EXPECT_STREQ(Define::DisplayName(CharacterKind{}), "");
  // 0 and 13 are cast on purpose to get values that name no character; both give an empty name.
  EXPECT_STREQ(Define::DisplayName(static_cast<CharacterKind>(13)), "");
  EXPECT_STREQ(Define::DisplayFullName(CharacterKind::Aka), "大鳥 丹");
  EXPECT_STREQ(Define::DisplayFullNameRoman(CharacterKind::Marianne), "OKADA MARIANNE");
  EXPECT_STREQ(Define::DisplayName(OrvoSkillKind::SwapFrontBack), "交代");
  // The placeholder comes back unfilled; putting the number in is left to the caller.
  EXPECT_STREQ(Define::DisplayName(ShopGoodsResetKind::BuyUp), "{0}回制限");
  EXPECT_STREQ(Define::Gacha::GetPoseName(CharacterKind::Hanabi), "ch0a@focus-appeal01_o");
  // Unlike the names, the clips have a fallback: an unknown character gets Iroha's idle and pose.
  EXPECT_STREQ(Define::Gacha::GetIdleName(CharacterKind{}), Define::Gacha::IrohaIdle);
  EXPECT_STREQ(Define::Gacha::GetPoseName(static_cast<CharacterKind>(13)), Define::Gacha::IrohaPose);
}

TEST(DefineTest, EpithetsLeaveOutWhatIsMissing) {
  using Kind = UserProfileKeywordKind;
  struct Case {
    std::vector<std::pair<Kind, const char*>> Keywords;
    const char* Aka;
  };
  // The first case shows that words are ordered by their kind, not by their place in the list, and
  // that the first of two words of one kind wins. An empty word leaves no double space, while a
  // lone first word keeps the space after it.
  const Case cases[] = {
      {{{Kind::Last, "c"}, {Kind::First, "a"}, {Kind::Second, "b"}, {Kind::First, "x"}}, "a b c"},
      {{{Kind::First, "a"}, {Kind::Second, ""}, {Kind::Last, "c"}}, "a c"},
      {{{Kind::First, "a"}}, "a "},
      {{}, ""},
  };
  for (const Case& c : cases) {
    Rec<UserProfileResponse> profile;
    for (auto& [kind, text] : c.Keywords) {
      UserProfileKeywordResponse keyword;
      keyword.KeywordKind = kind;
      keyword.Text = text;
      profile.Edit().Aka.push_back(Rec<UserProfileKeywordResponse>::New(keyword));
    }
    EXPECT_EQ(Define::DisplayAka(profile), c.Aka);
  }
}

TEST(DefineTest, ArenaRanks) {
  struct Case {
    const char* Id;
    const char* Category;
    int Star;
    bool Warns;
  };
  // The category is the part before the underscore and the star the number after it. A missing or
  // unreadable number gives 0 and a warning, while an empty id gives 0 silently.
  const Case cases[] = {
      {"gold_3", "gold", 3, false}, {"gold", "gold", 0, true}, {"gold_x", "gold", 0, true}, {"", "", 0, false}};
  for (const Case& c : cases) {
    SCOPED_TRACE(c.Id);
    Rec<SabbathRankResponse> rank;
    rank.Edit().RankId = c.Id;
    // Drops the lines of earlier cases, so the count below belongs to this one.
    engine::Log::ClearLines();
    EXPECT_EQ(Define::GetRankCategory(rank), c.Category);
    EXPECT_EQ(Define::GetRankStar(rank), c.Star);
    // Counted over both calls, so the category and the star together may log no more than one
    // line.
    EXPECT_EQ(engine::Log::Lines().size(), c.Warns ? 1u : 0u);
  }
}

TEST(DefineTest, BoxesMayBeChangedWhenWhatCountsIsDrawn) {
  // Each pair holds whether the item counts for a reset and how many of it are left.
  auto isResettable = [](std::vector<std::pair<bool, int>> items) {
    Rec<BoxGachaEventLineupResponse> lineup;
    for (auto [counts, left] : items) {
      BoxGachaEventItemResponse item;
      item.CanResetItem = counts;
      item.RemainCount = left;
      lineup.Edit().BoxItemList.push_back(Rec<BoxGachaEventItemResponse>::New(item));
    }
    return Define::IsResettable(lineup);
  };
  EXPECT_TRUE(isResettable({}));
  // The five items left do not block the reset, since another item counts and is used up.
  EXPECT_TRUE(isResettable({{true, 0}, {false, 5}}));
  EXPECT_FALSE(isResettable({{true, 0}, {true, 1}, {false, 0}}));
  // When no item counts, the rule changes: everything has to be drawn, so one item left is enough
  // to block.
  EXPECT_FALSE(isResettable({{false, 0}, {false, 1}}));
  EXPECT_TRUE(isResettable({{false, 0}, {false, 0}}));
}

TEST(DefineTest, BirthdaySeasons) {
  using Characters = std::vector<CharacterKind>;
  auto characters = Define::Home::Season::GetBirthdayCharacterKindList;
  // A single season key can belong to two characters, and their order matters to this comparison;
  // a key of another season gives an empty list.
  EXPECT_EQ(characters("home_birthday_3_20_a_5"), (Characters{CharacterKind::Seira, CharacterKind::Akisa}));
  EXPECT_EQ(characters("summer_3"), Characters{});
}

TEST(DefineTest, WhatATeamAllows) {
  namespace Condition = Define::Team::Condition;
  namespace ErrorText = Define::Team::ErrorText;
  constexpr TeamRoleKind Captain = TeamRoleKind::Captain, Member = TeamRoleKind::Member;
  std::string reason;
  // Every condition must leave a reason exactly when it refuses. The string is shared by all
  // calls, so an allowed call after a refused one also shows that the old reason is cleared.
  auto result = [&](bool isAllowed) {
    EXPECT_EQ(isAllowed, reason.empty());
    return reason;
  };
  EXPECT_EQ(result(Condition::EnableScout(Captain, true, false, reason)), "");
  EXPECT_EQ(result(Condition::EnableScout(Captain, false, false, reason)), ErrorText::TeamTeamNotFound);
  // Two refusals apply here, and the missing right is reported before the fact that the other
  // player has a team.
  EXPECT_EQ(result(Condition::EnableScout(Member, true, true, reason)), ErrorText::TeamUnauthorized);
  EXPECT_EQ(result(Condition::EnableScout(Captain, true, true, reason)), ErrorText::TeamAlreadyInTeam);
  // A full team, 30 of 30, does not stop an offer to join; the limit is enforced on approval,
  // where 29 passes and 30 does not.
  EXPECT_EQ(result(Condition::EnableJoinOffer(false, 30, 30, reason)), "");
  EXPECT_EQ(result(Condition::EnableJoinOffer(true, 1, 30, reason)), ErrorText::TeamAlreadyInTeam);
  EXPECT_EQ(result(Condition::EnableApproveJoinOffer(true, Captain, 29, 30, reason)), "");
  EXPECT_EQ(result(Condition::EnableApproveJoinOffer(true, Captain, 30, 30, reason)), ErrorText::TeamMemberCountMax);
  EXPECT_EQ(result(Condition::EnableApproveJoinOffer(true, Member, 1, 30, reason)), ErrorText::TeamUnauthorized);
  // Being outside the team is reported before the lacking role.
  EXPECT_EQ(result(Condition::EnableRefuseJoinOffer(false, Member, reason)), ErrorText::TeamAlreadyOutTeam);
}

TEST(DefineTest, TextsOfTheShopTable) {
  auto table = std::make_shared<CorvaneMasterTable<ClientTextMaster>>();
  // The first row holds the column names, and the texts are found by key.
  table->Load(
      CsvRows{{"id", "key", "text"}, {"1", "Popup_Buy_Limit_Week", "week"}, {"2", "Popup_Buy_Limit_Buy_Up", "all"}});
  TextManager::AddTextMaster("shop", table);
  EXPECT_EQ(Define::Shop::GetLimitAlertMessage(ShopGoodsResetKind::Week), "week");
  // A kind without a weekly or daily limit uses the Buy_Up text. Day has no row in this table, so
  // its message is empty.
  EXPECT_EQ(Define::Shop::GetLimitAlertMessage(ShopGoodsResetKind::NoLimit), "all");
  EXPECT_EQ(Define::Shop::GetLimitAlertMessage(ShopGoodsResetKind::Day), "");
  // The table is registered under a global name; releasing it keeps these texts out of other
  // tests.
  TextManager::Release("shop");
}

TEST(DefineTest, SupportLinksComeFromTheSettings) {
  using Kind = Define::Contact::ContactTypeKind;
  // Without the setting only the ending remains, a path that the game server answers. This check
  // has to run before the setting is made.
  EXPECT_EQ(Define::Contact::GetUrlByKind(Kind::FAQ), "/faq");  // of the game server
  engine::Config::Set("Contact.RootUrl", "https://support.example/");
  EXPECT_EQ(Define::Contact::GetUrlByKind(Kind::FAQ), "https://support.example//faq");
  EXPECT_EQ(Define::Contact::GetUrlByKind(Kind::JemPurchase), "https://support.example//wp/contact-jewel");
  // 5 is one past Opinion, the last kind, so the switch matches nothing and the result is empty.
  EXPECT_EQ(Define::Contact::GetUrlByKind(static_cast<Kind>(5)), "");
  // Settings outlive the test, so the address is emptied again for those that follow.
  engine::Config::Set("Contact.RootUrl", "");
}

}  // namespace
