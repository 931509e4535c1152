/*
 * Applies RECORD to the chat records, matching the header's EXTERN_RECORD lines. No other record
 * header is included, since chat records nest only one another.
 */
#include "game/net/records/Chat.h"

RECORD(CorvaneServer::ChatDeleteMessageRequest);
RECORD(CorvaneServer::ChatGetMessageListRequest);
RECORD(CorvaneServer::ChatGetMessageListResponse);
RECORD(CorvaneServer::ChatGetStampListResponse);
RECORD(CorvaneServer::ChatGetUnreadCountResponse);
RECORD(CorvaneServer::ChatMessageClickActionResponse);
RECORD(CorvaneServer::ChatMessageResponse);
RECORD(CorvaneServer::ChatPostMessageRequest);
RECORD(CorvaneServer::ChatStampCategoryListResponse);
RECORD(CorvaneServer::ChatStampResponse);
