#pragma once
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQmlIncubationController>
#include <QQuickItem>
#include <QQuickWindow>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/qt/PictureStore.h"

// The nearest items below another that have a name. Those without one only serve the layout.
std::vector<QQuickItem*> namedChildren(const QQuickItem* item);

// The Qt side of the scene: the window, the QML engine, the loaded templates, and the item in design units
// that everything stands on.
class Stage {
public:
    Stage();
    ~Stage();
    static Stage& instance();

    QQuickWindow& window() { return *window_; }
    QQmlEngine& engine() { return *engine_; }
    QQuickItem* root() const { return root_; }
    PictureStore& pictures() { return pictures_; }

    // The template of that path, loaded once. Null, with a line in the log, when it is faulty.
    QQmlComponent* find(const std::string& path);
    // Creates an item from a template, a child of `parent`.
    QQuickItem* create(QQmlComponent& component, QQuickItem* parent);

private:
    void fit();  // design space into the window
    // Says in the log which names in a freshly made template aren't clear, and what would grow for ever, once
    // a template.
    void check(QQmlComponent& component, QQuickItem* item);

    QQmlIncubationController incubation_;  // driven by the scene change
    PictureStore pictures_;
    std::unique_ptr<QQmlEngine> engine_;
    std::unique_ptr<QQuickWindow> window_;
    QQuickItem* root_ = nullptr;
    std::map<std::string, std::unique_ptr<QQmlComponent>> templates_;
};
