namespace Pallmere.Game.Player;

/// <summary>A drop-down list that only shows the entries whose label contains a text.</summary>
internal sealed class FilteredList<T>(Dropdown dropdown)
    where T : class
{
    private List<(T Entry, string Label)> _all = [];
    private List<(T Entry, string Label)> _shown = [];
    private string _filter = "";

    /// <summary>The selected entry, or null while the list is empty.</summary>
    public T? Selected => _shown.ElementAtOrDefault(dropdown.Value).Entry;

    public void Show(IEnumerable<T>? entries, Func<T, string> labelOf)
    {
        _all = [.. (entries ?? []).Select(entry => (entry, Label: labelOf(entry))).Where(row => !string.IsNullOrWhiteSpace(row.Label))];
        Filter(_filter);
    }

    public void Filter(string text)
    {
        _filter = text;
        _shown = _all.FindAll(row => row.Label.Contains(text, StringComparison.OrdinalIgnoreCase));
        dropdown.SetOptions(_shown.Select(row => row.Label));
        dropdown.SetSilently(0);
    }
}
