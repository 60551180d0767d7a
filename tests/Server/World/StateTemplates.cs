/*
 * Lets testers save the state of a farm under a name, list and remove the saves, and load one into
 * any farm. The saves live in memory as long as the handlers.
 */
namespace Pallmere.TestServer;

/// <summary>Stores complete states under a name for testers.</summary>
internal static class StateTemplates
{
    public static void MapOn(GameServer server)
    {
        // One collection serves all accounts, so a state saved by one player can be used by
        // another. It is sorted, so the list comes in order of name.
        var saves = new SortedDictionary<string, string>();
        server.MapGame(
            "/dev/state-templates/list", (_, _) => Answer.Ok(new JsonArray([.. saves.Keys.Select(name => JsonValue.Create(name))])));
        // The comparison with null only turns the assignment into a success value. Saving under an
        // existing name overwrites it.
        Map("save", (farm, name) => name != "" && (saves[name] = farm.Save) != null);
        Map("remove", (_, name) => saves.Remove(name));
        Map("use", (farm, name) => saves.TryGetValue(name, out var save) && (farm.Save = save) != null);

        // A missing name becomes an empty one, which can't be saved and therefore isn't found by
        // the other verbs either.
        void Map(string verb, Func<Farm, string, bool> succeeds) => server.MapGame(
            $"/dev/state-templates/{verb}",
            (farm, request) => succeeds(farm, request.Text("templateName") ?? "") ? Answer.Ok() : GameServer.Refusal(1));
    }
}
