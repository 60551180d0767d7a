namespace Modules.ZoneSimulation.Ids;

/// <summary>The design names of ids, for messages and labels. Without design data, an id is shown as a number.</summary>
public static class GameIdMeta
{
    private static IReadOnlyDictionary<int, string>? _map;

    public static void Initialize(IReadOnlyDictionary<int, string> data) => _map = data;

    public static bool IsInitialized() => _map is not null;

    public static string GetName(EntityId id, string typeName) =>
        _map is not null && _map.TryGetValue(id.Key, out var name) ? $"{typeName}: {id.Key} ({name})" : $"{typeName}: {id.Key}";

    public static string GetNameOnly(EntityId id) => _map?.GetValueOrDefault(id.Key) ?? "";
}
