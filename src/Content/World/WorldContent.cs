namespace Pallmere.Content.World;

internal static class WorldContent
{
    public static void AddTo(ContentBuilder content)
    {
        VisualEffects.AddToCatalogue();
        RayCastContent.AddTo(content);
        SelectionContent.AddTo(content);
        SharedWorldContent.AddTo(content);
        WeatherContent.AddTo(content);
        PicturesContent.AddTo(content);
        ObjectsContent.AddTo(content);
        CollectingContent.AddTo(content);
        MapContent.AddTo(content);
        TreasuresContent.AddTo(content);
        DynamiteContent.AddTo(content);
        PuzzlesContent.AddTo(content);
        ChestEncountersContent.AddTo(content);
    }
}
