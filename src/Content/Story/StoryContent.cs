/*
 * Registers the story content by passing the same builder to five areas, one after another.
 */
namespace Pallmere.Content.Story;

internal static class StoryContent
{
    public static void AddTo(ContentBuilder content)
    {
        GuidanceContent.AddTo(content);
        QuestContent.AddTo(content);
        HintContent.AddTo(content);
        TutorialContent.AddTo(content);
        ChaptersContent.AddTo(content);
    }
}
