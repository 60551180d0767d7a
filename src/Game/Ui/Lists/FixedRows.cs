namespace Pallmere.Game.Ui;

public static class FixedRows
{
    /// <summary>Shows as many entries as there are widgets, and hides widgets that aren't needed.</summary>
    public static void ShowEach<TWidget,
        TEntry>(this IReadOnlyList<TWidget> widgets, IReadOnlyList<TEntry> entries, Action<TWidget, TEntry> fill)
        where TWidget : Component
    {
        for (var i = 0; i < widgets.Count; i++)
        {
            widgets[i].SceneObject.ActiveSelf = i < entries.Count;
            if (i < entries.Count)
                fill(widgets[i], entries[i]);
        }
    }
}
