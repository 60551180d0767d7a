/*
 * Collects the toggles of the direct children at start, puts them into one ToggleGroup and passes
 * on each switch to on, but none to off. Children added later are not included.
 */
namespace Pallmere.Game.Ui;

/// <summary>Reports which of the toggles directly below it was switched on.</summary>
[Spare]
public sealed class BetterToggleGroup : Component
{
    private Toggle[] _toggles = [];

    public event Action<Toggle>? Changed;

    /// <summary>
    /// Returns null before the start and while no toggle is on.
    /// </summary>
    public Toggle? Active() => Array.Find(_toggles, static toggle => toggle.IsOn);

    protected override void OnStarted()
    {
        _toggles = [.. SceneObject.Children.Select(static child => child.Get<Toggle>()).OfType<Toggle>()];
        foreach (var toggle in _toggles)
        {
            toggle.Group = SceneObject.GetOrCreateComponent<ToggleGroup>();
            toggle.Changed.Add(isOn =>
            {
                if (isOn)
                    Changed?.Invoke(toggle);
            });
        }
    }
}
