/*
 * Finds out whose birthday it is, plays the skit for it once a day and names the season of home
 * after it. The skit is put together from the table's pages, in their order, and the day is noted
 * for the player only when there was something to show. Both the skit and the season's name rest
 * on IsBirthdayOf, so they agree on who is celebrated.
 */
#include "server/home/Birthdays.h"

#include <algorithm>

#include "game/core/define/Api.h"
#include "game/core/define/Transition.h"
#include "game/net/records/Common.h"
#include "game/net/records/Home.h"
#include "server/account/Guides.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/Situation.h"
#include "server/core/tables/CharacterRow.h"
#include "server/home/LineUp.h"

namespace server {

namespace {

// One page of the skit on the birthday of a character.
struct BirthdayPageRow {
  // The speaker need not be the one whose birthday it is: guests have pages too.
  CharacterKind Birthday{}, Speaker{};
  std::string Face, Text;
  void Check(const Catalogue& catalogue) const {
    catalogue.Get<CharacterRow>(Speaker);
    Require(!Text.empty(), "a page needs a text");
  }
  FIELDS(Birthday, Speaker, Face, Text)
};
const Table<BirthdayPageRow> birthdayPageTable("home/birthdays");

// The starting value of -1 stands for a player who has seen none. Only the latest day is kept, as
// it is only compared with today.
struct SeenBirthdaySkit {
  int Day = -1;
  FIELDS(Day)
};

bool IsBirthdayOf(Call& call, CharacterKind character) {
  const CharacterRow& row = call.Catalogue.Get<CharacterRow>(character);
  return row.BirthMonth == call.Now.Month() && row.BirthDay == call.Now.Day();
}

BirthdayGetBirthdaySkitResponse GetBirthdaySkit(Call& call) {
  BirthdayGetBirthdaySkitResponse skit;
  // Home plays its guide in place of a skit, which then waits for the next visit.
  if (!HasReadGuide(call, Define::TransitionCode::Root::Home)) return skit;
  if (call.Mine<SeenBirthdaySkit>().Day == call.Calendar.Day) return skit;
  // When characters share a birthday, the pages of all of them go into one skit.
  for (const BirthdayPageRow& page : call.Catalogue.All<BirthdayPageRow>()) {
    if (!IsBirthdayOf(call, page.Birthday)) continue;
    const CharacterRow& speaker = call.Catalogue.Get<CharacterRow>(page.Speaker);
    // Who stands at home needs no portrait: she would be there twice.
    bool isThere = std::ranges::any_of(HomeSceneOf(call)->Characters,
                                       [&](auto& character) { return character->CharacterKind == page.Speaker; });
    std::string portrait = isThere ? "" : "spine--" + speaker.UnifiedName;
    skit.BirthdaySkitList.emplace_back().Edit() = {speaker.Name, page.Text, portrait, page.Face};
  }
  // Noted only if there were pages. Neither an ordinary day nor a visit that plays the guide uses
  // up the skit.
  if (!skit.BirthdaySkitList.empty()) call.Edit<SeenBirthdaySkit>().Day = call.Calendar.Day;
  return skit;
}

const ActionTable birthdayActions{{Define::Api::BirthdayAction::GetBirthdaySkit, GetBirthdaySkit}};
const Situation birthdaySituation({.Name = "birthday", .Base = "settled", .Time = "2030-01-10 12:00:00"});

}  // namespace

std::string BirthdaySeasonId(Call& call) {
  // Each number brings its own underscore, so 6 and 7 give "_6_7", and an empty text means that
  // nobody has a birthday. The order is that of the character table, which keeps the id stable.
  std::string numbers;
  for (const CharacterRow& row : call.Catalogue.All<CharacterRow>()) {
    if (IsBirthdayOf(call, row.Id)) numbers += "_" + std::to_string(static_cast<int>(row.Id));
  }
  return numbers.empty() ? "" : "home_birthday" + numbers;
}

}  // namespace server
