/*
 * Plain structs for guides, loading tips and tutorial steps, each with a FIELDS line that names
 * its members for reflection. Tips nest three deep: a list of groups, each group one kind with its
 * tips, each tip a title and a text. The three tutorial responses wrap the same result record,
 * which holds the outcome and the next transition code.
 */
#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

// Numbers are explicit because they do not follow the names: Tutorial4 is 405, since
// TutorialBattle1 takes 404. A new kind needs its own number and an entry in ENUM_NAMES below.
enum class LoadingTipsKind {
  CharacterLong = 101,
  CharacterShort = 102,
  WorldViewLong = 103,
  WorldViewShort = 104,
  OutGame = 201,
  Quest = 202,
  Sabbath = 203,
  InGame = 204,
  BoxGachaEvent = 301,
  RuneEvent = 302,
  TeamRaid = 303,
  Tutorial1 = 401,
  Tutorial2 = 402,
  Tutorial3 = 403,
  TutorialBattle1 = 404,
  Tutorial4 = 405,
  TutorialBattle2 = 406,
  Tutorial5 = 407,
};
ENUM_NAMES(LoadingTipsKind, CharacterLong, CharacterShort, WorldViewLong, WorldViewShort, OutGame, Quest, Sabbath,
           InGame, BoxGachaEvent, RuneEvent, TeamRaid, Tutorial1, Tutorial2, Tutorial3, TutorialBattle1, Tutorial4,
           TutorialBattle2, Tutorial5)

struct GuideGetListResponse {
  std::vector<Rec<GuideResponse>> List;
  FIELDS(List)
};

struct GuideReadRequest {
  std::string TransitionCode;
  FIELDS(TransitionCode)
};

struct GuideResponse {
  std::string TransitionCode;
  std::string ScriptFile;
  bool IsRead = false;
  FIELDS(TransitionCode, ScriptFile, IsRead)
};

struct LoadingGetTipsListResponse {
  std::vector<Rec<LoadingTipsListResponse>> TipsList;
  FIELDS(TipsList)
};

struct LoadingTipsListResponse {
  // Qualified because the member bears the name of its type. The braces start it at 0, which is
  // none of the listed kinds.
  CorvaneServer::LoadingTipsKind LoadingTipsKind{};
  std::vector<Rec<LoadingTipsResponse>> TipsList;
  FIELDS(LoadingTipsKind, TipsList)
};

struct LoadingTipsResponse {
  std::string Title;
  std::string Text;
  FIELDS(Title, Text)
};

struct TutorialBattleResponse {
  Rec<TutorialResultResponse> Result;
  FIELDS(Result)
};

// Answers "Tutorial/Step".
struct TutorialEpisodeResponse {
  Rec<TutorialResultResponse> Result;
  Rec<EpisodeEpisodeResponse> Episode;
  FIELDS(Result, Episode)
};

struct TutorialNextResponse {
  Rec<TutorialResultResponse> Result;
  FIELDS(Result)
};

struct TutorialResultResponse {
  bool IsSuccess = false;
  std::string NextTransitionCode;
  FIELDS(IsSuccess, NextTransitionCode)
};

}  // namespace CorvaneServer

EXTERN_RECORD(CorvaneServer::GuideGetListResponse);
EXTERN_RECORD(CorvaneServer::GuideReadRequest);
EXTERN_RECORD(CorvaneServer::GuideResponse);
EXTERN_RECORD(CorvaneServer::LoadingGetTipsListResponse);
EXTERN_RECORD(CorvaneServer::LoadingTipsListResponse);
EXTERN_RECORD(CorvaneServer::LoadingTipsResponse);
EXTERN_RECORD(CorvaneServer::TutorialBattleResponse);
EXTERN_RECORD(CorvaneServer::TutorialEpisodeResponse);
EXTERN_RECORD(CorvaneServer::TutorialNextResponse);
EXTERN_RECORD(CorvaneServer::TutorialResultResponse);
