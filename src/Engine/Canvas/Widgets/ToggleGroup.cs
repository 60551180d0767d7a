namespace Pallmere.Engine.Canvas.Widgets;

/// <summary>Keeps exactly one of its running toggles on, or at most one where none is allowed.</summary>
public sealed class ToggleGroup : Component
{
    private readonly List<Toggle> _toggles = [];

    /// <summary>Whether the player may switch the last toggle off.</summary>
    public bool AllowsNone { get; set; }

    public Toggle? Selected => _toggles.Find(static toggle => toggle.IsOn);

    internal void Add(Toggle toggle)
    {
        if (!_toggles.Contains(toggle))
            _toggles.Add(toggle);
        if (toggle.IsOn)
            SwitchOffOthers(toggle, isSilent: false);
    }

    internal void Remove(Toggle toggle) => _toggles.Remove(toggle);

    internal bool IsOnlyOne(Toggle toggle) => _toggles.Contains(toggle) && !_toggles.Exists(other => other != toggle && other.IsOn);

    internal void SwitchOffOthers(Toggle chosen, bool isSilent)
    {
        for (var i = 0; i < _toggles.Count; i++)
        {
            if (_toggles[i] == chosen)
                continue;
            if (isSilent)
                _toggles[i].SetSilently(false);
            else
                _toggles[i].IsOn = false;
        }
    }
}
