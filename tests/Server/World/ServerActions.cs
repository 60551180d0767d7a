/*
 * Handles requests whose outcome the server determines, such as the seed of a random reward or the
 * rank in an event. A handler builds the action from the request, runs it on the player's farm and
 * returns the executed action with the answer. The actions with random results take their seed
 * from one counter, and the answer repeats that seed. The small readers at the end supply defaults
 * for values that the request omits.
 */
using static Pallmere.TestServer.GameServer;

namespace Pallmere.TestServer;

/// <summary>
/// Contains everything that only the server may decide. The server carries out the action itself, and sends it to the game with the answer.
/// </summary>
internal static class ServerActions
{
    /// <summary>
    /// Sent as the team's rank if the farm has no guild; a farm with a guild gets rank 0.
    /// </summary>
    private const int NoTeam = -2;

    public static void MapOn(GameServer server)
    {
        // The handlers share this variable. The first seed is 1001, and each server starts again
        // from there, so the same sequence of requests gets the same seeds.
        var seed = 1000u;
        server.MapGame("/pallmere/account/updateNickname",
            (farm, request) => Done(farm.Run(new ZoneChangeNicknameAction { Name = request.Text("nickname")! })));

        // Arguments are evaluated from left to right: Echo raises the seed, then the action reads
        // the raised value. Both therefore carry the same number, for example 1001. With the
        // arguments swapped, the action would run with the previous seed.
        server.MapGame("/pallmere/randomTreasure/collect", (farm, request) => Data(
            Echo(request, ++seed),
            farm.Run(new ZoneCollectRandomTreasureAction { EntityId = Id(request, "entityId"), Seed = seed,
                UseHardCurrency = Pays(request) })));

        server.MapGame("/pallmere/npcGacha/collectPack", (farm, request) => Data(
            Echo(request, ++seed),
            farm.Run(new ZoneOpenNpcGachaPackAction { PackType = (Key)Number(request, "packType"), Seed = seed,
                UseHardCurrency = Pays(request) })));

        server.MapGame("/pallmere/chestEvent/collectChest", (farm, request) => Data(
            Echo(request, ++seed),
            farm.Run(new ZoneCollectChestEventChestAction { ChestType = (ChestEventChestType)Number(request, "chestType"), Seed = seed })));

        // The two stage advances use no seed and no data of the request, so the answer has an
        // empty object beside the action.
        server.MapGame(
            "/pallmere/tileEvent/advanceStage", (farm, _) => Data(new JsonObject(), farm.Run(new ZoneFinishTileEventStageAction())));
        server.MapGame(
            "/pallmere/mazeEvent/advanceStage", (farm, _) => Data(new JsonObject(), farm.Run(new ZoneFinishMazeEventStageAction())));

        // Here too, the seed is raised in the first argument and read in the second, so this order
        // must stay.
        server.MapGame("/pallmere/rifts/generateProceduralStage",
            (farm, request) =>
                Data(new JsonObject { ["seed"] = ++seed }, farm.Run(GenerateRift(farm, request, seed, server.World.Clock()))));

        // There are no other players on this server, so the player always wins.
        server.MapGame("/pallmere/eventRanking/setDailyRanking", (farm, request) => Data(EventOf(request), farm.Run(
            new ZoneSetDailyEventRankingAction { EventId = Id(request, "eventId"), Day = Number(request, "day"),
                InGameEventType = TypeOf(request) })));

        server.MapGame("/pallmere/eventRanking/setEndRanking", (farm, request) => Data(EventOf(request), farm.Run(
            new ZoneSetEventRankingEndAction
            {
                EventId = Id(request, "eventId"), EventStartTime = (long?)request.Json["eventStartTime"],
                TeamRank = farm.GuildId == 0 ? NoTeam : 0, InGameEventType = TypeOf(request),
            })));
    }

    private static ZoneLoadProceduralStageAction GenerateRift(Farm farm, Request request, uint seed, DateTime now)
    {
        var stage = Id(request, "stageId");
        // Generate works on the farm's zone, so the stage is loaded into the farm first.
        farm.Load(stage);
        var asked = new GenerateProceduralStageRequest(
            stage, Number(request, "riftSlotIndex"), [.. request.Json["selectedRiftNpcs"]!.AsArray().Select(npc => (Key)(int)npc!)]);
        return ProceduralStageModel.Generate(asked, seed, farm.Zone, farm.Zone.GameDesign, now);
    }

    // Returns a number of the request. The game doesn't send values that are 0 or false.
    private static int Number(Request request, string key) => (int?)request.Json[key] ?? 0;

    private static bool Pays(Request request) => (bool?)request.Json["useHardCurrency"] ?? false;

    /// <summary>
    /// Ids arrive as an object with the member "key". A missing object or member gives 0.
    /// </summary>
    private static EntityId Id(Request request, string key) => new((int?)request.Json[key]?["key"] ?? 0);

    /// <summary>
    /// Expects the exact name of a key; an unknown one throws.
    /// </summary>
    private static Key TypeOf(Request request) => Enum.Parse<Key>(request.Text("eventType")!);

    /// <summary>
    /// The id is cloned because a JSON node can't have two parents, and this one already belongs to
    /// the request.
    /// </summary>
    private static JsonObject EventOf(Request request) => new() { ["eventId"] = request.Json["eventId"]?.DeepClone() };

    /// <summary>
    /// Adds the seed to the JSON of the request itself and returns it, so the answer repeats the
    /// values that the game has sent.
    /// </summary>
    private static JsonNode Echo(Request request, uint seed)
    {
        var answer = request.Json;
        answer["seed"] = seed;
        return answer;
    }
}
