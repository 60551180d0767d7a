using System.Net;

namespace Pallmere.Game.Diagnostics;

/// <summary>Receives the links that the attribution service has resolved.</summary>
public sealed class PallmereAttributionDeepLinkHandler(Action<DeepLink>? response)
{
    /// <param name="isDeferred">Whether the game had to be installed first.</param>
    public void OnLinkResolved(string? deepLink, string? passthrough, bool isDeferred)
    {
        CoreLogger.Info($"Link resolved: {deepLink}, passthrough: {passthrough}, deferred: {isDeferred}");
        response?.Invoke(new DeepLink(WebUtility.UrlDecode(passthrough)));
    }
}
