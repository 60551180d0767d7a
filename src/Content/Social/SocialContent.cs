namespace Pallmere.Content.Social;

internal static class SocialContent
{
    public static void AddTo(ContentBuilder content)
    {
    }
}
