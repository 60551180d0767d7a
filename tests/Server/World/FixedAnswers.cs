/*
 * Registers constant answers with status 200, so that the game gets a reply without any state
 * being read or changed. Two tables pair a path with a body, and MapOn turns each row into a
 * handler that ignores both the farm and the request. The tables differ in one respect: the rows
 * of the second are mapped without the version check.
 */
namespace Pallmere.TestServer;

/// <summary>Contains paths that have no rules here. An area with rules for a path replaces it.</summary>
internal static class FixedAnswers
{
    private const string NoData = """{"payload":{}}""";
    private const string Friend = """{"payload":{"playerName":"Robin"}}""";

    private static readonly (string Path, string Json)[] OfTheGame =
    [
        ("/pallmere/announcement", NoData),
        ("/pallmere/marketChallenge/getInfo", """{"payload":{"eventId":-1}}"""),
        ("/pallmere/friendReferral/getReferrer", Friend),
        ("/pallmere/friendReferral/getReferredInfo", Friend),
        ("/pallmere/friendReferral/setReferrer", ""),
        ("/pallmere/snippet", """{"snippet":""}"""),
        ("/pallmere/account/updateIdfv", ""),
        ("/pallmere/account/resend-email-confirmation-mail", ""),
        ("/pallmere/support/urls",
            """{"privacyManagementUrl":"https://pallmere.example/my-data","supportToolUrl":"https://pallmere.example/support"}"""),
        ("/core/api/push/register/", ""),
        ("/core/api/world/account/player/*", ""),
        ("/dev/*", "{}"),
    ];

    /// <summary>
    /// A path belongs here if it must be answered whatever version the request states, because
    /// MapOn passes checksVersion: false for these rows.
    /// </summary>
    private static readonly (string Path, string Json)[] OfAnyVersion =
    [
        ("/pallmere/tracking", ""),
        ("/core/api/tracking/update-locale", ""),
    ];

    public static void MapOn(GameServer server)
    {
        // The loop variables are new in each round, so each handler keeps the body of its own row.
        foreach (var (path, json) in OfTheGame)
            server.MapGame(path, (_, _) => Answer.Text(200, json));
        foreach (var (path, json) in OfAnyVersion)
            server.MapGame(path, (_, _) => Answer.Text(200, json), checksVersion: false);
    }
}
