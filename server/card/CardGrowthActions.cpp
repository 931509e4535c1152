// Level, skills and limit breaks, and the reset that takes them back.
#include <algorithm>

#include "game/core/define/Api.h"
#include "game/net/records/Cards.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/Conversion.h"
#include "server/core/Situation.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Counters.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Runes.h"
#include "server/core/tables/CardRow.h"
#include "server/core/tables/Skill.h"

namespace server {

namespace {

using Define::Card::ArousalMax;

// The division is done for a single sweet and drops the remainder: a sweet of 12 experience costs
// 2 bells, and ten of them cost 20.
constexpr int ExperiencePerBell = 5;
constexpr int SilverThread = 1, RainbowThread = 2;
constexpr engine::TimeSpan ResetPeriod(30, 0, 0, 0);

// The result refers into the player's box. Callers that go on to change or remove cards therefore
// take a copy, or keep only the id and fetch the card again.
const OwnedCard& CardToRaise(Call& call, int userCardId) {
  const OwnedCard& card = call.Mine<CardBox>().Get(userCardId);
  Require(!card.IsStored, "the card is in the storage");
  return card;
}

const CardRow& RowOfCard(Call& call, const OwnedCard& card) { return call.Catalogue.Get<CardRow>(card.CardId); }

// The number of the enum value is a factor in the prices below, 4 for a UR, so renumbering the
// rarities would change what players pay.
int RarityNumberOf(Call& call, const OwnedCard& card) { return static_cast<int>(RowOfCard(call, card).Rarity); }

int TopLevelOf(Call& call, const OwnedCard& card) {
  return RowOfCard(call, card).TopLevel(call.Catalogue, card.LimitBreaks);
}

// Invested is what a reset gives back, with equal things added up in one entry. Amounts of zero or
// less are left out, so the list stays empty for an untouched card, and ResetStateOf relies on
// that.
void NoteInvestment(OwnedCard& card, const Thing& thing) {
  if (thing.Amount > 0) AmountIn(card.Invested, thing) += thing.Amount;
}

// For things that a reset returns. Bells are paid with Spend directly and so are never given back.
void SpendOnCard(Call& call, int userCardId, const Thing& thing) {
  Spend(call, thing);
  NoteInvestment(call.Edit<CardBox>().Get(userCardId), thing);
}

// ---- Level

int ExperienceOfSweet(Call& call, const Thing& sweet) { return call.Catalogue.Get<ThingRow>(sweet.Key()).Value; }

CardGetEnhanceInfoResponse OfferLevels(Call& call, const CardGetEnhanceInfoRequest& request) {
  CardGetEnhanceInfoResponse answer;
  for (const Thing& sweet : ThingsOfKind(call.Catalogue, ThingKind::Sweet)) {
    int experience = ExperienceOfSweet(call, sweet);
    answer.ConsumeItemList.push_back(
        Rec<CardEnhanceItemResponse>::New({experience, experience / ExperiencePerBell, DescribeOwned(call, sweet)}));
  }
  // A copy, because its experience is moved through the levels below only to describe each stage.
  OwnedCard card = CardToRaise(call, request.UserCardId);
  CardDescriber describe(call);
  // Begins with the level that the card has now, so a card at its top still gives one entry.
  for (int level = card.Level(); level <= TopLevelOf(call, card); level++) {
    card.Experience = CardLevels.StartOf(level);
    answer.LvUpList.push_back(describe(card));
  }
  return answer;
}

CardEnhanceResponse RaiseLevel(Call& call, const CardEnhanceRequest& request) {
  // A copy of the card as it was, since the loop below changes the one in the box.
  const OwnedCard before = CardToRaise(call, request.UserCardId);
  Require(before.Level() < TopLevelOf(call, before), "the card is at its highest level");
  Require(!request.ItemList.empty(), "no item is named");
  const int rewardedLevel = call.Catalogue.Number("card.reward_level");
  // Must be asked before the experience is added; afterwards the best level would already include
  // this raise and no reward would ever be given.
  bool wasRewarded = call.Mine<CardBox>().BestLevel(before.CardId) >= rewardedLevel;
  for (auto& item : request.ItemList) {
    Thing sweets{ThingKind::Sweet, item->MoukoId, item->Amount};
    SpendOnCard(call, before.Id, sweets);
    int experience = ExperienceOfSweet(call, sweets);
    // Bells are due for all the sweets, even where part of their experience lies above the highest
    // level and is lost.
    Spend(call, Things::Bells(experience / ExperiencePerBell).Times(sweets.Amount));
    // Widened before the multiplication, so that many large sweets do not overflow an int.
    AddCardExperience(call, before.Id, int64_t{experience} * sweets.Amount);
  }
  Count(call, Counter::Enhance);
  // The reward comes once for each kind of card, when its best level first reaches the rewarded
  // one. A card that goes from 79 to 80 earns it; a second copy doing the same does not.
  if (wasRewarded || call.Mine<CardBox>().Get(before.Id).Level() < rewardedLevel) return {};
  return {{Grant(call, Things::Jewels(call.Catalogue.Number("card.reward_jewels")))}};
}

// ---- Skills

Thing SkillStepBooks(Call& call, const OwnedCard& card) {
  return Things::Of(ThingKind::Book, 1, RarityNumberOf(call, card));
}

// Grows with the rarity: at 500 bells as the base, a card of rarity number 3 pays 1500 for a step.
Thing SkillStepPrice(Call& call, const OwnedCard& card) {
  return Things::Bells(call.Catalogue.Number("card.skill_bells") * RarityNumberOf(call, card));
}

// Uses the same two functions as RaiseSkill, so that the offer and the charge agree. The skill
// levels are not looked at, so a card with full skills gets an answer too.
CardGetSkillEnhanceInfoResponse OfferSkillStep(Call& call, const CardGetSkillEnhanceInfoRequest& request) {
  const OwnedCard& card = CardToRaise(call, request.UserCardId);
  CardGetSkillEnhanceInfoResponse answer;
  for (const Thing& thing : {SkillStepBooks(call, card), SkillStepPrice(call, card)}) {
    answer.ConsumeItemList.push_back(
        Rec<CardSkillEnhanceItemResponse>::New({Owned(call, thing), Describe(call.Catalogue, thing)}));
  }
  return answer;
}

CardSkillEnhanceResponse RaiseSkill(Call& call, const CardSkillEnhanceRequest& request) {
  OwnedCard& card = call.Edit<CardBox>().Get(CardToRaise(call, request.UserCardId).Id);
  // Finds the first of the lowest skills. {5, 3, 4} goes to {5, 4, 4}, then {5, 5, 4}, then {5, 5,
  // 5}, after which the check below refuses. A card without skills is refused there as well.
  auto lowest = std::ranges::min_element(card.SkillLevels);
  Require(lowest != card.SkillLevels.end() && *lowest < Skill::TopCommandLevel, "all skills are at their top");
  ++*lowest;
  SpendOnCard(call, card.Id, SkillStepBooks(call, card));
  Spend(call, SkillStepPrice(call, card));
  Count(call, Counter::Skill);
  return {DescribeCard(call, call.Mine<CardBox>().Get(request.UserCardId))};
}

// ---- Limit breaks

bool ThreadSuits(Call& call, const OwnedCard& card, const Thing& thread) {
  // Silver threads do not work on a UR; any other pairing is allowed.
  return thread.Id != std::to_string(SilverThread) || RowOfCard(call, card).Rarity != RarityKind::UR;
}

// With a copy, however many steps it brings.
Thing LimitBreakPrice(Call& call, const OwnedCard& card) {
  return Things::Bells(call.Catalogue.Number("card.limit_break_bells") * RarityNumberOf(call, card));
}

CardGetArousalInfoResponse OfferLimitBreaks(Call& call, const CardGetArousalInfoRequest& request) {
  const OwnedCard& card = CardToRaise(call, request.UserCardId);
  CardGetArousalInfoResponse answer;
  // One entry for each stage from none to the most, both included. Stage 0 is free and the others
  // all cost the same, since one copy is one price.
  for (int count = 0; count <= ArousalMax; count++) {
    Thing price = LimitBreakPrice(call, card).Times(count == 0 ? 0 : 1);
    answer.ArousalCountInfoList.push_back(Rec<CardArousalCountInfoResponse>::New(
        {count, {Describe(call.Catalogue, price)}, RowOfCard(call, card).TopLevel(call.Catalogue, count)}));
  }
  // Threads that do not suit the card are listed as well, marked as such.
  for (const Thing& thread : ThingsOfKind(call.Catalogue, ThingKind::Thread)) {
    answer.ConsumeItemList.push_back(
        Rec<CardArousalItemResponse>::New({ThreadSuits(call, card, thread), DescribeOwned(call, thread)}));
  }
  return answer;
}

void BreakLimitWithCopy(Call& call, int baseId, int copyId) {
  // A copy of the material, because it is removed below and its values are still needed after
  // that.
  const OwnedCard copy = CardToRaise(call, copyId);
  Require(copyId != baseId && copy.CardId == CardToRaise(call, baseId).CardId, "the material is no copy of the card");
  Require(copy.LimitBreaks < ArousalMax, "the material has all its limit breaks");
  Spend(call, LimitBreakPrice(call, copy));
  // This is also what turns away a protected card, the favourite or one in a deck; nothing above
  // checks for them. The base is looked up only afterwards, as removing a card can move the others
  // in the vector.
  RemoveCard(call, copyId);

  OwnedCard& card = call.Edit<CardBox>().Get(baseId);
  // The material counts for one step plus those it had: 0 + 1 + 1 = 2. What goes beyond the top is
  // lost, so 3 + 1 + 1 gives 4.
  card.LimitBreaks = std::min(ArousalMax, card.LimitBreaks + copy.LimitBreaks + 1);
  // Experience and each skill take the higher of the two values and are not added up.
  card.Experience = std::max(card.Experience, copy.Experience);
  for (size_t i = 0; i < std::min(card.SkillLevels.size(), copy.SkillLevels.size()); i++) {
    card.SkillLevels[i] = std::max(card.SkillLevels[i], copy.SkillLevels[i]);
  }
  // The material itself and all that was spent on it pass to the base, so a later reset returns
  // both. Two sweets in each card come back as four.
  NoteInvestment(card, Things::Card(copy.CardId));
  for (const Thing& thing : copy.Invested) NoteInvestment(card, thing);
}

void BreakLimitWithThreads(Call& call, int baseId, const std::vector<Rec<CardConsumeItemRequest>>& items) {
  for (auto& item : items) {
    // Skipped before the thread is judged, so a UR may come with a silver entry of amount 0.
    if (item->Amount == 0) continue;
    Thing threads{ThingKind::Thread, item->MoukoId, item->Amount};
    // A negative amount has to be refused here, as the comparison with the room left would let -1
    // pass.
    SpendOnCard(call, baseId, threads);
    OwnedCard& card = call.Edit<CardBox>().Get(baseId);
    Require(ThreadSuits(call, card, threads), "the thread does not suit the card");
    // The room shrinks with each entry: a card with one limit break takes two silver threads, and
    // then has room for one rainbow thread.
    Require(threads.Amount <= ArousalMax - card.LimitBreaks, "too many threads");
    card.LimitBreaks += threads.Amount;
  }
}

CardArousalResponse BreakLimit(Call& call, const CardArousalRequest& request) {
  int baseId = request.BaseUserCardId;
  // Kept as a number, because the card in the box is about to change.
  int before = CardToRaise(call, baseId).LimitBreaks;
  if (request.ConsumeUserCardIdList.empty()) {
    BreakLimitWithThreads(call, baseId, request.ConsumeItemList);
  } else {
    Require(request.ConsumeUserCardIdList.size() == 1 && request.ConsumeItemList.empty(), "more than one material");
    BreakLimitWithCopy(call, baseId, request.ConsumeUserCardIdList.front());
  }
  // Measuring the difference covers every way to gain nothing: an empty request, amounts of 0, or
  // a base that was full already. It also counts the steps, two for a copy that had one limit
  // break.
  int gained = CardToRaise(call, baseId).LimitBreaks - before;
  Require(gained > 0, "no limit is broken");
  Count(call, Counter::LimitBreak, gained);
  return {DescribeCard(call, CardToRaise(call, baseId))};
}

// ---- Reset

bool HasReset(Call& call, const OwnedCard& card) {
  return !card.IsStored && RowOfCard(call, card).Rarity == RarityKind::UR;
}

// The order decides where several apply: a card that was reset stays AlreadyReset after its term,
// and an expired card is reported as such even when nothing was spent on it.
CardResetStateKind ResetStateOf(Call& call, const OwnedCard& card) {
  if (card.WasReset) return CardResetStateKind::AlreadyReset;
  if (call.Now > card.GotTime + ResetPeriod) return CardResetStateKind::ResetScheduleExpired;
  return card.Invested.empty() ? CardResetStateKind::NoReturnItem : CardResetStateKind::ResetEnabled;
}

const OwnedCard& CardToReset(Call& call, int userCardId) {
  const OwnedCard& card = call.Mine<CardBox>().Get(userCardId);
  Require(HasReset(call, card), "the card has no reset");
  CardResetStateKind state = ResetStateOf(call, card);
  // Checked before the general refusal, so that a late request gets its own error code.
  Require(state != CardResetStateKind::ResetScheduleExpired, ErrorCodeKind::OutOfTerm);
  Require(state == CardResetStateKind::ResetEnabled, "the card cannot be reset");
  return card;
}

// Lists every UR outside the storage with its state, including those that can no longer be reset.
CardGetResetCardListResponse ListResets(Call& call) {
  CardGetResetCardListResponse answer;
  for (const OwnedCard& card : call.Mine<CardBox>().Cards) {
    if (!HasReset(call, card)) continue;
    answer.ResetCardList.push_back(
        Rec<CardResetCardResponse>::New({card.Id, ResetStateOf(call, card), TimeText(card.GotTime + ResetPeriod)}));
  }
  return answer;
}

CardConfirmResetResponse OfferReset(Call& call, const CardConfirmResetRequest& request) {
  const OwnedCard& card = CardToReset(call, request.UserCardId);
  return {TimeText(card.GotTime + ResetPeriod), Describe(call.Catalogue, card.Invested)};
}

void ResetCard(Call& call, const CardResetRequest& request) {
  OwnedCard& card = call.Edit<CardBox>().Get(CardToReset(call, request.UserCardId).Id);
  card.Experience = 0;
  card.LimitBreaks = 0;
  std::ranges::fill(card.SkillLevels, 1);
  // Never taken back, so a card has one reset, whatever is spent on it later.
  card.WasReset = true;
  // The exchange empties the record in the same step that hands its things to the loop. They
  // arrive as gifts, one for each kind of thing.
  for (const Thing& thing : std::exchange(card.Invested, {}))
    SendGift(call, thing, call.Catalogue.Text("gift.reset"), {});
}

const ActionTable cardGrowthActions{
    {Define::Api::CardAction::GetEnhanceInfo, OfferLevels},
    {Define::Api::CardAction::Enhance, RaiseLevel},
    {Define::Api::CardAction::GetSkillEnhanceInfo, OfferSkillStep},
    {Define::Api::CardAction::SkillEnhance, RaiseSkill},
    {Define::Api::CardAction::GetArousalInfo, OfferLimitBreaks},
    {Define::Api::CardAction::Arousal, BreakLimit},
    {Define::Api::CardAction::GetResetCardList, ListResets},
    {Define::Api::CardAction::ConfirmReset, OfferReset},
    {Define::Api::CardAction::Reset, ResetCard},
};

// What that much experience takes.
void NoteSweets(Call& call, OwnedCard& card, int64_t experience) {
  // The reversed order must run from the largest sweet to the smallest. With sweets of 1000, 500
  // and 100, 2700 experience is noted as two, one and two; a remainder below the smallest is
  // dropped. A negative experience gives no positive amount, so nothing is noted.
  std::vector<Thing> sweets = ThingsOfKind(call.Catalogue, ThingKind::Sweet);
  std::ranges::reverse(sweets);
  for (const Thing& sweet : sweets) {
    NoteInvestment(card, sweet.WithAmount(static_cast<int>(experience / ExperienceOfSweet(call, sweet))));
    experience %= ExperienceOfSweet(call, sweet);
  }
}

// When levels became dearer, dresses were given the experience for theirs, and a reset gave back the old price.
void RaiseInvestments(Call& call) {
  const int smallest = ExperienceOfSweet(call, Things::Of(ThingKind::Sweet, 1));
  for (OwnedCard& card : call.Edit<CardBox>().Cards) {
    int64_t paid = 0;
    for (const Thing& thing : card.Invested) {
      // Summed up in full before NoteSweets adds to the same list.
      if (thing.Kind == ThingKind::Sweet) paid += int64_t{ExperienceOfSweet(call, thing)} * thing.Amount;
    }
    // Only cards that had sweets are topped up. The smallest sweet less one rounds the gap
    // upwards: with 100 as the smallest, a gap of 650 becomes 749 and is noted as 700. Where
    // nothing is lacking, 99 at most remains and adds no sweet.
    if (paid > 0) NoteSweets(call, card, card.Experience - paid + smallest - 1);
  }
}
const Conversion dearerResets(3, RaiseInvestments);

// ---- Situations

// Their cards were made grown: this notes what that would have taken.
void NotePastGrowth(Call& call) {
  for (OwnedCard& card : call.Edit<CardBox>().Cards) {
    // Keeps a second run from noting the same growth twice, since this goes over the whole box
    // each time.
    if (!card.Invested.empty()) continue;
    NoteSweets(call, card, card.Experience);
    // Skills begin at level 1, so level 3 stands for two steps.
    for (int level : card.SkillLevels) NoteInvestment(card, SkillStepBooks(call, card).Times(level - 1));
    // Rainbow threads, because they suit a card of any rarity while silver ones do not suit a UR.
    NoteInvestment(card, Things::Of(ThingKind::Thread, RainbowThread, card.LimitBreaks));
  }
}

// The newest of the list: a UR past its reset, then copies of one UR in the states that a limit break tells apart.
void AddGrowthSamples(Call& call) {
  OwnedCard old = NewCard(call.Catalogue, 804, {.Level = 20});
  // One day beyond the term, so the card shows the expired state.
  old.GotTime = call.Now - ResetPeriod - engine::TimeSpan::FromDays(1);
  AddCard(call, old);
  OwnedCard locked = NewCard(call.Catalogue, 1204);
  locked.IsProtected = true;
  AddCard(call, locked);
  OwnedCard wearer = NewCard(call.Catalogue, 1204, {.Level = 20, .LimitBreaks = 1, .SkillLevel = 2});
  // The player must own at least one rune by now, as front() needs an element.
  wearer.UserRuneId = call.Mine<RuneBox>().Runes.front().Id;
  AddCard(call, wearer);
  AddCard(call, NewCard(call.Catalogue, 1204, {.Level = 12}));
  // Comes last, so that the samples get their investments noted too.
  NotePastGrowth(call);
}

const SituationShare pastGrowth({.Of = "regular", .Build = NotePastGrowth});
const SituationShare growthSamples({.Of = "veteran", .Build = AddGrowthSamples});

}  // namespace

}  // namespace server
