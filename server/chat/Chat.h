#pragma once
#include <string>
#include <vector>

#include "engine/files/DateTime.h"
#include "game/net/records/Chat.h"
#include "server/core/fwd.h"
#include "server/core/player/Runes.h"

namespace server {

struct ChatPost {
  int Id = 0;
  std::string UserId;  // empty: the server's own
  std::string Text;
  std::string StampId;
  engine::DateTime Time;
  Rec<ChatMessageClickActionResponse> ClickAction;
  Rec<OwnedRune> Rune;  // that it links, as it was then
  FIELDS(Id, UserId, Text, StampId, Time, ClickAction, Rune)
};

// By the team's id.
struct TeamChat {
  static constexpr int FirstPostId = 2;  // the client takes 1 for none
  static constexpr int MostPosts = 300, PostsOfPage = 20;

  std::vector<ChatPost> Posts;  // oldest first; ids rise
  FIELDS(Posts)
};

// Of each player.
struct ChatReader {
  static constexpr int MostUsedStamps = 8;

  int LastReadId = 0;
  std::vector<std::string> UsedStampIds;  // the latest first
  FIELDS(LastReadId, UsedStampIds)
};

// All are about the player's team. Without one the chat is empty, and nothing is posted.
const TeamChat& ChatOf(Call& call);
// Gives it its id, and the present time unless it has one. The oldest post makes room.
void AddChatPost(Call& call, ChatPost post);
// As the player. Refuse who has no team, an unfit text, and a stamp that is not the player's.
void PostChatText(Call& call, const std::string& text);
void PostChatStamp(Call& call, const std::string& stampId);
void MarkChatRead(Call& call);

// The server tells the team what the player has done. A card of the highest rarity is told without being asked for.
ChatPost CardNews(Call& call, int cardId);
ChatPost RuneNews(Call& call, const OwnedRune& rune);
ChatPost RaidBossNews(Call& call, const std::string& bossName);
inline void AnnounceRune(Call& call, const OwnedRune& rune) { AddChatPost(call, RuneNews(call, rune)); }
inline void AnnounceRaidBoss(Call& call, const std::string& bossName) {
  AddChatPost(call, RaidBossNews(call, bossName));
}

// Null unless a post in the player's chat links it.
const OwnedRune* FindRuneInChat(Call& call, int userRuneId);

}  // namespace server
