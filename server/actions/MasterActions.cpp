#include "engine/files/Log.h"
#include "game/core/define/Api.h"
#include "game/core/define/Path.h"
#include "game/net/records/Login.h"
#include "server/Call.h"

namespace server {

namespace {

// Guides are asked for by name when they are played.
MasterGetRawAllResponse GetAllTables(Call& call) {
  MasterGetRawAllResponse all;
  for (auto& [name, text] : call.Content.Tables) {
    if (name.starts_with(Define::Path::GuideCsv)) continue;
    all.RawDataList.push_back(Rec<MasterRawDataResponse>::New({.File = name + ".csv", .Contents = text}));
  }
  return all;
}

// A table that does not exist is an empty one: an error would send the player back to the title.
MasterGetRawResponse GetTable(Call& call, const MasterGetRawRequest& request) {
  auto table = call.Content.Tables.find(request.File);
  bool exists = table != call.Content.Tables.end();
  if (!exists) engine::Log::Warning("there is no table " + request.File);
  MasterGetRawResponse answer;
  answer.RawData.Edit() = {.File = request.File, .Contents = exists ? table->second : ""};
  return answer;
}

const ActionTable masterActions{
    {Define::Api::MasterAction::GetRawAll, GetAllTables},
    {Define::Api::MasterAction::GetRaw, GetTable},
};

}  // namespace

}  // namespace server
