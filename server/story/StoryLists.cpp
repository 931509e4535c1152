// The library of stories: its categories, the groups of each, and their episodes.
#include <algorithm>

#include "game/core/define/Api.h"
#include "game/net/records/Common.h"
#include "game/net/records/Home.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/player/Cards.h"
#include "server/core/player/HomeButtons.h"
#include "server/core/player/Levels.h"
#include "server/core/tables/CharacterRow.h"
#include "server/quest/QuestRows.h"
#include "server/story/Episodes.h"

namespace server {

namespace {

// One group of the extra stories. Both the banner list and the count of waiting extra stories go
// by these rows, and Check keeps a banner from leading to an empty list.
struct EpisodeBannerRow {
  EpisodeStoryKind Story{};
  std::string ChapterId, Banner;
  void Check(const Catalogue& catalogue) const {
    Require(!EpisodesOf(catalogue, Story, ChapterId).empty(), "the group has no episodes");
  }
  FIELDS(Story, ChapterId, Banner)
};
const Table<EpisodeBannerRow> episodeBannerTable("*/episode_banners");

// Birthday episodes without a price are open from the start. One with a price gets false here and
// opens only through the release that EpisodeGate::IsOpen looks up first.
const EpisodeGate birthdayGate(EpisodeStoryKind::BirthDay,
                               [](Call&, const EpisodeRow& episode) { return episode.Keys == 0; });

int WaitingCount(Call& call, EpisodeStoryKind story, const std::string& groupId) {
  return static_cast<int>(std::ranges::count_if(EpisodesOf(call.Catalogue, story, groupId),
                                                [&](const EpisodeRow* episode) { return IsWaiting(call, *episode); }));
}

// This takes the whole story in one pass, whatever the group, so it also counts episodes whose
// group appears in no list.
int WaitingCount(Call& call, EpisodeStoryKind story) {
  return static_cast<int>(std::ranges::count_if(call.Catalogue.All<EpisodeRow>(), [&](const EpisodeRow& episode) {
    return episode.Story == story && IsWaiting(call, episode);
  }));
}

// The count goes by banners: a group without one adds nothing, and a group with two rows would be
// counted twice.
int WaitingExtraCount(Call& call) {
  int count = 0;
  for (auto& row : call.Catalogue.All<EpisodeBannerRow>()) count += WaitingCount(call, row.Story, row.ChapterId);
  return count;
}

// The chapters come from the main quests and are joined to their episodes by ChapterId. A chapter
// without episodes is still listed, but as unavailable, since any_of is false for an empty list.
EpisodeGetChapterListResponse ListStoryChapters(Call& call) {
  EpisodeGetChapterListResponse list{EpisodeStoryKind::Story};
  for (const QuestChapterRow& chapter : call.Catalogue.All<QuestChapterRow>()) {
    if (chapter.Kind != QuestKind::Main) continue;
    auto isOpen = [&](const EpisodeRow* episode) { return EpisodeGate::IsOpen(call, *episode); };
    list.ChapterList.emplace_back().Edit() = {
        .ChapterId = chapter.ChapterId,
        .Number = chapter.ChapterId,
        .Name = chapter.Name,
        .IsAvailable = std::ranges::any_of(EpisodesOf(call.Catalogue, list.StoryKind, chapter.ChapterId), isOpen),
        .HasUnread = WaitingCount(call, list.StoryKind, chapter.ChapterId) > 0};
  }
  return list;
}

// Characters who are not yet available are listed too, with IsAvailable false.
EpisodeGetCharacterListResponse ListStoryCharacters(Call& call) {
  EpisodeGetCharacterListResponse list{EpisodeStoryKind::Kizuna};
  for (const CharacterRow& character : call.Catalogue.All<CharacterRow>()) {
    list.CharacterList.emplace_back().Edit() = {
        .CharacterKind = character.Id,
        .IsAvailable = IsAvailable(call, character.Id),
        .HasUnread = WaitingCount(call, list.StoryKind, RowId(character.Id).Text) > 0,
        .KizunaLevel = BondLevelOf(call, character.Id),
        .MaxKizunaLevel = TopBondLevel};
  }
  return list;
}

// The best copy of each card, the rarest first: those have the stories.
EpisodeGetCardListResponse ListStoryCards(Call& call) {
  // The map's order is the order of the list. The negated rarity puts the highest first: 4 and 3
  // become -4 and -3. Cards of equal rarity follow by ascending id. The pointers lead into the
  // card box, so no card may be added or removed until the list is built.
  std::map<std::pair<int, int>, const OwnedCard*> bestCopies;
  for (const OwnedCard& card : call.Mine<CardBox>().Cards) {
    int rarity = static_cast<int>(call.Catalogue.Get<CardRow>(card.CardId).Rarity);
    // The reference writes straight into the map, where a new entry starts as null. With equal
    // experience the copy that comes first in the box stays.
    const OwnedCard*& best = bestCopies[{-rarity, card.CardId}];
    if (!best || card.Experience > best->Experience) best = &card;
  }
  EpisodeGetCardListResponse list{EpisodeStoryKind::Card};
  CardDescriber describe(call);
  for (const auto& [place, card] : bestCopies) {
    list.CardList.emplace_back().Edit() = {
        .UserCard = describe(*card), .HasUnread = WaitingCount(call, list.StoryKind, std::to_string(card->CardId)) > 0};
  }
  return list;
}

EpisodeGetBannerListResponse ListStoryBanners(Call& call) {
  EpisodeGetBannerListResponse list;
  for (const EpisodeBannerRow& row : call.Catalogue.All<EpisodeBannerRow>()) {
    list.BannerList.emplace_back().Edit() = {.StoryKind = row.Story,
                                             .EpisodeGroupId = row.ChapterId,
                                             .BannerAssetName = row.Banner,
                                             .HasUnread = WaitingCount(call, row.Story, row.ChapterId) > 0};
  }
  return list;
}

// Most cards have none.
EpisodeGetEpisodeListResponse ListEpisodes(Call& call, const EpisodeGetEpisodeListRequest& request) {
  // The group is not checked: an unknown one gives an empty list, while reading or releasing an
  // unknown episode is refused.
  EpisodeGetEpisodeListResponse list{request.StoryKind, request.ChapterId};
  for (const EpisodeRow* episode : EpisodesOf(call.Catalogue, request.StoryKind, request.ChapterId)) {
    // Describing does more than fill the list: it notes open, unread episodes as offered, so that
    // they can still be read if they close while the player looks at them.
    list.EpisodeList.push_back(DescribeEpisode(call, *episode));
  }
  return list;
}

EpisodeGetCategoryKindListResponse ListStoryCategories(Call& call) {
  EpisodeGetCategoryKindListResponse list;
  // The lock and the badge are independent: hasGroups alone enables the button, even when nothing
  // is waiting.
  auto add = [&](EpisodeCategoryKind kind, EpisodeStoryKind story, bool hasGroups, int waiting) {
    EpisodeCategoryKindResponse& category = list.CategoryKindList.emplace_back().Edit();
    category.CategoryKind = kind;
    category.Button.Edit() = {.StateKind = hasGroups ? CommonButtonStateKind::Enabled : CommonButtonStateKind::Locked,
                              .BadgeText = BadgeText(waiting),
                              .TransitionCode = "episode/" + RowId(story).Text};
  };
  using Story = EpisodeStoryKind;
  // Both the bond and the dress category stay locked until the player holds a card; the main story
  // is enabled for everybody.
  bool hasCards = !call.Mine<CardBox>().Cards.empty();
  add(EpisodeCategoryKind::Story, Story::Story, true, WaitingCount(call, Story::Story));
  add(EpisodeCategoryKind::Kizuna, Story::Kizuna, hasCards, WaitingCount(call, Story::Kizuna));
  add(EpisodeCategoryKind::Card, Story::Card, hasCards, WaitingCount(call, Story::Card));
  // The extra category covers the stories of all banners. Nymph only supplies its transition code,
  // while the lock and the count go by the banner rows.
  add(EpisodeCategoryKind::Extra, Story::Nymph, !call.Catalogue.All<EpisodeBannerRow>().empty(),
      WaitingExtraCount(call));
  return list;
}

// The button's badge sums up the same four counts as the categories. A banner for a group of one
// of the three stories below would be counted twice, here and in WaitingExtraCount.
void MarkStoryButton(Call& call, HomeButtonsResponse& buttons) {
  int waiting = WaitingExtraCount(call);
  for (auto story : {EpisodeStoryKind::Story, EpisodeStoryKind::Kizuna, EpisodeStoryKind::Card}) {
    waiting += WaitingCount(call, story);
  }
  buttons.Story.Edit().BadgeText = BadgeText(waiting);
}
const OnHomeButtons storyButton(MarkStoryButton);

const ActionTable storyListActions{
    {Define::Api::EpisodeAction::GetCategoryKindList, ListStoryCategories},
    {Define::Api::EpisodeAction::GetChapterList, ListStoryChapters},
    {Define::Api::EpisodeAction::GetCharacterList, ListStoryCharacters},
    {Define::Api::EpisodeAction::GetCardList, ListStoryCards},
    {Define::Api::EpisodeAction::GetBannerList, ListStoryBanners},
    {Define::Api::EpisodeAction::GetEpisodeList, ListEpisodes},
};

}  // namespace

}  // namespace server
