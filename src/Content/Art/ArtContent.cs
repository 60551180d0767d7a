/*
 * Adds the item icons and then the sounds to the content.
 */
namespace Pallmere.Content.Art;

internal static class ArtContent
{
    public static void AddTo(ContentBuilder content)
    {
        ItemIcons.AddTo(content.Assets);
        SoundContent.AddTo(content);
    }
}
