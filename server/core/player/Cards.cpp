/*
 * Holds the rules for a player's cards: how they are made, added, grown, removed and described to
 * the client. NewCard makes a card that is nobody's, and AddCard gives it an id and a place in the
 * CardBox. Adding and growing both pass through CollectCard, which records the best level per card
 * id and tells the hooks when it rises. For the client, OutlineCard makes the base record,
 * DescribeCard adds the skills, and CardDescriber adds what depends on the player's decks,
 * favourite, other cards and runes.
 */
#include "server/core/player/Cards.h"

#include <algorithm>

#include "game/net/records/Common.h"
#include "game/net/records/Runes.h"
#include "server/core/Call.h"
#include "server/core/Conversion.h"
#include "server/core/NamedFigures.h"
#include "server/core/Refusal.h"
#include "server/core/Voices.h"
#include "server/core/player/Decks.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Runes.h"
#include "server/core/tables/CardRow.h"
#include "server/core/tables/CharacterRow.h"
#include "server/core/tables/Skill.h"

namespace server {

namespace {

// {places.cards} and {places.stored}, as a newcomer has them.
const NamedFigures cardPlaces("places", [](const Catalogue&, const std::string& name) {
  Require(name == "cards" || name == "stored", "there are no such places");
  return std::to_string(name == "cards" ? CardBox().Places : CardBox().StoragePlaces);
});

// A level took an eighth. Such a world may have been played on with the new levels before it was converted: what has
// grown there gets no level that it never had.
void RaiseExperiences(Call& call) {
  constexpr LevelCurve former{50}, dearer{400};
  // 400 / 50 = 8: a card with 150 points gets 1200, which is the same level on the dearer curve.
  constexpr int growth = dearer.Step / former.Step;
  CardBox& box = call.Edit<CardBox>();
  for (OwnedCard& card : box.Cards) {
    const int best = box.BestLevel(card.CardId);
    // A level above the best one on record cannot come from the former curve, so these points were
    // earned at the new price and are not multiplied. With best level 3 and 1150 points, the
    // former curve gives level 7; the card is lifted to 1200, where level 3 starts on the dearer
    // curve.
    if (former.LevelAt(card.Experience) > best) {
      card.Experience = std::max(card.Experience, dearer.StartOf(best));
      continue;
    }
    card.Experience *= growth;
    // Only sweets are worth less than before; other things that a reset gives back keep their
    // amount.
    for (Thing& paid : card.Invested) paid.Amount *= paid.Kind == ThingKind::Sweet ? growth : 1;
  }
  // Saved sweets buy as many levels as before, also those of a reset that wait among the gifts.
  for (Gift& gift : call.Edit<GiftBox>().Gifts) gift.Thing.Amount *= gift.Thing.Kind == ThingKind::Sweet ? growth : 1;
  for (const Thing& sweet : ThingsOfKind(call.Catalogue, ThingKind::Sweet)) {
    // Grants what is lacking on top of what is there: 5 sweets get 35 more and make 40.
    Grant(call, sweet.WithAmount(Owned(call, sweet) * (growth - 1)));
  }
}
const Conversion dearerLevels(1, RaiseExperiences);

Rec<CommonLvResponse> DescribeLevel(const OwnedCard& card, int topLevel) {
  int level = card.Level();
  // A level takes its own number times the step: with a step of 400, level 79 takes 31600. At the
  // top level ExpInLv is 0, since AddCardExperience stops at its start.
  return Rec<CommonLvResponse>::New({.Lv = level,
                                     .MaxLv = topLevel,
                                     .Exp = card.Experience,
                                     .ExpInLv = card.Experience - CardLevels.StartOf(level),
                                     .MaxExpInLv = level * CardLevels.Step});
}

// All but the skills.
Rec<CardUserCardResponse> OutlineCard(const Catalogue& catalogue, const OwnedCard& card) {
  const CardRow& row = catalogue.Get<CardRow>(card.CardId);
  const CharacterRow& character = catalogue.Get<CharacterRow>(row.Character);
  CardUserCardResponse record{.UserCardId = card.Id,
                              .CardId = card.CardId,
                              .Lv = DescribeLevel(card, row.TopLevel(catalogue, card.LimitBreaks)),
                              .IsProtected = card.IsProtected,
                              .Name = row.Name,
                              .CharacterKind = row.Character,
                              .Rarity = row.Rarity,
                              .Element = character.Element,
                              .ArousalCount = card.LimitBreaks,
                              .Costume3dId = row.CostumeId(catalogue),
                              .ThumbnailAssetName = IconOf(catalogue, Things::Card(card.CardId)),
                              .Role = character.Role,
                              .Voice = VoiceOf(catalogue, row.Character, row.Line)};
  Define::Card::Parameter base = row.ParameterAt(catalogue, card.Level());
  // Both values start equal. PutOn raises only the first, so the difference is what the rune
  // gives.
  record.Mhp = record.BaseMhp = base.Mhp;
  record.Atk = record.BaseAtk = base.Atk;
  record.Def = record.BaseDef = base.Def;
  record.Agi = record.BaseAgi = base.Agi;
  record.Acc = record.BaseAcc = base.Acc;
  record.Res = record.BaseRes = base.Res;
  return Rec<CardUserCardResponse>::New(std::move(record));
}

// By the client's own formula, so that its preview is what the player gets.
void PutOn(Rec<CardUserCardResponse>& card, Rec<RuneUserRuneResponse> rune) {
  // Worked out before the record changes, so the gain rests on the card without its rune.
  Define::Card::Parameter gain = Define::Card::GetAdditionalParameter(card, rune);
  CardUserCardResponse& record = card.Edit();
  record.Mhp += gain.Mhp;
  record.Atk += gain.Atk;
  record.Def += gain.Def;
  record.Agi += gain.Agi;
  record.Acc += gain.Acc;
  record.Res += gain.Res;
  // The main effect's elements replace the list, and those of the sub effects are appended to it.
  record.SubElementList = rune->MainEffect->SubElementList;
  for (auto& effect : rune->SubEffectList) {
    std::ranges::copy(effect->SubElementList, std::back_inserter(record.SubElementList));
  }
  // Has to come before the move below, after which this rune is no longer ours to edit. It gets
  // the short form of the card, so the two records don't contain each other.
  rune.Edit().EquippedCard = Define::ToNoDetail(card);
  record.Rune = std::move(rune);
}

}  // namespace

int OwnedCard::Level() const { return CardLevels.LevelAt(Experience); }

const OwnedCard* CardBox::Find(int userCardId) const {
  auto found = std::ranges::find(Cards, userCardId, &OwnedCard::Id);
  return found == Cards.end() ? nullptr : &*found;
}

const OwnedCard& CardBox::Get(int userCardId) const {
  const OwnedCard* card = Find(userCardId);
  Require(card != nullptr, "the player has no such card");
  return *card;
}

// Searches and refuses through the const version. Casting the const away is allowed because the
// box itself is not const here.
OwnedCard& CardBox::Get(int userCardId) { return const_cast<OwnedCard&>(std::as_const(*this).Get(userCardId)); }

int CardBox::StoredCount() const { return static_cast<int>(std::ranges::count(Cards, true, &OwnedCard::IsStored)); }

int CardBox::BestLevel(int cardId) const {
  auto found = BestLevels.find(std::to_string(cardId));
  return found == BestLevels.end() ? 0 : found->second;
}

OwnedCard NewCard(const Catalogue& catalogue, int cardId, CardGrowth growth) {
  const CardRow& row = catalogue.Get<CardRow>(cardId);
  Require(growth.LimitBreaks >= 0 && growth.LimitBreaks <= Define::Card::ArousalMax, "no such limit break");
  // Comes after the check of the limit breaks, because the top level is looked up with them.
  Require(growth.Level >= 1 && growth.Level <= row.TopLevel(catalogue, growth.LimitBreaks), "no such level");
  Require(growth.SkillLevel >= 1 && growth.SkillLevel <= Skill::TopCommandLevel, "no such skill level");
  // The id stays 0 until AddCard. Each command of the row gets the same skill level.
  return {.CardId = cardId,
          .Experience = CardLevels.StartOf(growth.Level),
          .LimitBreaks = growth.LimitBreaks,
          .SkillLevels = std::vector<int>(row.Commands.size(), growth.SkillLevel)};
}

OwnedCard AddCard(Call& call, OwnedCard card) {
  CardBox& box = call.Edit<CardBox>();
  // Stored and held cards have separate places, so a full storage doesn't keep a held card out,
  // nor the other way round.
  Require(card.IsStored ? box.StoredCount() < box.StoragePlaces : box.FreePlaces() > 0, "no place for a card");
  card.Id = call.Store.NextId("card");
  // A time that the caller has set is kept.
  if (card.GotTime == engine::DateTime::Min) card.GotTime = call.Now;
  box.Cards.push_back(card);
  CollectCard(call, card.CardId, card.Level());
  // The hook gets the local copy, not the element in the box: a hook that adds a card itself could
  // move the vector's elements.
  OnCardAdded::Run(call, card);
  return card;
}

void CollectCard(Call& call, int cardId, int level) {
  int before = call.Mine<CardBox>().BestLevel(cardId);
  // A further copy at the same or a lower level changes nothing and runs no hook.
  if (level <= before) return;
  const CardRow& row = call.Catalogue.Get<CardRow>(cardId);
  // Written before the hooks run, so that they already find the new level in the box.
  call.Edit<CardBox>().BestLevels[std::to_string(cardId)] = level;
  OnBestCardLevel::Run(call, row, before, level);
}

void RemoveCard(Call& call, int userCardId) {
  CardBox& box = call.Edit<CardBox>();
  // Get refuses an id that is not the player's, so the checks below deal with a card that exists.
  Require(!box.Get(userCardId).IsProtected, "the card is protected");
  Require(box.FavoriteId != userCardId, "the card is the favourite");
  Require(!CardsInDecks(call).contains(userCardId), "the card is in a deck");
  // Comes after all checks, so that a refused removal leaves the decks as they were.
  LeaveHiddenDecks(call, userCardId);
  std::erase_if(box.Cards, [&](const OwnedCard& card) { return card.Id == userCardId; });
}

void AddCardExperience(Call& call, int userCardId, int64_t experience) {
  Require(experience >= 0, "no such amount");
  OwnedCard& card = call.Edit<CardBox>().Get(userCardId);
  // The limit is the start of the top level, not its end.
  int top = CardLevels.StartOf(call.Catalogue.Get<CardRow>(card.CardId).TopLevel(call.Catalogue, card.LimitBreaks));
  // The smaller amount is chosen in 64 bits, so a huge gain such as 2^40 is cut to what is missing
  // before it is narrowed to int.
  card.Experience += static_cast<int>(std::min<int64_t>(experience, top - card.Experience));
  CollectCard(call, card.CardId, card.Level());
}

bool IsAvailable(Call& call, CharacterKind character) {
  const CardBox& box = call.Mine<CardBox>();
  // Goes by the best levels, which stay when a card is removed, so a character remains available
  // without any of her cards.
  return std::ranges::any_of(call.Catalogue.All<CardRow>(), [&](const CardRow& row) {
    return row.Character == character && box.HasEverOwned(row.Id);
  });
}

std::vector<Skill> SkillsOf(const Catalogue& catalogue, const OwnedCard& card) {
  const CardRow& row = catalogue.Get<CardRow>(card.CardId);
  ElementKind element = catalogue.Get<CharacterRow>(row.Character).Element;
  std::vector<Skill> skills = SkillsOf(catalogue, {row.Commands, row.Passive, row.LimitBreakSkill}, element);
  for (Skill& skill : skills) {
    if (skill.Slot == Skill::LimitBreakSlot) {
      // Grows with the limit breaks instead of being trained: none gives level 1, four give level
      // 5.
      skill.Level = card.LimitBreaks + 1;
      skill.TopLevel = Define::Card::ArousalMax + 1;
    } else if (skill.Slot != Skill::PassiveSlot) {
      // Slots count from 1 and the vector from 0. A command without a stored level, as when its
      // row has more commands than the card has levels, keeps the level that it came with.
      if (skill.Slot <= std::ssize(card.SkillLevels)) skill.Level = card.SkillLevels[skill.Slot - 1];
      skill.TopLevel = Skill::TopCommandLevel;
    }
  }
  return skills;
}

CardDescriber::CardDescriber(Call& call) : _call(call), _box(call.Mine<CardBox>()), _inDecks(CardsInDecks(call)) {
  // IsSpare reads the box and the decks, which the initializers above have set. It adds 1 or 0, so
  // a card id without a spare copy has the entry 0.
  for (const OwnedCard& card : _box.Cards) _spares[card.CardId] += IsSpare(card);
}

Rec<CardUserCardResponse> CardDescriber::operator()(const OwnedCard& card) const {
  Rec<CardUserCardResponse> record = DescribeCard(_call.Catalogue, card);
  // Nobody's card has no deck, favourite or rune to look up.
  if (card.Id == 0) return record;
  auto spares = _spares.find(card.CardId);
  // A card cannot serve its own limit break. If it is a spare itself, one more is needed: a single
  // spare copy gives 1 > 1, which is false, while a card in a deck with one spare copy beside it
  // gives 1 > 0.
  bool hasSpare = spares != _spares.end() && spares->second > (IsSpare(card) ? 1 : 0);
  record.Edit().CanArousal = hasSpare && !card.IsStored && card.LimitBreaks < Define::Card::ArousalMax;
  record.Edit().InUnit = _inDecks.contains(card.Id);
  record.Edit().InFavorite = _box.FavoriteId == card.Id;
  // Fetched from the player's own runes, and put on after the base values are complete.
  if (card.UserRuneId != 0) PutOn(record, DescribeRune(_call.Catalogue, _call.Mine<RuneBox>().Get(card.UserRuneId)));
  return record;
}

Rec<CardUserCardNoDetailResponse> CardDescriber::WithoutDetail(const OwnedCard& card) const {
  // Starts from the outline, so no skills are described, and the values are those without a rune.
  Rec<CardUserCardNoDetailResponse> record = Define::ToNoDetail(OutlineCard(_call.Catalogue, card));
  record.Edit().InUnit = _inDecks.contains(card.Id);
  record.Edit().InFavorite = _box.FavoriteId == card.Id;
  return record;
}

// The conditions match what RemoveCard refuses, and also leave out stored cards and those with all
// their limit breaks.
bool CardDescriber::IsSpare(const OwnedCard& card) const {
  return !card.IsStored && !card.IsProtected && card.LimitBreaks < Define::Card::ArousalMax &&
         card.Id != _box.FavoriteId && !_inDecks.contains(card.Id);
}

Rec<CardUserCardResponse> DescribeCard(Call& call, const OwnedCard& card) { return CardDescriber(call)(card); }

Rec<CardUserCardResponse> DescribeCard(const Catalogue& catalogue, const OwnedCard& card) {
  Rec<CardUserCardResponse> record = OutlineCard(catalogue, card);
  record.Edit().SkillList = DescribeSkills(catalogue, SkillsOf(catalogue, card), card.CardId);
  return record;
}

}  // namespace server
