/*
 * Builds an error text; a null status leaves its place empty.
 */
namespace Pallmere.Game.Server;

internal static class HttpResponseText
{
    public static string Describe(this HttpResponse response) => $"Response: {response.StatusCode}, Body: {response.Body}";
}
