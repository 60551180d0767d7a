namespace Pallmere.Content.Story;

internal static class StoryContent
{
    public static void AddTo(ContentBuilder content)
    {
        HintContent.AddTo(content);
    }
}
