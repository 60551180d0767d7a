namespace Modules.ZoneSimulation.Utils;

/// <summary>Sums amounts by their type.</summary>
public static class ZoneIntDataExtensions
{
    /// <summary>A sum that comes back to 0 leaves the dictionary; a new amount of 0 enters it.</summary>
    public static void AddResource(this Dictionary<Key, int> resources, Key resource, int amount)
    {
        if (!resources.TryGetValue(resource, out var present))
            resources.Add(resource, amount);
        else if (present + amount == 0)
            resources.Remove(resource);
        else
            resources[resource] = present + amount;
    }

    public static void AddResource(this Dictionary<Key, int> resources, ZoneIntData value) =>
        resources.AddResource(value.ZoneType, value.Value);

    public static void AddResource(this Dictionary<Key, int> resources, IEnumerable<ZoneIntData> values)
    {
        foreach (var value in values)
            resources.AddResource(value);
    }

    public static List<ZoneIntData> ToList(this Dictionary<Key, int> resources)
    {
        var list = new List<ZoneIntData>(resources.Count);
        foreach (var (type, amount) in resources)
            list.Add(new ZoneIntData(type, amount));

        return list;
    }
}
