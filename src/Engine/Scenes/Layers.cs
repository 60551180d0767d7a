namespace Pallmere.Engine.Scenes;

/// <summary>32 layers by name. A mask has one bit for each layer.</summary>
public static class Layers
{
    public const int Count = 32;
    public const int Default = 0;
    public const int UI = 5;
    public const uint Everything = uint.MaxValue;

    private static readonly string?[] Names = NewNames();

    public static void SetName(int layer, string name) => Names[layer] = name;

    public static string NameOf(int layer) => Names[layer] ?? "";

    /// <summary>The layer's number, or -1 when no layer has the name.</summary>
    public static int Find(string name) => Array.IndexOf(Names, name);

    /// <summary>The bits of the named layers. Unknown names add nothing.</summary>
    public static uint Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0u;
        foreach (var name in names)
            mask |= Find(name) is >= 0 and var layer ? MaskOf(layer) : 0;
        return mask;
    }

    public static uint MaskOf(int layer) => 1u << layer;

    public static bool Contains(uint mask, int layer) => (mask & 1u << layer) != 0;

    private static string?[] NewNames()
    {
        var names = new string?[Count];
        names[Default] = "Default";
        names[UI] = "UI";
        return names;
    }
}
