#pragma once
#include "engine/SceneObject.h"

// A joint skill whose heroes stand. It is lit once its leader is angry enough.
class CardCashSkill final : public Component {
public:
    static CardCashSkill& f_Create(const Ref<SceneObject>& row, std::string_view name,
                                   const std::vector<int>& heads);
    void f_Show(bool isPossible, bool isReady);
};
