// Each week the player may choose a character. At the weekend she has an episode for them.
#include "game/core/define/Api.h"
#include "game/net/records/Characters.h"
#include "game/net/records/Common.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/Situation.h"
#include "server/core/player/Cards.h"
#include "server/core/player/HomeButtons.h"
#include "server/core/tables/CharacterRow.h"
#include "server/home/LineUp.h"
#include "server/story/Episodes.h"

namespace server {

namespace {

// The episodes of all characters stand in this one chapter.
constexpr const char *SelectionChapter = "1", *SelectionIcon = "ui--banner--selection--1";

// Never reset: the week it was made in is kept beside it, and ChoiceOf ignores a choice from any
// other week. The starting value of -1 means that none was made.
struct WeeklyChoice {
  int Week = -1;
  CharacterKind Character{};
  FIELDS(Week, Character)
};

// Saturday and the next Monday begin.
engine::DateTime SelectionEnd(Call& call) { return call.Calendar.WeekStart.Date() + engine::TimeSpan::FromDays(5); }
// Date() drops the time of day, so both limits fall at midnight. In the week of Saturday 5 January
// 2030, choosing ends as that day begins and the campaign ends as Monday the 7th begins.
engine::DateTime CampaignEnd(Call& call) { return call.Calendar.WeekEnd.Date(); }

bool IsSelecting(Call& call) { return call.Now < SelectionEnd(call); }

std::optional<CharacterKind> ChoiceOf(Call& call) {
  const WeeklyChoice& choice = call.Mine<WeeklyChoice>();
  return choice.Week == call.Calendar.Week ? std::optional(choice.Character) : std::nullopt;
}

// For who has chosen nobody it ends with the period.
bool HasCampaign(Call& call) { return IsSelecting(call) || (ChoiceOf(call) && call.Now < CampaignEnd(call)); }

// Each character has one, with her number as its id.
const EpisodeRow& ChosenEpisode(Call& call) {
  // Needs a choice made this week: value() throws without one, so callers test for it first.
  return EpisodeOf(call.Catalogue, EpisodeStoryKind::CharacterSelection, SelectionChapter,
                   std::to_string(static_cast<int>(ChoiceOf(call).value())));
}

bool IsChosenEpisode(Call& call, const EpisodeRow& episode) {
  // An episode once read stays open for good. Otherwise it must be the one chosen, and the weekend
  // must have come. ChoiceOf has to be asked before ChosenEpisode, which throws without a choice.
  // Comparing addresses works because both are rows of the catalogue.
  return HasRead(call, episode) || (!IsSelecting(call) && ChoiceOf(call) && &ChosenEpisode(call) == &episode);
}
const EpisodeGate selectionGate(EpisodeStoryKind::CharacterSelection, IsChosenEpisode);

// Answers during the weekend too, but then with an empty end time. Without a choice the current
// character is the enum's zero value.
CharacterSelectionGetDataResponse GetSelection(Call& call) {
  Require(HasCampaign(call), ErrorCodeKind::OutOfTerm);
  return {.Title = call.Catalogue.Text("selection.title"),
          .Text = call.Catalogue.Text("selection.text"),
          .SelectionEndTime = IsSelecting(call) ? TimeText(SelectionEnd(call)) : "",
          .SelectableCharacterList = SelectableCharacters(call),
          .CurrentCharacterKind = ChoiceOf(call).value_or(CharacterKind{})};
}

void SetSelection(Call& call, const CharacterSelectionSetCharacterRequest& request) {
  // Until Saturday a new choice simply replaces the earlier one.
  Require(IsSelecting(call), ErrorCodeKind::OutOfTerm);
  auto character = static_cast<CharacterKind>(request.CharacterKind);
  // Tested before anything is stored, since the number comes from the client.
  Require(IsAvailable(call, character), "the character cannot be chosen");
  call.Edit<WeeklyChoice>() = {call.Calendar.Week, character};
}

CharacterSelectionGetEpisodeResponse GetSelectionEpisode(Call& call) {
  // Together these mean that a choice exists: once choosing is over, HasCampaign holds only with
  // one. The lookups below rely on it.
  Require(!IsSelecting(call) && HasCampaign(call), ErrorCodeKind::OutOfTerm);
  const EpisodeRow& episode = ChosenEpisode(call);
  return {.Title = episode.Title,
          .Text = episode.Summary,
          .CharacterName = call.Catalogue.Get<CharacterRow>(*ChoiceOf(call)).Name,
          .ChapterId = episode.ChapterId,
          .CharacterSelectionEpisode = DescribeEpisode(call, episode)};
}

// Puts the campaign on the event button of home, with the end of the current stage. Without a
// campaign the button is left untouched.
void OfferCampaign(Call& call, HomeButtonsResponse& buttons) {
  if (!HasCampaign(call)) return;
  CommonIconButtonResponse& icon = buttons.Event.Edit();
  icon.IconAssetName = SelectionIcon;
  icon.EndDateTime = TimeText(IsSelecting(call) ? SelectionEnd(call) : CampaignEnd(call));
  CommonButtonResponse& button = icon.CommonButtonResponse.Edit();
  button.BannerText = call.Catalogue.Text(IsSelecting(call) ? "selection.running" : "selection.over");
  std::optional<CharacterKind> choice = ChoiceOf(call);
  if (choice)
    button.GuideText = call.Catalogue.Text("selection.chosen", {call.Catalogue.Get<CharacterRow>(*choice).Name});
  // The badge calls for what is still to be done: choosing during the week, reading at the
  // weekend. ChosenEpisode is reached only on the second branch, where HasCampaign has made sure
  // of a choice.
  bool isWaiting = IsSelecting(call) ? !choice : !HasRead(call, ChosenEpisode(call));
  if (isWaiting) button.BadgeText = "!";
}
const OnHomeButtons campaignButton(OfferCampaign);

const Situation invitedSituation({.Name = "invited",
                                  .Base = "settled",
                                  .Build =
                                      [](Call& call) {
                                        // The time below is a Saturday noon, after choosing has
                                        // ended, so it is this choice that opens an episode.
                                        call.Edit<WeeklyChoice>() = {call.Calendar.Week, CharacterKind::Kaori};
                                      },
                                  .Time = "2030-01-05 12:00:00"});

const ActionTable selectionActions{
    {Define::Api::CharacterSelectionAction::GetData, GetSelection},
    {Define::Api::CharacterSelectionAction::SetCharacter, SetSelection},
    {Define::Api::CharacterSelectionAction::GetEpisode, GetSelectionEpisode},
};

}  // namespace

}  // namespace server
