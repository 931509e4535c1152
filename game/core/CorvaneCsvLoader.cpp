/*
 * Parses text assets into rows and shares them by asset name until UnLoad or shutdown. A missing
 * asset, or one without rows, logs a warning, gives null and isn't cached.
 */
#include "game/core/CorvaneCsvLoader.h"

#include <unordered_map>

#include "engine/app/App.h"
#include "engine/files/Csv.h"
#include "engine/files/Resources.h"
#include "game/core/LogUtility.h"

namespace CorvaneCsvLoader {

namespace {

std::unordered_map<std::string, std::shared_ptr<const CsvRows>> cache;
const engine::App::OnShutdown resetCache([] { cache.clear(); });

}  // namespace

std::shared_ptr<const CsvRows> Load(const engine::Ref<engine::TextAsset>& asset) {
  if (!asset) {
    LogUtility::LogWarning("読み込もうとしたTextAssetがnullです： ");
    return nullptr;
  }
  auto found = cache.find(asset->Name());
  // The name alone decides, so a second asset of the same name gets the first one's rows.
  if (found != cache.end()) return found->second;

  CsvRows rows = engine::ParseCsv(asset->Text());
  if (rows.empty()) {
    LogUtility::LogWarning("読み込もうとしたTextAssetのCSVにヘッダーがありません");
    return nullptr;
  }
  return cache[asset->Name()] = std::make_shared<const CsvRows>(std::move(rows));
}

// Callers that hold the shared rows keep them; only the cache lets go.
void UnLoad(const std::string& name) {
  if (cache.erase(name) == 0) LogUtility::LogWarning("csv(" + name + ") is not found", "not found");
}

}  // namespace CorvaneCsvLoader
