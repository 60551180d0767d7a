namespace Pallmere.Game.Server;

public interface ILocalizationProviderService : IBaseService
{
    void UpdateCachedLocalizationData(IStateChartDoActivity activity);

    void UpdateLocalization(IStateChartDoActivity activity);
}

/// <summary>The two steps of a translation update, as work for a chart's states.</summary>
public sealed class LocalizationProviderService : BaseService, ILocalizationProviderService
{
    [Install] public ILocalizationServiceWrapper LocalizationServiceWrapper = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public IMessageHubService MessageHub = null!;

    public void UpdateCachedLocalizationData(IStateChartDoActivity activity)
    {
        new LocalizationCacheManager(NetworkService, MessageHub)
            .UpdateCachedLocalizationData(LocalizationServiceWrapper.GetCurrentLanguage(), activity.Split());
        activity.Complete();
    }

    public void UpdateLocalization(IStateChartDoActivity activity)
    {
        LocalizationServiceWrapper.UpdateLocalization();
        activity.Complete();
    }
}
