namespace Pallmere.Content.Events;

internal static class EventsContent
{
    public static void AddTo(ContentBuilder content)
    {
        EventBaseContent.AddTo(content);
        TileEventContent.AddTo(content);
        MazeEventContent.AddTo(content);
        LanternTreeContent.AddTo(content);
        ChestEventContent.AddTo(content);
        MultiStageEventContent.AddTo(content);
        TimedStageEventContent.AddTo(content);
        // The rifts come after the events whose end can close the stage on which the player is.
        RiftsContent.AddTo(content);
        MarketChallengeContent.AddTo(content);
        GoldenPassContent.AddTo(content);
        EventMerchantContent.AddTo(content);
    }
}
