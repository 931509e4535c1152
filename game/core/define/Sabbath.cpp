/*
 * Takes a rank id apart at its underscores: "abc_3" has the category "abc" and 3 stars.
 */
#include "game/core/define/Sabbath.h"

#include "engine/math/Numbers.h"
#include "game/core/LogUtility.h"
#include "game/core/StringExtensions.h"
#include "game/net/records/Arena.h"

namespace Define {

std::string GetRankCategory(const engine::Rec<CorvaneServer::SabbathRankResponse>& rank) {
  return StringExtensions::Split(rank->RankId, '_').front();
}

int GetRankStar(const engine::Rec<CorvaneServer::SabbathRankResponse>& rank) {
  // An empty id means no stars and logs nothing. An id whose second part is missing or not a
  // number also gives 0, but with a warning.
  if (rank->RankId.empty()) return 0;
  std::vector<std::string> parts = StringExtensions::Split(rank->RankId, '_');
  std::optional<int> star = parts.size() > 1 ? engine::ParseInt(parts[1]) : std::nullopt;
  if (!star) LogUtility::LogWarning("ランクが正常に取得できません : " + rank->RankId);
  return star.value_or(0);
}

}  // namespace Define
