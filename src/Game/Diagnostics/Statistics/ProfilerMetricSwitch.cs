/*
 * Connects a row of the list with one metric, whose enabled state the toggle shows and changes.
 */
namespace Pallmere.Game.Diagnostics;

/// <summary>An entry of the list.</summary>
public sealed class ProfilerMetricSwitch : Component
{
    [UiRef] public Toggle Toggle = null!;
    [UiRef] public Label NameText = null!;

    private ProfilerMetric? _metric;

    public void Show(ProfilerMetric metric)
    {
        _metric = metric;
        NameText.Text = metric.Name;
        // Set silently, so that filling the row doesn't store the value again through the handler.
        Toggle.SetSilently(metric.IsEnabled);
    }

    /// <summary>
    /// Registered once. It looks up the metric at each change, so a row that is shown again acts on
    /// its latest metric.
    /// </summary>
    protected override void OnCreated() => Toggle.Changed.Add(isOn => _metric?.SetEnabled(isOn));
}
