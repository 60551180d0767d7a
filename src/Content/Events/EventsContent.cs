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
        RiftsContent.AddTo(content);
        MultiStageEventContent.AddTo(content);
        TimedStageEventContent.AddTo(content);
        MarketChallengeContent.AddTo(content);
        GoldenPassContent.AddTo(content);
        EventMerchantContent.AddTo(content);
    }
}
