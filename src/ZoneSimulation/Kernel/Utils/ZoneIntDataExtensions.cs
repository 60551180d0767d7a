namespace Modules.ZoneSimulation.Utils;

/// <summary>Adds up amounts by type.</summary>
public static class ZoneIntDataExtensions
{
    /// <summary>Adds an amount. A sum of 0 is removed from the dictionary, but a new entry of 0 is added.</summary>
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
