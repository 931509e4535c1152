/*
 * Holds the RECORD line for each record that Account.h announces with EXTERN_RECORD. The two lists
 * must stay in step: a new record needs a line in both. The further includes bring the records
 * that Account.h uses in its fields but does not include itself.
 */
#include "game/net/records/Account.h"

#include "game/net/records/Common.h"
#include "game/net/records/Profiles.h"

RECORD(CorvaneServer::CoordinationRegisterRequest);
RECORD(CorvaneServer::CoordinationSubmitRequest);
RECORD(CorvaneServer::CoordinationVerifyRequest);
RECORD(CorvaneServer::CoordinationVerifyResponse);
RECORD(CorvaneServer::DirectMessageGetResponse);
RECORD(CorvaneServer::DirectMessageReadRequest);
RECORD(CorvaneServer::DirectMessageResponse);
RECORD(CorvaneServer::ReviewGuidanceAnswerRequest);
RECORD(CorvaneServer::SettingResponse);
RECORD(CorvaneServer::SettingSetRequest);
RECORD(CorvaneServer::SocialConnectConfirmRequest);
RECORD(CorvaneServer::SocialConnectConfirmResponse);
RECORD(CorvaneServer::SocialConnectRegisterRequest);
RECORD(CorvaneServer::SocialConnectRegisterResponse);
RECORD(CorvaneServer::SocialConnectSubmitRequest);
