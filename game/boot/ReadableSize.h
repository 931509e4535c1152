#pragma once
#include <cstdint>
#include <string>

// "1.5 KB", "50 MB": at most three decimals of the largest unit that the size reaches.
std::string ReadableSize(int64_t bytes);
