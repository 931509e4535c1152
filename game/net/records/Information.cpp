/*
 * Holds the RECORD lines for the help, information, first-screen and sub-contents types declared
 * in Information.h. They repeat that header's EXTERN_RECORD list name for name. Common.h is
 * included here and not directly by the header, which names CommonButtonResponse only as an
 * argument of Rec.
 */
#include "game/net/records/Information.h"

#include "game/net/records/Common.h"

RECORD(CorvaneServer::HelpCategoryResponse);
RECORD(CorvaneServer::HelpGetCategoryListResponse);
RECORD(CorvaneServer::HelpGetItemListRequest);
RECORD(CorvaneServer::HelpGetItemListResponse);
RECORD(CorvaneServer::HelpGetUserPolicyRequest);
RECORD(CorvaneServer::HelpGetUserPolicyResponse);
RECORD(CorvaneServer::HelpItemResponse);
RECORD(CorvaneServer::InformationGetInformationDescriptionByIdRequest);
RECORD(CorvaneServer::InformationGetInformationDescriptionByIdResponse);
RECORD(CorvaneServer::InformationGetInformationListRequest);
RECORD(CorvaneServer::InformationGetInformationListResponse);
RECORD(CorvaneServer::InformationResponse);
RECORD(CorvaneServer::OtherFirstScreenInformationResponse);
RECORD(CorvaneServer::OtherFirstScreenResponse);
RECORD(CorvaneServer::SubContentsGetSubContentsUnreadCountResponse);
RECORD(CorvaneServer::SubContentsReadSubContentsRequest);
