namespace Pallmere.Engine.Rendering;

/// <summary>Values and switches that all shaders share. A material's own value goes before a shared one.</summary>
public static class ShaderGlobals
{
    private static readonly HashSet<string> EnabledSwitches = [];

    public static ShaderValues Values { get; } = new();

    internal static IReadOnlyCollection<string> Switches => EnabledSwitches;

    /// <summary>Changes with every switch, so that materials know when to choose their program again.</summary>
    internal static int Version { get; private set; }

    public static bool IsEnabled(string name) => EnabledSwitches.Contains(name);

    public static void Enable(string name, bool on)
    {
        if (on ? EnabledSwitches.Add(name) : EnabledSwitches.Remove(name))
            Version++;
    }
}
