/*
 * Passes the builder on to NetworkContent, the only server content added here.
 */
namespace Pallmere.Content.Server;

internal static class ServerContent
{
    public static void AddTo(ContentBuilder content)
    {
        NetworkContent.AddTo(content);
    }
}
