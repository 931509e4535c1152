/*
 * Pairs with the EXTERN_RECORD list of Login.h, nested types of MobileLoginResponse included.
 * UserSetting is a template, so it is listed per value type: int, float and bool cover all twelve
 * setting aliases. A setting with another value type would need a line here and one in the header.
 */
#include "game/net/records/Login.h"

RECORD(CorvaneServer::LoginAccountLockedInformationResponse);
RECORD(CorvaneServer::LoginGetLoginLimitRequest);
RECORD(CorvaneServer::LoginGetLoginLimitResponse);
RECORD(CorvaneServer::LoginMaintenanceInformationResponse);
RECORD(CorvaneServer::MasterGetRawAllResponse);
RECORD(CorvaneServer::MasterGetRawRequest);
RECORD(CorvaneServer::MasterGetRawResponse);
RECORD(CorvaneServer::MasterRawDataResponse);
RECORD(CorvaneServer::MobileLoginRequest);
RECORD(CorvaneServer::MobileLoginResponse);
RECORD(CorvaneServer::ServerEnvironmentRequest);
RECORD(CorvaneServer::ServerEnvironmentResponse);
RECORD(CorvaneServer::MobileLoginResponse::Application);
RECORD(CorvaneServer::MobileLoginResponse::UserSetting<int>);
RECORD(CorvaneServer::MobileLoginResponse::UserSetting<float>);
RECORD(CorvaneServer::MobileLoginResponse::UserSetting<bool>);
RECORD(CorvaneServer::MobileLoginResponse::Usersettinglist);
RECORD(CorvaneServer::MobileLoginResponse::Mobile);
RECORD(LumiveilResponse);
