namespace Pallmere.Game.Ui;

/// <summary>The parts of a tab, for the screen that fills them.</summary>
public sealed class TabButtonComponent : Component
{
    [UiRef(Own = true)] public Toggle Toggle = null!;
    [UiRef(Optional = true)] public ZoneTypeImage? Icon;
    [UiRef(Optional = true)] public Label? Text;
    [UiRef(Optional = true)] public BadgeView? Badge;
}
