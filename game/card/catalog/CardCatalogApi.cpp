/*
 * Asks the server for the whole card catalog; the post takes no request record.
 */
#include "game/card/catalog/CardCatalogApi.h"

#include "game/core/define/Api.h"
#include "game/net/Server.h"
#include "game/net/records/Cards.h"

ApiCall<CorvaneServer::CardGetCatalogResponse> CardCatalogApi::GetCatalog() const {
  return Server().Post(Define::Api::CardAction::GetCatalog);
}
