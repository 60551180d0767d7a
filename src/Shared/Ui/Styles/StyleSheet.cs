namespace Pallmere.Shared.Ui.Styles;

/// <summary>
/// All styles by name. Screens get their colours, fonts and radii only from here. The style of a control's part has the control's name and
/// its own, such as "bar.fill".
/// </summary>
public sealed class StyleSheet
{
    /// <summary>The style sheet with which templates are read.</summary>
    public static StyleSheet Current { get; set; } = new();

    public Dictionary<string, Color> Colors { get; } = new(StringComparer.Ordinal);

    public Dictionary<string, TextStyle> Texts { get; } = new(StringComparer.Ordinal);

    public Dictionary<string, PanelStyle> Panels { get; } = new(StringComparer.Ordinal);

    public Dictionary<string, ControlStyle> Controls { get; } = new(StringComparer.Ordinal);
}
