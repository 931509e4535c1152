// The top of はなびの福引 with its hostess, and the lists of its stages.
#include "game/core/define/Api.h"
#include "game/net/records/Cards.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/Voices.h"
#include "server/core/player/Cards.h"
#include "server/event/box/BoxRules.h"
#include "server/story/Episodes.h"

namespace server {

namespace {

constexpr int BoxHostessCardId = 1004;

struct BoxLineRow {
  bool IsAnswer = false;  // to a touch; else she says it by herself
  std::string Motion, Text;
  FIELDS(IsAnswer, Motion, Text)
};
const Table<BoxLineRow> boxLineTable("box/lines");

const EpisodeGate boxGate(EpisodeStoryKind::BoxGacha, EventRules::IsEpisodeOpen);

// Sorts the lines into those for a touch and those for waiting, keeping the order of the table
// within each. The voice is looked up by speaker and text, so the lines have to be ones that this
// character speaks.
Rec<BoxGachaEventCharacterEventResponse> DescribeBoxLines(const Catalogue& catalogue, CharacterKind speaker) {
  BoxGachaEventCharacterEventResponse lines;
  for (const BoxLineRow& line : catalogue.All<BoxLineRow>()) {
    auto& actions = line.IsAnswer ? lines.Click : lines.Wait;
    actions.emplace_back().Edit() = {VoiceOf(catalogue, speaker, line.Text), "room--motion--" + line.Motion};
  }
  return Rec<BoxGachaEventCharacterEventResponse>::New(std::move(lines));
}

// The cards are made new from the catalogue, without a look at the player's own. They appear
// whether or not the player has them, and a card's growth in the player's hands does not show.
std::vector<Rec<CardSpecialEffectCardDetailResponse>> DescribeBonusCards(Call& call) {
  std::vector<Rec<CardSpecialEffectCardDetailResponse>> cards;
  for (const auto& card : boxRules.SpecialEffectCards(call)) {
    cards.emplace_back().Edit() = {DescribeCard(call.Catalogue, NewCard(call.Catalogue, card->CardId)),
                                   card->SpecialEffectList, card->SpecialEffectKind};
  }
  return cards;
}

// The way to the bosses comes before the rest of the quests.
std::string NextQuestCondition(Call& call) {
  // While the first boss is closed, the general hint about the way to the bosses takes the place
  // of any hint about a single stage.
  if (!boxRules.IsBossEnabled(call)) return call.Catalogue.Text("box.to_bosses");
  std::string condition = boxRules.NextCondition(call, BoxRules::QuestChapterId);
  // An empty condition means that no quest of the chapter is waiting for another to be cleared,
  // and a fixed text says so.
  return condition.empty() ? call.Catalogue.Text("box.quests_open") : condition;
}

// Puts the page together from the shared rules and from the hostess, whose card supplies the
// character, the costume and the voice of her lines. The quests are listed here in full; for the
// bosses there is only the flag that tells whether they are open.
BoxGachaEventTopResponse GetBoxTop(Call& call, const BoxGachaEventTopRequest& request) {
  using enum EventEpisodeRole;
  boxRules.RequireEvent(call, request.QuestId);
  // A card made for display: the player need not own it, and none is granted.
  Rec<CardUserCardResponse> hostess = DescribeCard(call.Catalogue, NewCard(call.Catalogue, BoxHostessCardId));
  // Needed twice, for the episode itself and for its chapter id.
  const EpisodeRow& opening = boxRules.Episode(call.Catalogue, Opening);
  BoxGachaEventTopResponse top{.CharacterKind = hostess->CharacterKind,
                               .CardId = hostess->CardId,
                               .Costume3dId = hostess->Costume3dId,
                               .CharacterEvent = DescribeBoxLines(call.Catalogue, hostess->CharacterKind),
                               .ScheduleKind = boxRules.Schedule(call),
                               .EventEndTime = boxRules.EndTime(call),
                               .BgAssetName = "ui--room--bg--10",
                               .BgOptionPrefabAssetName = "effect--box--confetti",
                               .QuestKind = QuestKind::BoxGacha,
                               .QuestId = boxRules.QuestId(),
                               .ChapterId = BoxRules::QuestChapterId,
                               .StageList = boxRules.DescribeChapter(call, BoxRules::QuestChapterId),
                               .SpecialEffectAppealInfo = DescribeBonusCards(call),
                               .OpeningEpisode = DescribeEpisode(call, opening),
                               .EpisodeChapterId = opening.ChapterId,
                               .IsFirstTime = boxRules.IsDue(call, Opening),
                               .Caution = call.Catalogue.Text("box.caution"),
                               .NextCondition = NextQuestCondition(call),
                               .IsBossEnabled = boxRules.IsBossEnabled(call)};
  // The opening is sent at all times with IsFirstTime to tell whether it is due, but the ending is
  // sent only when it is due, so its presence is the sign to play it.
  if (boxRules.IsDue(call, Ending)) top.EndingEpisode = DescribeEpisode(call, boxRules.Episode(call.Catalogue, Ending));
  return top;
}

// Gives the same stages and the same hint as the top page, so the two agree for the same state of
// the player.
BoxGachaEventGetNormalQuestListResponse ListBoxQuests(Call& call,
                                                      const BoxGachaEventGetNormalQuestListRequest& request) {
  boxRules.RequireEvent(call, request.QuestId);
  return {QuestKind::BoxGacha, BoxRules::QuestChapterId, boxRules.DescribeChapter(call, BoxRules::QuestChapterId),
          NextQuestCondition(call)};
}

BoxGachaEventGetBossBattleListResponse ListBoxBosses(Call& call, const BoxGachaEventGetBossBattleListRequest& request) {
  boxRules.RequireEvent(call, request.QuestId);
  // Concerns the boss chapter alone and looks at which stages have been cleared. A boss that is
  // shut because of its weekday or its daily plays does not appear as the condition; the stage
  // records carry those limits instead.
  std::string condition = boxRules.NextCondition(call, BoxRules::BossChapterId);
  // Unlike the list of quests this one repeats the bonus cards.
  return {QuestKind::BoxGacha, BoxRules::BossChapterId, boxRules.DescribeChapter(call, BoxRules::BossChapterId),
          DescribeBonusCards(call), condition.empty() ? call.Catalogue.Text("box.bosses_open") : condition};
}

// Drawing, the box details and the change of box belong to the same group of actions but are
// registered in a table of their own, next to the code for the boxes.
const ActionTable boxListActions{{Define::Api::BoxGachaEventAction::Root, GetBoxTop},
                                 {Define::Api::BoxGachaEventAction::GetNormalQuestList, ListBoxQuests},
                                 {Define::Api::BoxGachaEventAction::GetBossBattleList, ListBoxBosses}};

}  // namespace

}  // namespace server
