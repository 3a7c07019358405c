#pragma once
#include <QQmlParserStatus>
#include <QQmlProperty>
#include <QQmlPropertyValueSource>

// Puts a text of the game's tables into a template, so that a publisher can word it:
//
//     title: "Quân Đoàn"  // until there are tables
//     LanguageSetting on title { textId: 474 }
class LanguageSetting : public QObject, public QQmlPropertyValueSource, public QQmlParserStatus {
    Q_OBJECT
    Q_INTERFACES(QQmlPropertyValueSource QQmlParserStatus)
    Q_PROPERTY(int textId MEMBER textId_)
    Q_PROPERTY(bool replacecode MEMBER replacecode_)    // a line ends at each "#"
    Q_PROPERTY(bool replacespace MEMBER replacespace_)  // and at each blank
public:
    void setTarget(const QQmlProperty& label) override { label_ = label; }
    void classBegin() override {}
    void componentComplete() override;

private:
    QQmlProperty label_;
    int textId_ = 0;
    bool replacecode_ = false, replacespace_ = false;
};
