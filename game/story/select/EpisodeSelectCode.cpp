/*
 * Turns the parts of a story code into its fields and the fields back into text, where the kind is
 * written as a number whatever form it came in.
 */
#include "game/story/select/EpisodeSelectCode.h"

#include "engine/math/Numbers.h"
#include "game/core/define/Transition.h"

static constexpr std::string_view EpisodeReadReport = "read";

EpisodeSelectCode EpisodeSelectCode::Parse(const std::vector<std::string>& params) {
  using Kind = CorvaneServer::EpisodeStoryKind;
  EpisodeSelectCode code;
  if (params.empty()) return code;
  std::optional<int> number = engine::ParseInt(params[0]);
  // A number is taken as it is, while a name must match exactly: "Kizuna" is found, but "kizuna"
  // falls back to Story.
  code.StoryKind = number ? static_cast<Kind>(*number) : engine::ParseEnum<Kind>(params[0]).value_or(Kind::Story);
  if (params.size() > 1) code.GroupId = params[1];
  if (params.size() > 2) code.EpisodeId = params[2];
  code.IsReadReport = params.size() > 3 && params[3] == EpisodeReadReport;
  return code;
}

std::string EpisodeSelectCode::ToText() const {
  std::string text = Define::TransitionCode::Root::Episode;
  // A missing group leaves an empty part, so that the episode keeps its place, as in "10//1".
  text += "/" + std::to_string(static_cast<int>(StoryKind)) + "/" + GroupId.value_or("") + "/" + EpisodeId;
  return IsReadReport ? text.append("/").append(EpisodeReadReport) : text;
}
