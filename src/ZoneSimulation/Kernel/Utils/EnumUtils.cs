namespace Modules.ZoneSimulation.Utils;

public static class EnumUtils
{
    /// <summary>The name of a value, or null if it has none.</summary>
    public static string? GetName<TEnum>(TEnum item)
        where TEnum : struct, Enum => Enum.GetName(item);

    public static TEnum GetValue<TEnum>(int enumIntegerValue)
        where TEnum : struct, Enum => (TEnum)Enum.ToObject(typeof(TEnum), enumIntegerValue);

    public static TEnum[] GetValues<TEnum>()
        where TEnum : struct, Enum => Enum.GetValues<TEnum>();

    /// <summary>Reads a name from the design data. The error for an unknown name suggests the most similar one.</summary>
    public static TEnum Parse<TEnum>(string s, bool useDefaultOnParsingFailure)
        where TEnum : struct, Enum
    {
        if (GameEnum<TEnum>.TryParse(s, out var value) || useDefaultOnParsingFailure)
            return value;

        var closest = GameEnum.GetNames(typeof(TEnum)).MinBy(name => ComputeLevenshteinDistance(name, s)) ?? s;
        throw new ZoneSimulationException($"{typeof(TEnum).Name} has no value named '{s}'. Did you mean '{closest}'?");
    }

    /// <summary>Counts how many letters have to be added, removed or changed to convert one text into the other.</summary>
    public static int ComputeLevenshteinDistance(string s, string t)
    {
        var distances = Enumerable.Range(0, t.Length + 1).ToArray();
        for (var i = 1; i <= s.Length; i++)
        {
            var diagonal = distances[0];
            distances[0] = i;
            for (var j = 1; j <= t.Length; j++)
            {
                var changed = diagonal + (s[i - 1] == t[j - 1] ? 0 : 1);
                diagonal = distances[j];
                distances[j] = Math.Min(changed, Math.Min(distances[j], distances[j - 1]) + 1);
            }
        }

        return distances[t.Length];
    }
}
