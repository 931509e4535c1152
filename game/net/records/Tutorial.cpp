/*
 * Holds the RECORD line for each of the ten structs that the header lists under EXTERN_RECORD; a
 * struct added there needs its line here.
 */
#include "game/net/records/Tutorial.h"

#include "game/net/records/Episodes.h"

RECORD(CorvaneServer::GuideGetListResponse);
RECORD(CorvaneServer::GuideReadRequest);
RECORD(CorvaneServer::GuideResponse);
RECORD(CorvaneServer::LoadingGetTipsListResponse);
RECORD(CorvaneServer::LoadingTipsListResponse);
RECORD(CorvaneServer::LoadingTipsResponse);
RECORD(CorvaneServer::TutorialBattleResponse);
RECORD(CorvaneServer::TutorialEpisodeResponse);
RECORD(CorvaneServer::TutorialNextResponse);
RECORD(CorvaneServer::TutorialResultResponse);
