#pragma once
#include <functional>
#include <optional>
#include <string>
#include <vector>

class Player;

// The game of the sample player without a login: all that the server would tell the client then is told at
// once, and every page can be opened.
void openSampleGame();
void openSampleGame(const std::string& tableFile);  // with other tables than the server's
void closeSampleGame();                             // so that it can be opened anew

// Tells all of it again. From now on, `change` has its way with the body of each message.
void retellSampleGame(std::function<void(std::string& body)> change);

// Answers what the client has asked since, by the rules of the small servers, and gives the commands.
std::vector<int> answerSampleGame();

// The player himself, as the server knows him.
Player& samplePlayer();

// From now on, `rule` says what becomes of a request, and which result the client hears: none, as long as the
// answer is on its way. It is lost when he returns, for then he is told all anew.
using SampleRule = std::function<std::optional<int>(int command, const std::string& body)>;
void ruleSampleGame(SampleRule rule);
void returnToSampleGame();

// Opens it with an example of what it shows, where it has to be told. Gives false when there aren't so many.
bool openSamplePage(const std::string& name, int example = 0);
