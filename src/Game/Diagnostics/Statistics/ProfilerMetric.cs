using System.Globalization;
using System.Text;

namespace Pallmere.Game.Diagnostics;

/// <summary>A value in the line of statistics. It becomes redder the nearer it is to its limit.</summary>
public abstract class ProfilerMetric
{
    protected ProfilerMetric(string name, bool enabledByDefault)
    {
        Name = name;
        IsEnabled = Preferences.GetInt(PlayerPref, enabledByDefault ? 1 : 0) == 1;
    }

    public string Name { get; }

    public string PlayerPref => $"ProfilerMetric_{Name.Replace(' ', '_')}";

    public bool IsEnabled { get; private set; }

    /// <summary>Whether the value can be measured on this device.</summary>
    public virtual bool IsValid => true;

    public void SetEnabled(bool isEnabled)
    {
        IsEnabled = isEnabled;
        Preferences.SetInt(PlayerPref, isEnabled ? 1 : 0);
    }

    /// <summary>Called once per frame, for values that are averages.</summary>
    public virtual void Sample() { }

    /// <summary>Returns how near the value is to its limit, from 0 to 1.</summary>
    public abstract float GetWarningInterp();

    public void AppendToStringBuilder(StringBuilder text)
    {
        var color = !IsValid ? "808080" : GetWarningInterp() switch
        {
            > 0.99f => "CC331A",
            > 0.5f => "E6661A",
            > 0.01f => "CCB21A",
            _ => "FFFFFF",
        };
        text.Append(CultureInfo.InvariantCulture, $"<color=#{color}>{this}</color>");
    }

    protected static float Share(float value, float from, float to) => from == to ? 0 : Math.Clamp((value - from) / (to - from), 0, 1);
}
