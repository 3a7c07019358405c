/*
 * Downloads files into memory and looks up hosts, all driven by Qt's events and the main loop's
 * frames. A transfer starts in its constructor; the reply's signals fill the body, while a frame
 * listener counts the silence between them. Success, failure, a broken limit and cancelling all go
 * through end(), where the first to come decides the error. HttpGet itself only reads that state.
 */
#include "engine/Http.h"

#include <fmt/format.h>

#include <QCoreApplication>
#include <QHostAddress>
#include <QHostInfo>
#include <QNetworkAccessManager>
#include <QNetworkInformation>
#include <QNetworkReply>
#include <QPointer>

#include "engine/Log.h"
#include "engine/MainLoop.h"

namespace {
// All transfers share one, for its open connections. It ends just before the application does.
QNetworkAccessManager& network() {
    static std::unique_ptr<QNetworkAccessManager> manager;
    if (!QCoreApplication::instance()) throw std::logic_error("a download needs an application");
    if (!manager) {
        manager = std::make_unique<QNetworkAccessManager>();
        qAddPostRoutine([] { manager.reset(); });
    }
    return *manager;
}
}  // namespace

struct HttpGet::Transfer : Target {
    Transfer(const std::string& url, const Limits& most) : limits(most) {
        const QUrl address(QString::fromStdString(url));
        // The network manager would open other schemes too, such as local files. A refused
        // transfer is done at once and never gets a reply.
        if (address.scheme() != "http" && address.scheme() != "https") {
            end("no web address: " + url);
            return;
        }
        QNetworkRequest request(address);
        request.setRawHeader("Accept-Encoding", "identity");  // so that the announced size is the file's own
        reply = network().get(request);
        QObject::connect(reply, &QNetworkReply::readyRead, &hearer, [this] { receive(); });
        QObject::connect(reply, &QNetworkReply::finished, &hearer, [this] { finish(); });
        // This signal comes before finished, so the reason is kept for finish() to append to the
        // general error.
        QObject::connect(reply, &QNetworkReply::sslErrors, &hearer, [this](const QList<QSslError>& faults) {
            distrust = ": " + faults.first().errorString().toStdString();
        });
        MainLoop::instance().everyFrame("a download", Callback<>(this, &Transfer::listen));
    }
    ~Transfer() override { end(""); }

    void receive() {
        if (done) return;
        silence = 0;
        // With limits of 100 bytes and 10 unannounced, a file that tells its size may have 100,
        // another only 10.
        const auto most = announced() ? limits.size : std::min(limits.size, limits.unannounced);
        // The announced size is refused before anything is reserved for it, and the bytes that
        // really came are counted too, in case more arrive than were announced.
        if (std::max(announced(), body.size() + static_cast<std::size_t>(reply->bytesAvailable())) > most) {
            body.clear();
            return end(fmt::format("the file is larger than {} bytes", most));
        }
        body.reserve(announced());
        body += reply->readAll().toStdString();
    }

    // 0 when the server names no length.
    std::size_t announced() const {
        return reply->header(QNetworkRequest::ContentLengthHeader).toULongLong();
    }

    void finish() {
        // The last bytes may still wait in the reply, and taking them can itself end the transfer
        // over its size. One that was ended early keeps the status 0.
        receive();
        if (done) return;
        status = reply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
        // As hosts and hotels send them, with a good status.
        const bool isPage = body.starts_with("<!") || body.starts_with("<html");
        end(reply->error() ? reply->errorString().toStdString() + distrust
            : isPage       ? "a web page came in place of " + reply->url().path().toStdString()
                           : "");
    }

    // A long stall of the game is no silence of the server: no frame counts for more than a second.
    void listen() {
        const double now = MainLoop::instance().realTime();
        // A frame 0.25 seconds after the last adds 0.25, one after 30 seconds adds 1.
        silence += std::min(now - std::exchange(lastFrame, now), 1.0);
        if (!done && silence > limits.silence) end(fmt::format("no answer for {} seconds", limits.silence));
    }

    void end(std::string why) {
        // The flag must be set before abort(), which emits finished at once and so comes back
        // through finish().
        if (std::exchange(done, true)) return;
        error = std::move(why);
        if (!reply) return;
        reply->abort();
        // Not deleted directly, since this may run inside one of the reply's own signals.
        reply->deleteLater();
    }

    Limits limits;
    // The context of the connections: they end with it, so no signal reaches a transfer that is
    // gone.
    QObject hearer;
    // Becomes null by itself once the reply is deleted, which happens after the end.
    QPointer<QNetworkReply> reply;
    std::string body, error, distrust;
    int status = 0;
    bool done = false;
    double silence = 0;
    double lastFrame = MainLoop::instance().realTime();
};

HttpGet::HttpGet(const std::string& url, const Limits& limits)
    : transfer_(std::make_unique<Transfer>(url, limits)) {}
// The transfer stays at its place on the heap, so the listeners that hold its address survive a
// move. An object moved from has none and may only be assigned to or destroyed.
HttpGet::HttpGet(HttpGet&&) noexcept = default;
HttpGet& HttpGet::operator=(HttpGet&&) noexcept = default;
HttpGet::~HttpGet() = default;

void HttpGet::cancel() { transfer_->end("cancelled"); }
bool HttpGet::finished() const { return transfer_->done; }
const std::string& HttpGet::error() const { return transfer_->error; }
int HttpGet::status() const { return transfer_->status; }
const std::string& HttpGet::body() const { return transfer_->body; }

// A failed transfer gives 1 as well. 300 bytes of 1200 give 0.25; without an announced size it is
// 0.5 from the first bytes until the end.
double HttpGet::progress() const {
    const auto& reply = transfer_->reply;
    if (transfer_->done || !reply) return 1;
    const auto size = static_cast<double>(transfer_->announced());
    const auto come = static_cast<double>(transfer_->body.size());
    return size > 0 ? std::min(come / size, 1.0) : come > 0 ? 0.5 : 0;
}

void findHost(const std::string& name, Callback<const std::string&> found) {
    const auto text = QString::fromStdString(name);
    // A numeric address is answered before this function returns, a name only later, from the
    // event loop.
    if (!QHostAddress(text).isNull()) return void(found(name));
    QHostInfo::lookupHost(text, QCoreApplication::instance(), [found](const QHostInfo& host) {
        const auto addresses = host.addresses();
        // The first IPv4 address is taken; a host that has none gives the empty text, just as a
        // failed lookup does.
        const auto address =
            std::ranges::find(addresses, QAbstractSocket::IPv4Protocol, &QHostAddress::protocol);
        guarded("the address of a host",
                [&] { found(address == addresses.end() ? "" : address->toString().toStdString()); });
    });
}

// A computer without a network still reaches the servers that run on itself, so only a phone is asked.
bool networkReachable() {
    static const bool phone = QNetworkInformation::loadBackendByName(u"android");
    return !phone ||
           QNetworkInformation::instance()->reachability() != QNetworkInformation::Reachability::Disconnected;
}
