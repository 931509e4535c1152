/*
 * Plays the server's rune rules through real requests and compares the outcome with what the
 * client's popups compute beforehand. The fixture begins as a veteran player, and its helpers ask
 * the server anew at each call, so a record fetched earlier can serve as the state before a
 * change. Refusals are checked by error code, mostly followed by a check that nothing was taken.
 */
#include "game/net/records/Cards.h"
#include "game/net/records/Runes.h"
#include "game/rune/RuneUtility.h"
#include "game/rune/equip/RuneSettingPopup.h"
#include "game/rune/exchange/RuneExchangeConfirmPopup.h"
#include "server/RulesTest.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Counters.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Runes.h"

namespace server {
namespace {

// The server's rules, and what the popups promise of them.
class RuneRulesTest : public RulesTest {
protected:
  void SetUp() override { Begin("veteran"); }

  RuneRecords Runes(bool areWorn) {
    RuneRecords runes = Ask("Rune/GetUserRuneList").RuneGetUserRuneListResponse->UserRuneList;
    // Drops the runes whose state differs from the one asked for, so true keeps the worn ones and
    // false the spare ones.
    std::erase_if(runes, [=](const RuneRecord& rune) { return RuneUtility::IsWorn(rune) != areWorn; });
    return runes;
  }
  RuneRecord Rune(int id) {
    return Ask("Rune/GetRuneByUserRuneId", RuneGetRuneByUserRuneIdRequest{id}).RuneGetRuneByUserRuneIdResponse->Rune;
  }
  CardRecord Card(int id) {
    return Ask("Card/GetCardByUserCardId", CardGetCardByUserCardIdRequest{id}).CardGetCardByUserCardIdResponse->Card;
  }
  static RuneExchangeRequest ExchangeOf(const RuneRecords& runes) {
    RuneExchangeRequest request;
    // Repeated ids are kept, which lets a test send the same rune twice.
    for (const RuneRecord& rune : runes) request.UserRuneIds.push_back(rune->UserRuneId);
    return request;
  }
  static RuneCraftEnhanceMainRequest PolishOf(int userRuneId, const Thing& material) {
    return {userRuneId, Rec<RuneCraftConsumeItemRequest>::New({material.Kind, material.Id, material.Amount})};
  }
  static Thing Stone(int id, int amount = 1) { return Things::Of(ThingKind::Stone, id, amount); }
  int Bells() { return Owned(Player(), Things::Bells(1)); }
};

TEST_F(RuneRulesTest, ACardGetsWhatThePreviewShowsAndLosesItsOldRune) {
  CardRecords cards = Ask("Card/GetUserCardList").CardGetUserCardListResponse->UserCardList;
  std::set<std::string> kinds;
  for (size_t i = 0; const RuneRecord& rune : Runes(false)) {
    // The index runs 0, 10, 20 up to 110 and then starts over, so the thirteenth rune goes to the
    // first card again and replaces the one put there before. The card is fetched anew each time
    // because the preview must start from what it wears now.
    CardRecord before = Card(cards[i++ % 12 * 10]->UserCardId);
    Ask("Card/EquipRune", CardEquipRuneRequest{before->UserCardId, rune->UserRuneId});
    CardRecord preview = RuneSettingPopup::Preview(before, rune), after = Card(before->UserCardId);
    auto values = [](const CardRecord& c) { return std::array{c->Mhp, c->Atk, c->Def, c->Agi, c->Acc, c->Res}; };
    EXPECT_EQ(values(after), values(preview)) << rune->Name;
    std::vector<ElementKind> elements = rune->MainEffect->SubElementList;
    for (auto& effect : rune->SubEffectList) std::ranges::copy(effect->SubElementList, std::back_inserter(elements));
    // The order counts too: first the main effect's elements, then those of the sub effects in
    // their listed order.
    EXPECT_EQ(after->SubElementList, elements);
    // A replaced rune is destroyed, and asking for it gives a nameless record instead of an error.
    EXPECT_EQ(Rune(before->Rune->UserRuneId)->Name, "");
    kinds.insert(rune->MainEffect->EffectKind);
  }
  // Guards the sample: the spare runes must cover ten main effects, or the preview would be proven
  // for fewer.
  EXPECT_EQ(kinds.size(), 10u);
}

TEST_F(RuneRulesTest, AWornRuneComesOffOnlyForItsPrice) {
  RuneRecord worn = Runes(true).at(0), other = Runes(true).at(1), spare = Runes(false).at(0);
  int cardId = worn->EquippedCard->UserCardId;
  // In turn: a rune that another card wears, the rune this card wears already, no rune, and a card
  // that does not exist.
  for (CardEquipRuneRequest wrong : {CardEquipRuneRequest{cardId, other->UserRuneId},
                                     {cardId, worn->UserRuneId},
                                     {cardId, 0},
                                     {-1, spare->UserRuneId}}) {
    EXPECT_EQ(CodeOf("Card/EquipRune", wrong), ErrorCodeKind::InvalidRequest);
  }
  // Leaves one bell less than the price. With 5000 bells and a price of 1000, 4001 are spent and
  // 999 stay.
  Spend(Player(), Things::Bells(Bells() - worn->UnequipBellCost + 1));
  EXPECT_EQ(CodeOf("Card/UnequipRune", CardUnequipRuneRequest{cardId}), ErrorCodeKind::InvalidRequest);
  EXPECT_EQ(Card(cardId)->Rune->UserRuneId, worn->UserRuneId);

  // Now the player has exactly the price, so the balance must end at 0.
  Grant(Player(), Things::Bells(1));
  Ask("Card/UnequipRune", CardUnequipRuneRequest{cardId});
  EXPECT_EQ(Bells(), 0);
  // Unlike a replaced rune, one that was paid for is still there under its name.
  EXPECT_EQ(Rune(worn->UserRuneId)->Name, worn->Name);
  EXPECT_FALSE(RuneUtility::IsWorn(Rune(worn->UserRuneId)));
  // The balance is 0 here, so without new bells the refusal could come from the price instead of
  // the bare card.
  Grant(Player(), Things::Bells(10000));
  EXPECT_EQ(CodeOf("Card/UnequipRune", CardUnequipRuneRequest{cardId}), ErrorCodeKind::InvalidRequest);
}

TEST_F(RuneRulesTest, OthersMayLookAtARuneButNotUseIt) {
  RuneRecord worn = Runes(true).at(0), spare = Runes(false).at(0);
  // The requests below come from this second player, while worn and spare still belong to the
  // first.
  _client = AddPlayer("regular");
  EXPECT_EQ(engine::Json::Write(*Rune(worn->UserRuneId)), engine::Json::Write(*worn));
  int cardId = Player().Mine<CardBox>().Cards.at(0).Id;
  EXPECT_EQ(CodeOf("Card/EquipRune", CardEquipRuneRequest{cardId, spare->UserRuneId}), ErrorCodeKind::InvalidRequest);
  EXPECT_EQ(CodeOf("Rune/Exchange", ExchangeOf({spare})), ErrorCodeKind::InvalidRequest);
  EXPECT_EQ(CodeOf("RuneCraft/EnhanceMain", PolishOf(spare->UserRuneId, Stone(1))), ErrorCodeKind::InvalidRequest);
  // An id that yields no rune, numeric or not, is answered with an empty name and no error.
  for (auto [id, name] : {std::pair{"34", "猛撃の法珠"}, {"35", ""}, {"x", ""}}) {
    auto answer = Ask("Rune/GetRuneByMouko", RuneGetRuneByMoukoRequest{ThingKind::Rune, id});
    EXPECT_EQ(answer.RuneGetRuneByMoukoResponse->Rune->Name, name);
  }
}

TEST_F(RuneRulesTest, AnExchangeGivesWhatThePreviewShowsOrKeepsAll) {
  RuneRecords spare = Runes(false);
  // In turn: one rune more than the 20 accepted below, the same rune twice, an empty record, and a
  // worn rune.
  for (const RuneRecords& wrong : std::vector<RuneRecords>{{spare.begin(), spare.begin() + 21},
                                                           {spare[0], spare[0]},
                                                           {spare[0], RuneRecord::New()},
                                                           {spare[0], Runes(true).at(0)}}) {
    EXPECT_EQ(CodeOf("Rune/Exchange", ExchangeOf(wrong)), ErrorCodeKind::InvalidRequest);
  }
  auto table = Ask("Rune/GetExchangeInfo").RuneGetExchangeInfoResponse;
  // The count left is carried through the loop: 50 spare runes would go to 49, 29 and 9. As it
  // starts from the number before the refusals, the first round also shows that those took
  // nothing. At least 41 spare runes are needed.
  for (size_t rest = spare.size(); size_t count : {1, 20, 20}) {
    RuneRecords runes = Runes(false);
    runes.resize(count);
    ItemRecords preview = RuneExchangeConfirmPopup::MergeItems(RuneExchangeConfirmPopup::ItemsOf(runes, *table));
    int stones = Owned(Player(), Stone(1));
    Ask("Rune/Exchange", ExchangeOf(runes));
    // Must hold before the next line reads the first entry.
    ASSERT_EQ(preview.size(), 1u);
    EXPECT_EQ(Owned(Player(), Stone(1)) - stones, preview[0]->Amount);
    EXPECT_EQ(Runes(false).size(), rest -= count);
  }
}

TEST_F(RuneRulesTest, EachAttemptIsPaidAndNoneGoesPastTheTop) {
  using enum RuneCraftResultKind;
  int id = AddRune(Player(), {.RuneId = 44}).Id, cardId = Player().Mine<CardBox>().Cards.back().Id;
  Ask("Card/EquipRune", CardEquipRuneRequest{cardId, id});
  auto info = [&] {
    return Ask("RuneCraft/GetEnhanceMainInfo", RuneCraftGetEnhanceMainInfoRequest{id})
        .RuneCraftGetEnhanceMainInfoResponse;
  };
  // An attempt takes exactly one stone, so none, two, a negative amount and a different kind of
  // thing are all refused.
  for (const Thing& wrong : {Stone(1, 0), Stone(1, 2), Stone(1, -1), Things::Bells(1)})
    EXPECT_EQ(CodeOf("RuneCraft/EnhanceMain", PolishOf(id, wrong)), ErrorCodeKind::InvalidRequest);

  Control(R"({"NextPolishes": ["Failure", "GreatSuccess", "GreatSuccess", "GreatSuccess"]})");
  // A failure leaves the value at 80 and a great success adds 32, giving 112 and 144. The third
  // one would reach 176, but the top is 160, so it adds 16 and is reported as a plain success.
  for (auto [kind, value] : {std::pair{Failure, 80}, {GreatSuccess, 112}, {GreatSuccess, 144}, {Success, 160}}) {
    // Read before the attempt, since the offer states the price and the stones owned at that time.
    auto offer = info();
    EXPECT_FALSE(offer->IsMax);
    int bells = Bells();
    auto result = Ask("RuneCraft/EnhanceMain", PolishOf(id, Stone(1))).RuneCraftEnhanceMainResponse;
    EXPECT_EQ(result->ResultKind, kind);
    EXPECT_EQ(result->Rune->RuneDetail->MainEffect->Value, value);
    EXPECT_EQ(Card(cardId)->Atk - Card(cardId)->BaseAtk, value);
    // This holds for the failed first attempt as well: bells and stone are gone either way.
    EXPECT_EQ(bells - Bells(), offer->ConsumeItemList.at(0)->ConsumeBellAmount);
    EXPECT_EQ(Owned(Player(), Stone(1)), offer->ConsumeItemList.at(0)->Item->Amount - 1);
  }
  EXPECT_TRUE(info()->IsMax);
  EXPECT_EQ(CodeOf("RuneCraft/EnhanceMain", PolishOf(id, Stone(3))), ErrorCodeKind::InvalidRequest);
  // The failure counts as an attempt, the refused requests do not.
  EXPECT_EQ(CountOf(Player(), Counter::RunePolish), 4);
}

TEST_F(RuneRulesTest, BetterStonesSucceedMoreOften) {
  constexpr int Attempts = 400;
  Control(R"({"RuneCount": 0})");
  int id = AddRune(Player(), {.RuneId = 13}).Id;
  for (auto [stone, chance] : {std::pair{1, 0.5}, {2, 0.75}, {3, 1.0}}) {
    // Enough for all the attempts with one stone: 400 stones and 600000 bells.
    Grant(Player(), std::vector{Stone(stone, Attempts), Things::Bells(1500 * Attempts)});
    std::map<RuneCraftResultKind, double> shares;
    for (int i = 0; i < Attempts; i++) {
      // Takes the rune back to its start, or it would reach the top after a few successes and
      // further attempts would be refused.
      Player().Edit<RuneBox>().Get(id).Polish = 0;
      auto answer = Ask("RuneCraft/EnhanceMain", PolishOf(id, Stone(stone)));
      shares[answer.RuneCraftEnhanceMainResponse->ResultKind] += 1.0 / Attempts;
    }
    // At a chance of 0.5 the share of 400 attempts has a standard deviation of 0.025, so 0.08
    // leaves about three of them. The third stone never fails, hence no tolerance at all.
    EXPECT_NEAR(shares[RuneCraftResultKind::Failure], 1 - chance, stone == 3 ? 0 : 0.08);
    // One success in ten is a great one, so about 0.05, 0.075 and 0.1 of all attempts.
    EXPECT_NEAR(shares[RuneCraftResultKind::GreatSuccess], chance / 10, 0.04);
  }
}

}  // namespace
}  // namespace server
