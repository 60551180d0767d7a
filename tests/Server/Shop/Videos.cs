/*
 * Turns each report into a pending action for the player's farm, which carries it out when the
 * game collects it.
 */
using System.Web;
using Modules.ZoneSimulation.Actions.VideoAds;

namespace Pallmere.TestServer;

/// <summary>Receives the provider's reports that a video was watched to its end.</summary>
internal static class Videos
{
    public static void MapOn(GameServer server) => server.MapGame("/core/api/videoad/watched", (farm, request) =>
    {
        // Decoded twice, here and by the parser, so that escaped separators count too:
        // "custom_entityId%3D5" gives custom_entityId the value 5.
        var query = HttpUtility.ParseQueryString(Uri.UnescapeDataString(request.Query));
        farm.AddPending(
            new ZoneVideoAdWatchConfirmedAction { EntityIdKey = Number("entityId"), AdsWatchedInCycle = Number("adsWatchedInCycle") });
        return Answer.Ok();

        int Number(string key) => int.Parse(query[$"custom_{key}"]!, System.Globalization.CultureInfo.InvariantCulture);
    });
}
