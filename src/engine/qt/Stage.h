#pragma once
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQmlIncubationController>
#include <QQuickItem>
#include <QQuickWindow>
#include <map>
#include <memory>
#include <set>
#include <string>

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

    // The template of that path, loaded once. Null, with a line in the log, when it is faulty.
    QQmlComponent* find(const std::string& path);
    QUrl urlOf(const std::string& path) const;
    // Creates an item from a template, a child of `parent`.
    QQuickItem* create(QQmlComponent& component, QQuickItem* parent);
    // Says in the log what is wrong with a freshly made template, once a template.
    void check(const QQmlComponent& component, QQuickItem* item);

private:
    void fit();  // design space into the window

    QQmlIncubationController incubation_;  // driven by the scene change
    std::unique_ptr<QQmlEngine> engine_;
    std::unique_ptr<QQuickWindow> window_;
    QQuickItem* root_ = nullptr;
    std::map<std::string, std::unique_ptr<QQmlComponent>> templates_;
    std::set<QUrl> checked_;
};
