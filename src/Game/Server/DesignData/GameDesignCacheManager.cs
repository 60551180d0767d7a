using System.Text.Json;
using static Pallmere.Shared.Json.PallmereJsonConvert;

namespace Pallmere.Game.Server;

/// <summary>
/// Manages the downloaded copy of a part of the design data, and reads documents. The copy is used when the server has confirmed that it is
/// current, and otherwise the documents in the game are used. If a document doesn't exist, nothing is returned, but the activity still
/// ends.
/// </summary>
public abstract class GameDesignCacheManager(string cachePath, IMessageHubService hub)
{
    private protected CacheFolder Cache { get; } = new(cachePath);

    /// <summary>The file that every complete download contains.</summary>
    protected abstract string Marker { get; }

    /// <summary>Reads the list of files in the folder and uses them from then on.</summary>
    protected abstract void SetGameDesignDownloadCacheReady();

    protected abstract void ForgetCache();

    /// <summary>Throws an exception if a listed file is missing or incomplete.</summary>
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
            // The files are downloaded again when the player restarts the game from the error screen.
            Discard();
            throw;
        }

        onLoaded(record);
        activity?.Complete();
    }

    /// <summary>Deletes a damaged copy. If its hash were kept, the server would never send it again.</summary>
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
