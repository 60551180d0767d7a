/*
 * Splits a translation update into a download and a later switch to the new texts, so that a chart
 * can run them in separate states.
 */
namespace Pallmere.Game.Server;

public interface ILocalizationProviderService : IBaseService
{
    void UpdateCachedLocalizationData(IStateChartDoActivity activity);

    void UpdateLocalization(IStateChartDoActivity activity);
}

/// <summary>Carries out the two steps of updating translations for the states of a chart.</summary>
public sealed class LocalizationProviderService : BaseService, ILocalizationProviderService
{
    [Install] public ILocalizationServiceWrapper LocalizationServiceWrapper = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public IMessageHubService MessageHub = null!;

    /// <summary>
    /// Passing a split activity also marks the request as needed. The activity completes after the
    /// answer, even if no new texts could be stored.
    /// </summary>
    public void UpdateCachedLocalizationData(IStateChartDoActivity activity)
    {
        new LocalizationCacheManager(NetworkService, MessageHub)
            .UpdateCachedLocalizationData(LocalizationServiceWrapper.GetCurrentLanguage(), activity.Split());
        activity.Complete();
    }

    /// <summary>
    /// Works synchronously, so the activity can be completed directly afterwards.
    /// </summary>
    public void UpdateLocalization(IStateChartDoActivity activity)
    {
        LocalizationServiceWrapper.UpdateLocalization();
        activity.Complete();
    }
}
