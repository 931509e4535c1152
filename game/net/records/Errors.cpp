/*
 * Holds the one RECORD line that pairs with EXTERN_RECORD in Errors.h.
 */
#include "game/net/records/Errors.h"

RECORD(CorvaneServer::ErrorResponse);
