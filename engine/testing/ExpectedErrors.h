#pragma once
#include <string>

// An error in the log fails the test or road, unless it was announced.
namespace engine {

// Errors whose line holds the text are meant, and one must come. It counts for the whole of a test; on a road, where
// the word is "error", until the end of the step that brings it.
void ExpectError(std::string text);
// Such errors may come, any number of them, until the test or road ends. The word is "error maybe".
void TolerateError(std::string text);

// What is wrong since the last call, a line each; "" when nothing is. Expectations that have been met end here, and
// with `isEnd` all others are faults.
std::string TakeErrorFaults(bool isEnd);

}  // namespace engine
