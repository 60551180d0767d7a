namespace Pallmere.Game.Server;

/// <summary>Published when new translations have been downloaded. They are shown at the next suitable moment.</summary>
public readonly record struct LocalizationDownloadCompleteEvent(Locale Locale) : IMessage;

public readonly record struct LocalizationDownloadFailedEvent(Locale Locale) : IMessage;

/// <summary>Downloads newer translations from the server.</summary>
public sealed class LocalizationCacheManager(INetworkService network, IMessageHubService hub)
{
    public static string DataFileOf(Locale locale) =>
        PallmereConstants.GetPersistedLocaAssetBundleFileName(locale.ToString(), ApplicationHelper.Version);

    public static string HashFileOf(Locale locale) =>
        PallmereConstants.GetPersistedLocaAssetBundleHashFileName(locale.ToString(), ApplicationHelper.Version);

    /// <param name="activity">The activity that waits for the texts. Without one, a failure is ignored until the next start.</param>
    public void UpdateCachedLocalizationData(Locale locale, IStateChartDoActivity? activity)
    {
        if (!File.Exists(DataFileOf(locale)) && File.Exists(HashFileOf(locale)))
            SafeFile.Delete(HashFileOf(locale));

        var hash = CacheFolder.ReadHash(HashFileOf(locale), PallmereConstants.GetClientLocaHashFileName(locale.ToString()));
        network.GetLocaData(locale, hash, OnAnswer, isNeeded: activity != null);

        void OnAnswer(GetLocalizationResponse? answer, HttpResponse response)
        {
            if (answer is { Texts: { } texts } && TryKeep(locale, texts, answer.Hash))
                hub.Publish(new LocalizationDownloadCompleteEvent(locale));
            hub.Publish(new LoadingProgressEvent(LoadingTaskSize.Medium));
            activity?.Complete();
        }
    }

    /// <summary>Stores the translations. If the disk is full, the game continues with the texts that it has.</summary>
    private static bool TryKeep(Locale locale, byte[] texts, string? hash)
    {
        try
        {
            // The hash is written last, because it marks the texts as complete.
            SafeFile.Write(DataFileOf(locale), file => file.Write(texts));
            SafeFile.WriteText(HashFileOf(locale), hash ?? "");
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            CoreLogger.Warning(PallmereClientLoggerCategory.PallmereClient_Localization, $"The new texts can't be kept: {exception.Message}");
            return false;
        }
    }
}
