#pragma once
#include <array>

#include "game/framework/component/DataBase.h"
#include "game/net/records/Items.h"

class GiftData : public DataBase {
public:
  struct Category {
    // Page 1 and those that were appended to it. Absent until it has been loaded, like the history.
    engine::Rx<engine::Rec<CorvaneServer::GiftGetListResponse>> Gifts;
    CorvaneServer::GiftSortKind SortKind = CorvaneServer::GiftSortKind::TimeDesc;  // of those
    int OpenRequests = 0;                                                          // for them
    engine::Rx<engine::Rec<CorvaneServer::GiftGetHistoryListResponse>> History;
  };

  Category& Of(CorvaneServer::GiftCategoryKind kind) { return _categories.at(static_cast<int>(kind) - 1); }
  // Cards and runes go into boxes of limited size.
  static bool IsBoxFull(CorvaneServer::GiftCategoryKind kind);

private:
  std::array<Category, 3> _categories;
  FIELDS_ON(DataBase)
};
