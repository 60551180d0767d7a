/*
 * Runs one of two children, depending on a feature flag, and ends with that child's result. The
 * flag is read when the choice is reached, so a later change doesn't move a running node to the
 * other child.
 */
namespace Pallmere.Game.World;

[Spare]
public sealed class FeatureFlagEnabledStateChart : BaseChoiceStateChart
{
    [Install] public IFeatureFlagService FeatureFlagService = null!;

    public required GameFeatureFlags FeatureFlag { get; init; }

    public required BaseStateChart IsEnabledStateChart { get; init; }

    public required BaseStateChart IsDisabledStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail) => Choose(
        init, "EnabledChoice", IsEnabled,
        editor.State("EnabledState").NestWithResult(IsEnabledStateChart, success, fail),
        editor.State("DisabledState").NestWithResult(IsDisabledStateChart, success, fail));

    /// <summary>
    /// NONE counts as enabled and is tested first, so the service isn't asked about it.
    /// </summary>
    private bool IsEnabled() => FeatureFlag == GameFeatureFlags.NONE || FeatureFlagService.IsFeatureEnabled(FeatureFlag);
}
