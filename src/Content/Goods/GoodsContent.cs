namespace Pallmere.Content.Goods;

internal static class GoodsContent
{
    public static void AddTo(ContentBuilder content)
    {
        CostsContent.AddTo(content);
        RewardsContent.AddTo(content);
        LootBoostContent.AddTo(content);
        CollectionsContent.AddTo(content);
    }
}
