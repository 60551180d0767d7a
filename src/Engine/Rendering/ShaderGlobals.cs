namespace Pallmere.Engine.Rendering;

/// <summary>Values and switches that all shaders share. A material's own value overrides a shared one.</summary>
public static class ShaderGlobals
{
    private static readonly HashSet<string> EnabledSwitches = [];
    private static readonly Dictionary<string, int> Numbers = [];

    public static ShaderValues Values { get; } = new();

    internal static IReadOnlyCollection<string> Switches => EnabledSwitches;

    /// <summary>The switches that are on, one bit each. Materials have a program for every combination.</summary>
    internal static ulong State { get; private set; }

    public static bool IsEnabled(string name) => EnabledSwitches.Contains(name);

    public static void Enable(string name, bool on)
    {
        if (!(on ? EnabledSwitches.Add(name) : EnabledSwitches.Remove(name)))
            return;
        if (!Numbers.TryGetValue(name, out var number))
            Numbers[name] = number = Numbers.Count;
        State ^= 1ul << number;
    }
}
