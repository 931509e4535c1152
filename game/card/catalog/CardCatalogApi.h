/*
 * Typed access to the one catalog call, for use by CardCatalogController.
 */
#pragma once
#include "game/net/ApiBase.h"
#include "game/net/records/fwd.h"

class CardCatalogApi : public ApiBase {
public:
  ApiCall<CorvaneServer::CardGetCatalogResponse> GetCatalog() const;
};
