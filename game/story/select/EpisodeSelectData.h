#pragma once
#include <algorithm>
#include <optional>
#include <utility>

#include "game/framework/component/DataBase.h"
#include "game/net/records/Episodes.h"

// What the player has chosen, and the lists of the present visit. The answer to an earlier visit may still arrive after
// the reset, so a screen listens to the Changes() of a list.
class EpisodeSelectData : public DataBase {
public:
  template <class T>
  using Record = engine::Rx<engine::Rec<T>>;

  engine::Rx<std::string> SelectedChapterId;
  engine::Rx<int> SelectedKizunaId;
  Record<CorvaneServer::CardUserCardResponse> SelectedDress;
  Record<CorvaneServer::EpisodeBannerResponse> SelectedEvent;

  Record<CorvaneServer::EpisodeGetCategoryKindListResponse> CategoryKindList;
  Record<CorvaneServer::EpisodeGetChapterListResponse> ChapterList;
  Record<CorvaneServer::EpisodeGetCharacterListResponse> KizunaList;
  Record<CorvaneServer::EpisodeGetCardListResponse> DressList;
  Record<CorvaneServer::EpisodeGetBannerListResponse> EventList;
  // It names its kind and group, which are not the selected ones while the next list is on its way.
  Record<CorvaneServer::EpisodeGetEpisodeListResponse> TitleList;

  CorvaneServer::EpisodeStoryKind SelectedStoryKind{};
  std::string SelectedGroupId;  // for the next list that arrives, once

  // All that the list screen has shown.
  void ResetData();
  // Silently: what the player taps next counts as new, also the same again.
  void ForgetChoice();

  // Uses up SelectedGroupId: the place of the entry that it names, open or not, else of the first that is a default.
  template <class Entry, class GroupIdOf, class IsDefault>
  std::optional<int> Preselect(const std::vector<Entry>& entries, GroupIdOf groupIdOf, IsDefault isDefault) {
    std::string wanted = std::exchange(SelectedGroupId, "");
    auto chosen = wanted.empty() ? entries.end() : std::ranges::find(entries, wanted, groupIdOf);
    if (chosen == entries.end()) chosen = std::ranges::find_if(entries, isDefault);
    return chosen == entries.end() ? std::nullopt : std::optional(static_cast<int>(chosen - entries.begin()));
  }

  // The answers that arrive from now on.
  template <class T>
  static engine::Stream<engine::Rec<T>> Answers(const Record<T>& list) {
    return list.Changes().Where([](const engine::Rec<T>& answer) { return answer.Has(); });
  }

  FIELDS_ON(DataBase)
};
