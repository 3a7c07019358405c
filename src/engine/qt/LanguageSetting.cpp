#include "engine/qt/LanguageSetting.h"

#include "engine/Log.h"
#include "engine/Resources.h"

namespace {
TextSource& textSource() {
    static TextSource source;
    return source;
}
}  // namespace

void setTextSource(TextSource source) { textSource() = std::move(source); }

void LanguageSetting::componentComplete() {
    const auto found = textSource() ? textSource()(textId_) : std::nullopt;
    if (!found) return logWarning("{} has no text {}", label_.name().toStdString(), textId_);
    auto text = QString::fromStdString(*found);
    if (replacecode_) text.replace('#', '\n');
    if (replacespace_) text.replace(' ', '\n');
    label_.write(text);
}
