namespace Pallmere.Content.Stages;

internal static class StagesContent
{
    public static void AddTo(ContentBuilder content)
    {
        HomeScenery.AddTo(content);
    }
}
