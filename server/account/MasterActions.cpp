#include "engine/files/Log.h"
#include "game/core/define/Api.h"
#include "game/core/define/Path.h"
#include "game/net/records/Login.h"
#include "server/core/Action.h"
#include "server/core/Call.h"

namespace server {

namespace {

// Guides are asked for by name when they are played.
MasterGetRawAllResponse GetAllTables(Call& call) {
  MasterGetRawAllResponse all;
  for (auto& [name, text] : call.Catalogue.ClientTables()) {
    if (name.starts_with(Define::Path::GuideCsv)) continue;
    all.RawDataList.push_back(Rec<MasterRawDataResponse>::New({.File = name + ".csv", .Contents = text}));
  }
  return all;
}

// A table that does not exist is an empty one: an error would send the player back to the title.
MasterGetRawResponse GetTable(Call& call, const MasterGetRawRequest& request) {
  auto table = call.Catalogue.ClientTables().find(request.File);
  bool exists = table != call.Catalogue.ClientTables().end();
  if (!exists) engine::Log::Warning("there is no table " + request.File);
  MasterGetRawResponse answer;
  answer.RawData.Edit() = {.File = request.File, .Contents = exists ? table->second : ""};
  return answer;
}

const ActionTable masterActions{
    {Define::Api::MasterAction::GetRawAll, GetAllTables, {.NeedsLogin = false}},
    {Define::Api::MasterAction::GetRaw, GetTable, {.NeedsLogin = false}},
};

}  // namespace

}  // namespace server
