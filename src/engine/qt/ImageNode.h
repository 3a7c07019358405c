#pragma once
#include <QImage>
#include <QQuickWindow>
#include <QSGImageNode>

// For an item that shows one picture: the node that it had, or a new one. Without a picture it has none.
inline QSGImageNode* imageNode(QSGNode* old, QQuickWindow& window, const QImage& picture) {
    if (picture.isNull()) {
        delete old;
        return nullptr;
    }
    if (old) return static_cast<QSGImageNode*>(old);
    auto* node = window.createImageNode();
    node->setOwnsTexture(true);
    node->setFiltering(QSGTexture::Linear);
    return node;
}
