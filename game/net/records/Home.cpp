/*
 * Gives each record type that Home.h announces with EXTERN_RECORD its one RECORD line; the two
 * lists match name for name, so a type added to or dropped from one must change in both.
 */
#include "game/net/records/Home.h"

#include "game/net/records/Arena.h"
#include "game/net/records/Common.h"

RECORD(CorvaneServer::BirthdayGetBirthdaySkitResponse);
RECORD(CorvaneServer::GvgStatusResponse);
RECORD(CorvaneServer::HomeBannerResponse);
RECORD(CorvaneServer::HomeButtonsResponse);
RECORD(CorvaneServer::HomeGetActionRequest);
RECORD(CorvaneServer::HomeGetActionResponse);
RECORD(CorvaneServer::HomeResponse);
RECORD(CorvaneServer::HomeSceneActionResponse);
RECORD(CorvaneServer::HomeSceneCharacterResponse);
RECORD(CorvaneServer::HomeSceneResponse);
RECORD(CorvaneServer::HomeSetCharacterItemRequest);
RECORD(CorvaneServer::HomeSetCharacterRequest);
