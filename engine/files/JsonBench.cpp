// Json against what it cannot beat: simdjson code written by hand for the same records, and RapidJSON's bare writer.
#include "engine/files/Json.h"
#include "engine/files/JsonSample.h"

namespace engine::bench {
namespace {

void ReadJson(benchmark::State& state) {
  const std::string text = Json::Write(MakeAnswer());
  simdjson::ondemand::parser parser;
  simdjson::padded_string padded(text);
  if (Json::Write(ReadByHand(parser, padded)) != text) return state.SkipWithError("the two ways differ");
  Compare(
      state, [&] { Json::Read<Answer>(text); }, [&] { ReadByHand(parser, padded); });
}

void WriteJson(benchmark::State& state) {
  const Answer answer = MakeAnswer();
  rapidjson::StringBuffer buffer;
  auto writeByHand = [&] {
    buffer.Clear();
    WriteByHand(buffer, answer);
  };
  writeByHand();
  if (Json::Write(Json::Read<Answer>(buffer.GetString())) != Json::Write(answer)) {
    return state.SkipWithError("the two ways differ");
  }
  Compare(
      state, [&] { Json::Write(answer); }, writeByHand);
}

BENCHMARK(ReadJson)->UseManualTime()->Unit(benchmark::kMillisecond);
BENCHMARK(WriteJson)->UseManualTime()->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace engine::bench
