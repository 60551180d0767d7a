/*
 * Fetches newer translations and then applies them in a second step, or goes straight to the end
 * when nothing may be downloaded. The download display is switched on when the first step is
 * entered and off when the second one is left, so it stays visible across both.
 */
namespace Pallmere.Game.Startup;

/// <summary>Downloads newer translations if a server offers any.</summary>
public sealed class LoadLocalizationState : GameState
{
    [Install] public INetworkInfoService NetworkInfoService = null!;
    [Install] public ILocalizationProviderService LocalizationProviderService = null!;
    [Install] public ILoadingScreenService LoadingScreenService = null!;
    [Install] public IFeatureFlagService FeatureFlagService = null!;

    public override void SetupStateChart(IStateChartEditor editor)
    {
        var initial = editor.Initial("Initial");
        var choice = editor.Choice("UpdateCachedLocalizationChoice");
        var download = editor.State("UpdateCachedLocalizationState");
        var apply = editor.State("UpdateLocalizationState");
        var final = editor.Final("Final");

        initial.Transition().Target(choice);
        choice.Transition().Condition(IsFeatureDisabled).Target(final);
        choice.Transition().ElseCondition().Target(download);

        download.Entry(LoadingScreenService.ShowDownloadMode);
        download.Do(LocalizationProviderService.UpdateCachedLocalizationData);
        download.Transition().Target(apply);

        apply.Do(LocalizationProviderService.UpdateLocalization);
        apply.Exit(LoadingScreenService.HideDownloadMode);
        apply.Transition().Target(final);
    }

    /// <summary>
    /// Offline is tested first, so the flag isn't read then. Online with the flag on gives false
    /// and leads to the download; online with the flag off gives true and skips it.
    /// </summary>
    private bool IsFeatureDisabled() =>
        NetworkInfoService.IsOfflineMode() || !FeatureFlagService.IsFeatureEnabled(GameFeatureFlags.DOWNLOADABLE_TRANSLATIONS);
}
