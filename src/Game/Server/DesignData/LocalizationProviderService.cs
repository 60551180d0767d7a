namespace Pallmere.Game.Server;

/// <summary>New translations lie on the device. They are shown from the next safe moment on.</summary>
public readonly record struct LocalizationDownloadCompleteEvent(Locale Locale) : IMessage;

/// <summary>Brings the server's newer translations onto the device.</summary>
public interface ILocalizationCacheManager
{
    void UpdateCachedLocalizationData(Locale locale, IStateChartDoActivity? activity);
}

public interface ILocalizationProviderService : IBaseService
{
    void UpdateCachedLocalizationData(IStateChartDoActivity activity);

    void UpdateLocalization(IStateChartDoActivity activity);
}

/// <summary>The two steps of a translation update, as work for a chart's states.</summary>
public sealed class LocalizationProviderService : BaseService, ILocalizationProviderService
{
    [Install] public ILocalizationServiceWrapper LocalizationServiceWrapper = null!;

    private readonly ILocalizationCacheManager _cache = Unbuilt.Get<ILocalizationCacheManager>();

    public void UpdateCachedLocalizationData(IStateChartDoActivity activity)
    {
        _cache.UpdateCachedLocalizationData(LocalizationServiceWrapper.GetCurrentLanguage(), activity.Split());
        activity.Complete();
    }

    public void UpdateLocalization(IStateChartDoActivity activity)
    {
        LocalizationServiceWrapper.UpdateLocalization();
        activity.Complete();
    }
}
