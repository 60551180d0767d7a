namespace Pallmere.Shared.Ui.Styles;

/// <summary>
/// All looks by name: the only place where screens have colours, fonts and radii. A control's parts have its name and their own,
/// such as "bar.fill".
/// </summary>
public sealed class StyleSheet
{
    /// <summary>Templates are read with this one.</summary>
    public static StyleSheet Current { get; set; } = new();

    public Dictionary<string, Color> Colors { get; } = new(StringComparer.Ordinal);

    public Dictionary<string, TextStyle> Texts { get; } = new(StringComparer.Ordinal);

    public Dictionary<string, PanelStyle> Panels { get; } = new(StringComparer.Ordinal);

    public Dictionary<string, ControlStyle> Controls { get; } = new(StringComparer.Ordinal);
}
