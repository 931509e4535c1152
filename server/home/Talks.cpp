#include <algorithm>

#include "game/core/define/Api.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/Dice.h"
#include "server/core/Voices.h"
#include "server/core/tables/CharacterRow.h"
#include "server/home/LineUp.h"

namespace server {

namespace {

constexpr size_t LongestTalk = 4;  // lines

// The rows of a talk follow each other.
struct TalkLineRow {
  std::string Talk;
  CharacterKind Speaker{};
  std::string Text;
  bool IsOptional = false;  // without her the others still talk

  void Check(const Catalogue& catalogue) const {
    catalogue.Get<CharacterRow>(Speaker);
    Require(!Text.empty(), "a line needs a text");
  }
  FIELDS(Talk, Speaker, Text, IsOptional)
};
const Table<TalkLineRow> talkLineTable("home/talks");

// Talks come by the clock, so they have dice of their own: the player's throw the same however long home was open.
struct HomeTalks {
  std::string LastTalk;
  server::Dice Dice;
  FIELDS(LastTalk, Dice)
};

struct PossibleTalk {
  std::string Id;
  HomeGetActionResponse Lines;
  bool LacksSpeaker = false;
  int Weight = 0;  // those with several speakers come more often
};

std::vector<PossibleTalk> PossibleTalks(Call& call) {
  Rec<HomeSceneResponse> scene = HomeSceneOf(call);
  std::vector<PossibleTalk> talks;
  for (const TalkLineRow& line : call.Catalogue.All<TalkLineRow>()) {
    if (talks.empty() || talks.back().Id != line.Talk) talks.push_back({line.Talk});
    PossibleTalk& talk = talks.back();
    auto speaker = std::ranges::find(scene->Characters, line.Speaker, [](auto& one) { return one->CharacterKind; });
    if (speaker == scene->Characters.end()) {
      talk.LacksSpeaker |= !line.IsOptional;
    } else if (talk.Lines.Sequence.size() < LongestTalk) {
      talk.Lines.Sequence.emplace_back().Edit() = {*speaker, VoiceOf(call.Catalogue, line.Speaker, line.Text)};
      talk.Weight++;
    }
  }
  std::erase_if(talks, [](const PossibleTalk& talk) { return talk.LacksSpeaker || talk.Weight == 0; });
  return talks;
}

HomeGetActionResponse GetTalk(Call& call) {
  std::vector<PossibleTalk> talks = PossibleTalks(call);
  HomeTalks& past = call.Edit<HomeTalks>();
  if (talks.size() > 1) std::erase_if(talks, [&](const PossibleTalk& talk) { return talk.Id == past.LastTalk; });
  const PossibleTalk& talk = past.Dice.OneOf(talks, &PossibleTalk::Weight);
  past.LastTalk = talk.Id;
  return talk.Lines;
}

const ActionTable talkActions{{Define::Api::HomeAction::GetAction, GetTalk, {.IsPolled = true}}};

}  // namespace

}  // namespace server
