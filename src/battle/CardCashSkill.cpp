#include "battle/CardCashSkill.h"

CardCashSkill& CardCashSkill::f_Create(const Ref<SceneObject>& row, std::string_view name,
                                       const std::vector<int>& heads) {
    const auto object = SceneObject::create("UI/UIPrefab/BattleScene/CardCashSkill", row);
    object->find("Name")->setText(name);
    object->find("Heads")->fill(
        static_cast<int>(heads.size()), SceneObject::FillCell([heads](SceneObject& cell, int i) {
            cell.find("Icon")->setSprite(std::to_string(heads[static_cast<std::size_t>(i)]));
        }));
    return object->add<CardCashSkill>();
}

void CardCashSkill::f_Show(bool isPossible, bool isReady) {
    object().setActive(isPossible);
    object().set("ready", isReady);
}
