/*
 * Checks what scripts and expressions turn into, without playing them. Scripts go through the
 * engine's parser, and the tests read the parameters of the resulting commands; expressions go
 * straight to the evaluator. Both see the variables set with SetVariable. Tables of cases cover
 * syntax, results and error messages, and random text at the end checks that neither way throws.
 */
#include <random>

#include "engine/testing/ExpectedErrors.h"
#include "game/episode/commands/EpisodeParameters.h"
#include "game/script/ScriptBuilder.h"
#include "game/script/ScriptTest.h"

namespace ScriptEngine {
namespace {

// Nothing has the value 2, so that "Layer=2" can fail where "Layer=3" succeeds.
enum class SampleLayer { Back = 1, Front = 3 };
ENUM_NAMES(SampleLayer, Back, Front)

struct SayCommand : AbstractCommand {
  StringParameter Text = Optional("Text");
  StringListParameter List = Optional("List");
  FloatParameter Number = Optional("X");
  BoolParameter Flag = Optional("Flag");
  Corvane::EpisodeEngine::ColorParameter Color = Optional("Color");
  Corvane::EpisodeEngine::EnumParameter<SampleLayer> Layer = Optional("Layer");

  void Execute() override { frameworkTrace.push_back(Text.GetValue()); }
};
const CommandTable sayTable("test", {CommandInfo::Of<SayCommand>("", "say", "")});

class ParserTest : public ScriptTest {
protected:
  std::shared_ptr<SayCommand> Say(const std::string& script) {
    // The shared pointer keeps the command alive after the parsed list is gone.
    return std::static_pointer_cast<SayCommand>(_engine->Parser().Parse(script).at(0));
  }
  // Of each command its text, and its list in parentheses.
  Lines Said(const std::string& script) {
    Lines said;
    for (const CommandPtr& command : _engine->Parser().Parse(script)) {
      auto& say = static_cast<SayCommand&>(*command);
      // Reading evaluates expressions, so variables must be set before this call.
      said.push_back(say.Text.GetValue());
      for (const std::string& entry : say.List.GetValue()) said.back() += "(" + entry + ")";
    }
    return said;
  }
};

TEST_F(ParserTest, ReadsTheSyntax) {
  engine::ExpectError("Undefined command");
  _engine->Expression().SetVariable("n", 2.0f);
  struct Case {
    std::string Script;
    Lines Said, Errors;
  };
  // In "Text=a=b Text=c Other=d" the second "=" cuts the value, the first Text counts and the
  // unknown Other is ignored. A plain line is split like a command, so "月=まる" becomes a parameter
  // that say does not have. A brace counts only when closed on its own line. In the last case no
  // bracket closes the say, and its last sign goes in the bracket's place.
  for (const Case& test : std::vector<Case>{
           {"[say Text=a]\r\n@SAY text = b c \r\n\n　d　", {"a", "b c", "d"}},
           {"a[say Text=b]c", {"a", "b", "c"}},
           {"[say\n  Text=a\n  List=b List=c\n]", {"a(b)(c)"}},
           {"[say\nText=a]", {}, {"Undefined command: say\nText=a"}},
           {"※星", {"(星)"}},
           {"[say Text=a=b Text=c Other=d]", {"a"}},
           {"ほし は 月=まる", {"ほし は"}},
           {"ほし 「月」\\=まる\\ List\\=x", {"ほし 「月」=まる List=x"}},
           {R"(\[a\] \{n\} \\[say Text=\n])", {"[a] {n} \\", "\\n"}},
           {"a // b\n/* c\nd */ e /* f", {"a", "e /* f"}},
           {"{\"//\" + n} \"x\" {n == 2}{", {"//2 \"x\" true{"}},
           {"{n\n}", {"{n", "}"}},
           {"\uF1000\uF100\uF001{n}", {"\uF1000\uF100\uF0012"}},
           {"[][say Text=ab\n[", {"a"}, {"Undefined command: ", "Undefined command: "}},
       }) {
    EXPECT_EQ(Said(test.Script), test.Said) << test.Script;
    EXPECT_EQ(TakenErrors(), test.Errors) << test.Script;
  }
  // The evaluated form has the bare blank, while the last field keeps the escape as written.
  EXPECT_EQ(Say(R"(a\ {n + 1}b)")->Text.DataList()[0], (ParameterData{true, R"("a "+(n + 1)+"b")", R"(a\ {n + 1}b)"}));
}

TEST_F(ParserTest, ParametersConvertAtEachRead) {
  for (auto text : {"Invalid color format", "'2' was not found"}) engine::ExpectError(text);
  auto say = Say("[say X={n * 2} Flag=TRUE Color={color} Layer=FRONT]");
  _engine->Expression().SetVariable("color", "#ff000000");
  // n is not set yet. A value that is given but is no number reads as 0, not as the default 7.
  EXPECT_EQ(say->Number.GetValue(7), 0);
  _engine->Expression().SetVariable("n", 1.5f);
  EXPECT_EQ(say->Number.GetValue(), 3);
  EXPECT_TRUE(say->Flag.GetValue());
  EXPECT_EQ(say->Color.GetValue(), engine::Color(1, 0, 0, 0));
  EXPECT_EQ(say->Layer.GetValue(), SampleLayer::Front);
  EXPECT_EQ(say->Text.GetValue("none"), "none");
  EXPECT_EQ(Say("[say Layer=3]")->Layer.GetValue(), SampleLayer::Front);

  // A bad number or flag reads as 0 or false without an error; a bad color or layer is logged and
  // gives the default.
  say = Say("[say X=abc Flag=yes Color=#GG0000 Layer=2 List=a List=]");
  EXPECT_EQ(say->Number.GetValue(7), 0);
  EXPECT_FALSE(say->Flag.GetValue(true));
  EXPECT_EQ(say->Color.GetValue({0, 1, 0, 1}), engine::Color(0, 1, 0, 1));
  EXPECT_EQ(say->Layer.GetValue(SampleLayer::Back), SampleLayer::Back);
  EXPECT_EQ(TakenErrors(), (Lines{"Invalid color format: #GG0000", "The requested value '2' was not found."}));
  EXPECT_EQ(say->List.RemoveInvalidData(), 1);
  EXPECT_EQ(say->List.GetValue(), Lines{"a"});
}

TEST_F(ParserTest, ReadsWhatTheBuilderWrites) {
  ScriptBuilder builder(*_engine);
  builder.AddCommand<SayCommand>()->AddParameter("Text", "a").AddParameter("List", "");
  builder.AddCommand("say")->AddParameter("List", "b");
  EXPECT_FALSE(builder.AddCommand<AbstractCommand>());
  EXPECT_EQ(builder.ToScriptString(), "[say Text=a]\n[say List=b]");
  EXPECT_EQ(Said(builder.ToScriptString()), (Lines{"a", "(b)"}));
}

TEST_F(ParserTest, EvaluatesExpressions) {
  _engine->Expression().SetVariable("$a.星", "x");
  // Operators of one rank go from left to right, so 1 + 2 is added before "a" makes the rest text.
  // Two strings compare as text, "10" before "9", but a string and a number compare as numbers.
  // "a" * 1 is not a number, which never equals itself, and || gives back the deciding operand,
  // not true or false.
  for (const auto& [expression, value] : std::vector<std::pair<std::string, Literal>>{
           {"1 + 2 * 3", 7.0f},
           {"(1+2)*-3", -9.0f},
           {"--3 - 1 - 1", 1.0f},
           {"-7 % 3", -1.0f},
           {"1 / 0 + \"\"", "Infinity"},
           {"1 + 2 + \"a\" + 1 + null", "3a1null"},
           {"1e2　>= 100 == !0", true},
           {"\"10\" < \"9\"", true},
           {"\"10\" < 9", false},
           {"\"1\" == 1 && true == 1", true},
           {"null == 0", false},
           {"unset == null", true},
           {"\"a\" * 1 != \"a\" * 1", true},
           {"0 || $a.星", "x"},
           {"\"\" && 1", ""},
           {R"("a\n\"\q")", "a\n\"q"},
       }) {
    EXPECT_EQ(_engine->Expression().Evaluate(expression).ToString(), value.ToString()) << expression;
  }
}

TEST_F(ParserTest, SaysWhatIsWrongInAnExpression) {
  engine::ExpectError("SyntaxError");
  // An exponent with a sign is refused, though 1e2 is accepted above. Each failure gives null and
  // one error that names the unexpected token.
  for (const auto& [expression, unexpected] : std::vector<std::pair<std::string, std::string>>{
           {"a = 1", "token ILLEGAL"},
           {"1e-3", "token ILLEGAL"},
           {"\"open", "token ILLEGAL"},
           {"星", "token ILLEGAL"},
           {"1 2", "number"},
           {"1 \"a\"", "string"},
           {"(1) a", "identifier"},
           {"1 null", "token null"},
           {"1 (", "token ("},
           {"1)", "token )"},
           {"()", "token )"},
           {"* 2", "token *"},
           {"1 ! 2", "token !"},
           {"(1", "end of input"},
           {"1 +", "end of input"},
           {"", "end of input"},
       }) {
    EXPECT_TRUE(_engine->Expression().Evaluate(expression).IsNull());
    EXPECT_EQ(TakenErrors(), Lines{"[Expression] SyntaxError: Unexpected " + unexpected + "\n" + expression});
  }
}

TEST_F(ParserTest, TakesAnyText) {
  engine::ExpectError("");  // of any kind
  // Contains a lone lead byte, so that broken text is tried as well.
  const Lines pieces = {"[", "]", "{",  "}", "\\", "=", " ", "\n", "say", " Text=", "/", "*",    "@",     "※",
                        "(", ")", "\"", "1", "-",  "&", "!", "<",  "星",  "\xe3",   "%", "null", "\uF100"};
  // The fixed seed draws the same texts each time, so a failure can be repeated.
  std::mt19937 dice(1);
  engine::Log::SetFilter(engine::LogLevel::None);
  for (int run = 0; run < 3000; run++) {
    std::string text;
    for (size_t count = dice() % 16; count > 0; count--) text += pieces[dice() % pieces.size()];
    EXPECT_NO_THROW(Said(text); _engine->Expression().Evaluate(text)) << text;
  }
}

}  // namespace
}  // namespace ScriptEngine
