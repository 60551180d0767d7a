using System.Text.Json;
using static Pallmere.Shared.Json.PallmereJsonConvert;

namespace Pallmere.Game.Server;

/// <summary>
/// Keeps the server's copy of one part of the design, and reads documents: from that copy once the server has confirmed it, else
/// from those that came with the game. A document that doesn't exist delivers nothing; the activity ends all the same.
/// </summary>
public abstract class GameDesignCacheManager(string cachePath, IMessageHubService hub)
{
    private protected CacheFolder Cache { get; } = new(cachePath);

    /// <summary>The file without which the folder holds no download.</summary>
    protected abstract string Marker { get; }

    /// <summary>Reads what the folder lists, and from then on serves it.</summary>
    protected abstract void SetGameDesignDownloadCacheReady();

    protected abstract void ForgetCache();

    /// <summary>Throws when anything that the folder lists is missing or cut off.</summary>
    private protected abstract void Check(CacheFolder folder);

    protected static void CheckJson(Stream document)
    {
        using (document)
            JsonDocument.Parse(document).Dispose();
    }

    protected static T ReadFile<T>(string path) =>
        DeserializeObjectStreamed<T>(path, JsonParserType.Standard, useFallbackOnError: false)
        ?? throw new InvalidDataException($"{Path.GetFileName(path)} is empty.");

    protected static void DeliverBuiltIn<T>(
        TextAsset? document, string measurement, JsonParserType parser, bool useFallback, Action<T> onLoaded)
    {
        if (document != null)
            onLoaded(Measure(measurement, () => DeserializeObject<T>(document.Text, parser, useFallback)!));
    }

    protected void DeliverCached<T>(string measurement, Func<T> read, Action<T> onLoaded, IStateChartDoActivity? activity)
    {
        T record;
        try
        {
            record = Measure(measurement, read);
        }
        catch
        {
            // The error screen's restart downloads it again.
            Discard();
            throw;
        }

        onLoaded(record);
        activity?.Complete();
    }

    /// <summary>With its hash a damaged copy would never be sent again.</summary>
    protected void DiscardIfDamaged()
    {
        try
        {
            if (Cache.Has(Marker))
                Check(Cache);
        }
        catch (Exception exception)
        {
            CoreLogger.Warning(PallmereClientLoggerCategory.PallmereClient_Network, $"Discarded damaged design data: {exception.Message}");
            Discard();
        }
    }

    private protected void TakeAnswer(HttpResponse response, string part, IStateChartDoActivity activity, Action<CacheFolder> unpack)
    {
        try
        {
            var isUnchanged = response.StatusCode is 204 or 304;
            if (!isUnchanged)
                Cache.Replace(unpack + Check);

            if (!isUnchanged || Cache.Has(Marker))
                SetGameDesignDownloadCacheReady();
            else
                ForgetCache();
        }
        catch (Exception exception)
        {
            activity.Complete();
            throw new InvalidDataException(
                $"Fail to unzip GDD {part}, error: {exception.Message}, stacktrace: {exception.StackTrace}", exception);
        }

        hub.Publish(new LoadingProgressEvent(LoadingTaskSize.Medium));
        activity.Complete();
    }

    protected static T Measure<T>(string measurement, Func<T> read)
    {
        using var handle = new ProfilingService.ProfilingHandle(measurement);
        return read();
    }

    private void Discard()
    {
        ForgetCache();
        Cache.Delete();
    }
}
