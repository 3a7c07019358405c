#pragma once
#include <exception>
#include <functional>
#include <initializer_list>
#include <map>
#include <source_location>
#include <string_view>

#include "framework/net/zqSocketMessagePool.h"
#include "standin/Realm.h"

// What rules can follow besides the requests of the clients.
enum Occasion {
    RoleMade = -99,  // once for each player; requests have numbers above 0
    SampleMade,      // then, for one who begins rich and far ahead: he has something for each page to show
    RivalMade,       // for each of Rivals.h, as far as his level allows
    GameStarts,
    ChatStarts,   // when the client has found the relation server
    ChatGoesOn,   // every half minute after that
    TimePasses,   // when the game starts, after each request, and every half minute
    HasPaid,      // for something that pay coins buy: whatever counts that counts it here, at once
    WorldBegins,  // once, for Realm::commons()
    DayEnds,      // on which he was here, in its last second: what is kept for it is about to be forgotten
    WeekEnds,     // with its Sunday: so is what is kept for the week
    RoundEnds,    // of the events: so is what is kept of them
};

// The server side of a feature: one of these, in a file of its own, is all that it takes.
//
//     void rename(Player& player, const Text<28>& name) {
//         if (player.realm.findByName(name)) refuse(eOR_DuplicateRoleName);
//         player.pay(eUserAttr_Sycee, kPrice);
//         player.rename(name);
//     }
//     const Feature names{{CS_ChangeName, rename}};
//
// The parameters of a rule say what is in the request, as for the listeners of zqSocketMessagePool. A rule
// only changes what is kept of the player, and the client hears of that by itself. Who is refused keeps all
// that he had.
class Feature {
public:
    struct Rule {
        template <class... Parts>
        Rule(int itsOccasion, void (*rule)(Player&, Parts...))
            : occasion(itsOccasion), follow([=](Player& player, ReadBuf request) {
                  std::exception_ptr refusal;  // which must not end at the listener
                  ListenerInfoOf<std::remove_cvref_t<Parts>...> reader(itsOccasion);
                  const auto listener = [&](const std::remove_cvref_t<Parts>&... parts) {
                      try {
                          rule(player, parts...);
                      } catch (...) {
                          refusal = std::current_exception();
                      }
                  };
                  reader.AddHandler(listener, true);
                  reader.Route(request);
                  if (refusal) std::rethrow_exception(refusal);
              }) {
            Protocol::know<std::remove_cvref_t<Parts>...>(itsOccasion);
        }
        int occasion;  // a command, or one of the above
        std::function<void(Player&, ReadBuf)> follow;
    };
    Feature(std::initializer_list<Rule> rules, std::source_location here = std::source_location::current()) {
        const std::string_view path = here.file_name();
        for (const auto& rule : rules)
            all().emplace(std::pair(rule.occasion, path.substr(path.rfind('/') + 1)), rule.follow);
    }

    // Gives false when there is no rule for it.
    static bool follow(int occasion, Player& player, ReadBuf request = ReadBuf("")) {
        const UseTables own(player.realm.tables);
        const auto from = all().lower_bound({occasion, ""}), to = all().lower_bound({occasion + 1, ""});
        for (auto rule = from; rule != to; ++rule) rule->second(player, request);
        return from != to;
    }

private:
    // By occasion and file: the dice fall alike however the program was put together.
    using All = std::multimap<std::pair<int, std::string_view>, std::function<void(Player&, ReadBuf)>>;
    static All& all() {
        static All rules;
        return rules;
    }
};
