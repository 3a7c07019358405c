#pragma once
#include <cstdlib>
#include <random>
#include <string>
#include <vector>

// Hands damaged copies of a sample to the target: bytes changed, cut out or repeated, and words of its format
// put in where they don't belong. FUZZ_ROUNDS=1000000 looks longer than the usual moment.
template <class Target>
void fuzz(const std::string& sample, const std::vector<std::string>& words, Target target) {
    const char* const wanted = std::getenv("FUZZ_ROUNDS");
    const int rounds = wanted ? std::atoi(wanted) : 3000;
    std::mt19937 random(1);
    const auto upTo = [&](std::size_t most) {
        return std::uniform_int_distribution<std::size_t>(0, most)(random);
    };
    for (int round = 0; round < rounds; ++round) {
        std::string damaged = sample;
        for (std::size_t wounds = 1 + upTo(5); wounds; --wounds) {
            const std::size_t at = upTo(damaged.size());
            switch (upTo(4)) {
                case 0:
                    damaged.insert(at, words[upTo(words.size() - 1)]);
                    break;
                case 1:
                    damaged.insert(at, 1, static_cast<char>(upTo(255)));
                    break;
                case 2:
                    damaged.insert(at, damaged.substr(upTo(damaged.size()), upTo(100)));
                    break;
                case 3:
                    damaged.erase(at, upTo(20));
                    break;
                case 4:
                    damaged.resize(at);
                    break;
            }
        }
        target(damaged);
    }
}
