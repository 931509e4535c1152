/*
 * Registers the catalog's shared data, which has no logic of its own.
 */
#include "game/card/catalog/CardCatalogData.h"

REGISTER(CardCatalogData);
