namespace Pallmere.Backend.Portal;

internal static class PortalAnswer
{
    /// <summary>Reads an object, or returns null. The reader's error isn't logged, because it may quote a secret.</summary>
    public static T? FromJson<T>(string json)
        where T : class
    {
        try
        {
            return JsonConvert.DeserializeObject<T>(json);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
