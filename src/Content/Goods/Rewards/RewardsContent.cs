namespace Pallmere.Content.Goods;

internal static class RewardsContent
{
    public static void AddTo(ContentBuilder content)
    {
        content.Services.RewardViewFactoryService = new RewardViewFactoryService
        {
            ItemRewardPrefab = Card("ItemRewardCard"),
            FragmentRewardPrefab = Card("FragmentRewardCard"),
            BoostRewardPrefab = Card("BoostRewardCard"),
            NpcGachaBoostRewardPrefab = Card("NpcBoostRewardCard"),
        };
    }

    private static Template Card(string name) => UiTemplates.Find(name)!.Template;
}
